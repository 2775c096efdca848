using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Repairs a stack of broken items.</summary>
public sealed class RepairMenuPanel : MenuPanel<OvItem>
{
    protected override OvItem Sample => ShipManager.Instance.PlayerShip.ItemsBelongingToShip[0];
}
