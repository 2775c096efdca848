using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What is aboard moves to the hull that has just been finished.</summary>
internal static class NewHull
{
    private const int FirstRefit = 2;

    public static void Finish(Player player, OvShip ship)
    {
        ShipDesign old = ship.ShipDesign!;
        ShipDesign hull = ship.UpgradeShipDesign!;
        OvUser user = player.Get<OvUser>();
        DateTime end = HullWorks.End(user, ship)!.Value;
        Move(player, old, hull);
        ship.ShipDesignId = hull.ShipDesignId;
        ship.UpgradeShipDesignId = 0;
        ship.UpdateDate = end;
        player.Save(ship);
        // The yard hands it over whole, with what its rooms add.
        ship.Hp = player.Ship.MaxHp / 100;
        player.Save(ship);
        // What was paid for in the league can be had at home, too.
        user.UnlockedShipDesigns = [.. user.UnlockedShipDesigns.Append(old).Append(hull).Distinct()];
        if (player.League == 0) user.ShipDesignId = hull.ShipDesignId;
        player.Save(user);
        if (player.League == 0) Matchmaking.Rise(player);
        if (player.League == 0 && hull.ShipLevel == FirstRefit) TellWhatComesNext(player);
    }

    /// <summary>By now a new captain has won whatever is near, and owns next to nothing: one more room makes it an evening.</summary>
    private static void TellWhatComesNext(Player player) => Inbox.Deliver(player,
        $"Your first refit. This is for one more room. If it finds no place, drag your armor aside. Whatever digs fills up while you are away, and each day the first {BattleSpoils.PaidWins} wins against captains pay ridudiv. {player.Say(Prospects.After(FirstRefit)!)}",
        OwnSetting.Of(player.World).FirstRefitGift);

    /// <summary>What has no place waits in the store, and the player reads of it.</summary>
    private static void Move(Player player, ShipDesign old, ShipDesign hull)
    {
        List<OvMainRoom> stored = [];
        foreach ((OvMainRoom room, CellBlock? place) in HullMove.Plan(player.All<OvMainRoom>(), old, hull))
        {
            if (place is { } cells)
            {
                room.Column = cells.Column;
                room.Row = cells.Row;
                player.Save(room);
                continue;
            }
            // Nobody builds in the store. If its work were finished, a switch of hulls would be the quick way to any room.
            if (room.UpgradeToRoomDesign is { } goal)
            {
                if (RoomWorks.IsRefit(room)) RoomWorks.Finish(room, goal, player.Now);
                else if (!GiveBack(player, room, goal)) continue;
            }
            Collecting.Empty(player, room);
            Works.Store(player, room);
            stored.Add(room);
        }
        MissingLifts.Build(player, hull);
        stored.RemoveAll(static room => room.ServerRoomStatus != RoomStatus.Inventory);
        // Letters are read at home, where the league's hull has moved nothing.
        if (stored.Count == 0 || player.League > 0) return;
        string names = string.Join(", ", stored.Select(room => player.Say(room.RoomName)));
        Inbox.Tell(player, $"Your new hull has no place for: {names}. You find it beside the shop.");
    }

    /// <summary>All that the work has cost comes back. False when it was a new room, which is gone then.</summary>
    private static bool GiveBack(Player player, OvMainRoom room, RoomDesign goal)
    {
        bool isThere = Works.CallOff(player, room);
        player.ReceiveAll(goal.Price, Rest.Comes);
        Inbox.TellAtOnce(player, $"Your new hull has no place for this, so the work on it is called off: {goal.RoomName}.",
            player.IsStarbase ? [new(CurrencyType.Supply, RoomWorks.SuppliesFor(goal))] : goal.Price);
        return isThere;
    }
}
