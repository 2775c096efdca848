using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// The crew walks on the floors of rooms and changes floors in lifts alone. Rooms that a new hull has set apart get the lifts that join
/// them to the bridge again.
/// </summary>
internal sealed class MissingLifts
{
    private readonly Player player;
    private readonly ShipDesign hull;
    private readonly RoomDesign lift;
    private readonly HashSet<(int Column, int Row)> taken = [], floors = [], posts = [], lifts = [];
    private (int, int)? bridge;

    private MissingLifts(Player player, ShipDesign hull)
    {
        this.player = player;
        this.hull = hull;
        lift = player.World.Tables.All<RoomDesign>().First(static design => design.RoomType == RoomType.Lift);
        foreach (OvMainRoom room in player.All<OvMainRoom>().Where(static room => room.ServerRoomStatus != RoomStatus.Inventory))
            Enter(room);
    }

    public static void Build(Player player, ShipDesign hull)
    {
        MissingLifts ship = new(player, hull);
        while (ship.FindWay() is { Count: > 0 } way)
            foreach ((int column, int row) in way) ship.Enter(ship.Place(column, row));
    }

    private void Enter(OvMainRoom room)
    {
        taken.UnionWith(room.Cells.Cells);
        if (room.RoomDesign is not { RoomType: not RoomType.Wall } design) return;
        IEnumerable<(int, int)> floor = room.Cells.Cells.Where(cell => cell.Row == room.Cells.FloorRow);
        floors.UnionWith(floor);
        if (design.RoomType == RoomType.Lift) lifts.Add((room.Column, room.Row));
        else if (!design.IsSingleGrid && RoomSites.NeedsWay(design)) posts.UnionWith(floor);
        if (design.RoomType == RoomType.Bridge) bridge ??= (room.Column, room.Cells.FloorRow);
    }

    /// <summary>
    /// The cells for the fewest lifts over which somebody comes from the bridge to a room that they can't reach now. While it waits in the
    /// store, the oldest lift stands for it.
    /// </summary>
    private List<(int Column, int Row)>? FindWay()
    {
        if ((bridge ?? lifts.Cast<(int, int)?>().FirstOrDefault()) is not { } start) return null;
        Dictionary<(int, int), (int, int)> before = [];
        HashSet<(int, int)> seen = [];
        PriorityQueue<Step, int> open = new([(new(start, start), 0)]);
        while (open.TryDequeue(out Step step, out int built))
        {
            if (!seen.Add(step.Cell)) continue;
            before[step.Cell] = step.From;
            if (built > 0 && posts.Contains(step.Cell)) return NewOnWay(step.Cell);
            foreach ((int across, int down) in new[] { (-1, 0), (1, 0), (0, -1), (0, 1) })
            {
                (int, int) next = (step.Cell.Column + across, step.Cell.Row + down);
                bool isNew = !floors.Contains(next), isShaft = IsLift(step.Cell) && IsLift(next);
                if (isShaft != (down != 0) || isNew && !CanBeLift(next)) continue;
                open.Enqueue(new(next, step.Cell), built + (isNew ? 1 : 0));
            }
        }
        return null;

        List<(int, int)> NewOnWay((int, int) cell)
        {
            List<(int, int)> way = [];
            for (; cell != start; cell = before[cell])
                if (!floors.Contains(cell)) way.Add(cell);
            return way;
        }
    }

    private bool IsLift((int, int) cell) => lifts.Contains(cell) || !floors.Contains(cell);

    /// <summary>No two lifts stand side by side.</summary>
    private bool CanBeLift((int Column, int Row) cell) => !taken.Contains(cell)
        && RoomPlacement.Fits(hull, lift, new(cell.Column, cell.Row, 1, 1))
        && !lifts.Contains((cell.Column - 1, cell.Row)) && !lifts.Contains((cell.Column + 1, cell.Row));

    /// <summary>One that waits in the store goes first.</summary>
    private OvMainRoom Place(int column, int row)
    {
        OvMainRoom room = player.All<OvMainRoom>()
            .Find(static room => room is { ServerRoomStatus: RoomStatus.Inventory, RoomType: RoomType.Lift })
            ?? new() { RoomDesignId = lift.RoomDesignId, ShipId = player.Get<OvShip>().ShipId, ConstructionStartDate = player.Now };
        room.Column = column;
        room.Row = row;
        room.ServerRoomStatus = RoomStatus.Normal;
        room.ManufactureStartDate = player.Now;
        return player.Save(room);
    }

    private readonly record struct Step((int Column, int Row) Cell, (int, int) From);
}
