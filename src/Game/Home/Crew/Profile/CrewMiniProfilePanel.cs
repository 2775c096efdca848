namespace Orvane.Game.Home.Crew.Profile;

/// <summary>A crew member with all values in one row.</summary>
public sealed class CrewMiniProfilePanel : Component;
