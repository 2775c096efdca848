using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Items.Options;

/// <summary>What an item is and does.</summary>
public class ItemInfoMenuPanel : MenuPanel<OvItem>
{
    protected override OvItem Sample => ShipManager.Instance.PlayerShip.ItemsBelongingToShip[0];
}
