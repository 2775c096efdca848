namespace Orvane.Game.Competition.Encounters;

/// <summary>A short mission that is told over the galaxy map.</summary>
public sealed class InstantMissionPanel : MenuPanel;
