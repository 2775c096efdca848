namespace Orvane.Game.Store.Shop;

/// <summary>The shop: rooms, ships, crew and skins.</summary>
public sealed class ShopMenuPanel : MenuPanel
{
    public void OpenCrewsSubMenu() => Pending.Note();
    public void OpenShipsSubMenu() => Pending.Note();
}
