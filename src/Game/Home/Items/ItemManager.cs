namespace Orvane.Game.Home.Items;

/// <summary>All items of the game, and what the player does with theirs.</summary>
public sealed partial class ItemManager : DesignManager<ItemManager>;
