namespace Orvane.Game.Home.Menus.Training;

/// <summary>Shows a crew member's improvements after a training.</summary>
public sealed class TrainingResultsMenuPanel : MenuPanel;
