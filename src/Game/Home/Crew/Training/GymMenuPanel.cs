namespace Orvane.Game.Home.Crew.Training;

/// <summary>The gym: chooses what a crew member trains.</summary>
public sealed class GymMenuPanel : MenuPanel;
