namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Who the opponent is, what the battle would bring, and the buttons to fight or leave.</summary>
public sealed class InspectUI : Component;
