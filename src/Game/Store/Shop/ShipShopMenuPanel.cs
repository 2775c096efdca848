using Orvane.Game.Store.Shop.Ships;

namespace Orvane.Game.Store.Shop;

/// <summary>Sells hulls; with a blueprint, only those that need it.</summary>
[Template("ShopShipMenuPanel")]
public sealed class ShipShopMenuPanel : MenuPanel<ItemDesign?>
{
    public ShipShopPage page = null!;

    protected override ItemDesign? Usual => null;

    public override void ShowMenu()
    {
        base.ShowMenu();
        page.UpdateShipsSubMenu(Subject);
        page.ShowWhole();
    }
}
