using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Throws a stack of items out of the airlock or recycles it.</summary>
public class EjectionMenuPanel : MenuPanel<OvMainItem>
{
    /// <summary>Runs after something was thrown away.</summary>
    public Action? ejectAction;

    protected override OvMainItem Sample => ShipManager.Instance.PlayerShip.ItemsBelongingToShip.OfType<OvMainItem>().First();
}
