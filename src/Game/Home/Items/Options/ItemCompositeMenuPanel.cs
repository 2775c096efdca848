namespace Orvane.Game.Home.Items.Options;

/// <summary>Fuses an item out of others.</summary>
public sealed class ItemCompositeMenuPanel : MenuPanel;
