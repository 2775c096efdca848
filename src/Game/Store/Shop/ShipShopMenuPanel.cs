namespace Orvane.Game.Store.Shop;

/// <summary>Sells hulls.</summary>
public sealed class ShipShopMenuPanel : MenuPanel
{
    private static readonly PerRun<ItemDesign?> blueprint = new();

    /// <summary>The next time, only the hulls are offered for which this blueprint is needed.</summary>
    public static ItemDesign? linkedShipBlueprint { get => blueprint.Value; set => blueprint.Value = value; }

    public ShipShopPage page = null!;

    public override void ShowMenu()
    {
        base.ShowMenu();
        page.UpdateShipsSubMenu();
        page.ShowWhole();
    }
}
