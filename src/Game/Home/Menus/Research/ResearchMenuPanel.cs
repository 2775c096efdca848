namespace Orvane.Game.Home.Menus.Research;

/// <summary>The laboratory.</summary>
public sealed class ResearchMenuPanel : MenuPanel;
