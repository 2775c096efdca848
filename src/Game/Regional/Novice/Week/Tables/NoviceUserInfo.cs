using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>What a new player has gathered in the seven days.</summary>
public sealed class NoviceUserInfo : ThemeUserInfo;
