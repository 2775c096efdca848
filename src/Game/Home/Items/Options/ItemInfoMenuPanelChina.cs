using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Items.Options;

/// <summary>The regional edition's card of an item.</summary>
public class ItemInfoMenuPanelChina : MenuPanel<OvItem>
{
    protected override OvItem Sample => ShipManager.Instance.PlayerShip.ItemsBelongingToShip[0];
}
