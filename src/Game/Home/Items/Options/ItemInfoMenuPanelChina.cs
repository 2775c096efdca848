namespace Orvane.Game.Home.Items.Options;

/// <summary>The regional edition's card of an item.</summary>
public class ItemInfoMenuPanelChina : MenuPanel;
