namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The small table of values that hovers beside a crew member.</summary>
public sealed class CharacterStatsPanel : Component;
