namespace Orvane.Game.Cosmetics;

/// <summary>Paints the player's ship, and puts skins and stickers on it.</summary>
public sealed partial class ShipColorPickerPanel : MenuPanel;
