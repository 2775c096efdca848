namespace Orvane.Game.Home.Scene;

/// <summary>A window that only tells something.</summary>
public sealed class HomePanel : MenuPanel;
