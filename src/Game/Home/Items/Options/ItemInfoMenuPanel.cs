namespace Orvane.Game.Home.Items.Options;

/// <summary>What an item is and does.</summary>
public class ItemInfoMenuPanel : MenuPanel;
