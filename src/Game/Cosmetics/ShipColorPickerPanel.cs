namespace Orvane.Game.Cosmetics;

/// <summary>Paints the player's ship, and puts skins and stickers on it.</summary>
public sealed partial class ShipColorPickerPanel : MenuPanel
{
    private static readonly PerRun<bool> isOpen = new();

    public static bool isAlive { get => isOpen.Value; set => isOpen.Value = value; }
}
