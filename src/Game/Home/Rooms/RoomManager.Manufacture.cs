using Orvane.Game.Home.Items;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Rooms;

/// <summary>Bringing what the ship's rooms make into step with the player's research.</summary>
public sealed partial class RoomManager
{
    /// <summary>
    /// The server is asked once to set wrong stacks right, and the action runs after that; what stays wrong is only logged, since
    /// asking again would never end.
    /// </summary>
    public void CheckManufacture(OvMainShip ship, Action? repaired)
    {
        if (ship.OvMainRooms.All(room => room.AreManufactureItemsInStep))
        {
            CheckTargets(ship);
            return;
        }
        OvsDebug.Log("Error: Invalid Items present!");
        ItemManager.Instance.FixUnsynchronizedItems(AlertController.WaitForAnswer<List<OvMainItem>>(ended =>
        {
            foreach (OvMainItem item in ended.Value ?? []) ship.AddItemToShip(item);
            if (!ship.OvMainRooms.All(room => room.AreManufactureItemsInStep))
                OvsDebug.Log("The ship's ammunition still doesn't agree with the research.");
            CheckTargets(ship);
            repaired?.Invoke();
        }));
    }

    /// <summary>Tells the server what other rooms than the one in question shall always have ready now.</summary>
    public void SendTargets(IEnumerable<OvMainRoom> changed)
    {
        foreach (OvMainRoom room in changed) SetTargetManufactureString(room.RoomId, room.TargetManufactureString, null);
    }

    private void CheckTargets(OvMainShip ship)
    {
        foreach (OvMainRoom room in ship.OvMainRooms)
        {
            if (!room.VerifyTargetManufactureQueue()) continue;
            OvsDebug.Log("Error: Invalid TargetManufactureQueue!");
            // At the starbase it may wait for somebody of a higher rank.
            if (FleetRights.Has(HelmDeed.BuyAmmo)) SetTargetManufactureString(room.RoomId, room.TargetManufactureString, null);
        }
    }
}
