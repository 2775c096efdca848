namespace Orvane.Game.Home.Items.Options;

/// <summary>All that the player can do with an item of theirs.</summary>
public sealed class ItemOptionsMenuPanel : ItemInfoMenuPanel;
