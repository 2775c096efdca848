namespace Orvane.Game.Home.Crew.Blending;

/// <summary>Where crew members are recycled for rewards.</summary>
public sealed class BlenderMenuPanel : MenuPanel;
