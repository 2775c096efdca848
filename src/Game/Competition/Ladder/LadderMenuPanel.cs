namespace Orvane.Game.Competition.Ladder;

/// <summary>Battles, rankings, tasks, achievements and collections of the player.</summary>
public sealed class LadderMenuPanel : MenuPanel;
