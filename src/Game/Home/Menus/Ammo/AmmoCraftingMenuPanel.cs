namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What a room makes, and what it makes next.</summary>
public sealed class AmmoCraftingMenuPanel : MenuPanel;
