using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What is aboard moves to the hull that has just been finished.</summary>
internal static class NewHull
{
    /// <summary>How many cells away a gun still finds its mount: hulls grow around their rooms, and the mounts move outward.</summary>
    private const int Reach = 3;

    private const int FirstRefit = 2;

    public static void Finish(Player player, OvShip ship)
    {
        ShipDesign old = ship.ShipDesign!;
        ShipDesign hull = ship.UpgradeShipDesign!;
        OvUser user = player.Get<OvUser>();
        DateTime end = ship.UpgradeStartDate.AddSeconds(HullWorks.Duration(user, old, hull));
        Move(player, hull, hull.RequiredShipDesignId == old.ShipDesignId ? (hull.UpgradeOffsetColumns, hull.UpgradeOffsetRows) : default);
        ship.ShipDesignId = hull.ShipDesignId;
        ship.UpgradeShipDesignId = 0;
        ship.UpdateDate = end;
        player.Save(ship);
        // The yard hands it over whole, with what its rooms add.
        ship.Hp = player.Ship.MaxHp / 100;
        player.Save(ship);
        if (player.League > 0) return;
        user.UnlockedShipDesigns = [.. user.UnlockedShipDesigns.Append(old).Append(hull).Distinct()];
        user.ShipDesignId = hull.ShipDesignId;
        player.Save(user);
        if (hull.ShipLevel == FirstRefit) TellWhatComesNext(player);
    }

    /// <summary>By now a new captain has won whatever is near, and owns next to nothing: one more room makes it an evening.</summary>
    private static void TellWhatComesNext(Player player) => Inbox.Deliver(player,
        $"Your first refit. This is for one more room tonight. Tomorrow your drills are full, and the first three wins pay ridudiv again. {player.Say(Prospects.After(FirstRefit)!)}",
        "mineral:1000|item:3982x2");

    /// <summary>
    /// A room whose cells are gone takes the nearest free ones. Where
    /// there are none it waits in the store, and the player reads of it.
    /// </summary>
    private static void Move(Player player, ShipDesign hull, (int Columns, int Rows) shift)
    {
        List<CellBlock> taken = [];
        List<OvMainRoom> homeless = [];
        List<OvMainRoom> stored = [];
        foreach (OvMainRoom room in player.All<OvMainRoom>().Where(room => room.ServerRoomStatus != RoomStatus.Inventory))
        {
            room.Column += shift.Columns;
            room.Row += shift.Rows;
            if (room.RoomDesign is { } design && RoomPlacement.Fits(hull, design, room.Cells)) Keep(room);
            else homeless.Add(room);
        }
        foreach (OvMainRoom room in homeless)
        {
            if (Nearest(hull, room, taken) is { } place)
            {
                room.Column = place.Column;
                room.Row = place.Row;
                Keep(room);
                continue;
            }
            // Nobody builds in the store, and what was paid for isn't lost.
            if (room.UpgradeToRoomDesign is { } goal) RoomWorks.Finish(room, goal, player.Now);
            Works.Store(player, room);
            stored.Add(room);
        }
        MissingLifts.Build(player, hull);
        stored.RemoveAll(static room => room.ServerRoomStatus != RoomStatus.Inventory);
        string names = string.Join(", ", stored.Select(room => player.Say(room.RoomName)));
        if (stored.Count > 0) Inbox.Tell(player, $"Your new hull has no place for: {names}. You find it in your ship's store.");

        void Keep(OvMainRoom room)
        {
            taken.Add(room.Cells);
            player.Save(room);
        }
    }

    private static CellBlock? Nearest(ShipDesign hull, OvMainRoom room, List<CellBlock> taken)
    {
        if (room.RoomDesign is not { RoomType: not RoomType.Lift } design) return null;
        CellBlock old = room.Cells;
        IEnumerable<CellBlock> near =
            from row in Enumerable.Range(old.Row - Reach, (2 * Reach) + 1)
            from column in Enumerable.Range(old.Column - Reach, (2 * Reach) + 1)
            let place = old with { Column = column, Row = row }
            where RoomPlacement.Fits(hull, design, place)
                && !taken.Exists(other => other.Cells.Any(cell => place.Contains(cell.Column, cell.Row)))
            orderby Math.Abs(column - old.Column) + Math.Abs(row - old.Row)
            select place;
        return near.Select(static place => (CellBlock?)place).FirstOrDefault();
    }
}
