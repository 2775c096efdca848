namespace Orvane.Game.Home.Crew.Profile;

/// <summary>One value as a bar, with what an improvement would add.</summary>
public sealed class AttributeMenuItem : Component;
