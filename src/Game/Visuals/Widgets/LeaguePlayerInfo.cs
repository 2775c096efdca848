namespace Orvane.Game.Visuals.Widgets;

/// <summary>The card that tells the player of a new league.</summary>
public sealed class LeaguePlayerInfo : Component;
