using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>What a new player has gathered in the seven days.</summary>
public sealed class NoviceUserInfo : ThemeUserInfo;
