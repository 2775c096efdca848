namespace Orvane.Game.Competition.Matchmaking;

/// <summary>What stands at the galaxy map's button for battles against players.</summary>
public sealed class PvPButtonPanel : Component;
