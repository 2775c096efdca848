using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules.Ships;

/// <summary>
/// How much ammunition of one kind the ship shall always have ready. Each room that makes it keeps a part of the list. It follows what
/// the player makes and throws away; all methods are told before the queue or the stack has changed.
/// </summary>
public sealed class ShoppingList
{
    private readonly OvMainShip ship;

    /// <summary>The one that is asked comes first.</summary>
    private readonly OvMainRoom[] rooms;

    private readonly string[] before;

    public ShoppingList(OvMainShip ship, OvMainRoom room)
    {
        this.ship = ship;
        rooms = [room, .. ship.OvMainRooms.Where(other => other != room && other.IsPlaced && other.RoomDesign is { IsAmmoRoom: true } design
            && design.Makes(room.RoomDesign!.ManufactureType, room.RoomDesign.ItemRank))];
        before = [.. rooms.Select(static room => room.TargetManufactureString)];
    }

    /// <summary>The other rooms whose part of the list has changed.</summary>
    public IEnumerable<OvMainRoom> ChangedElsewhere =>
        rooms.Where((room, index) => index > 0 && room.TargetManufactureString != before[index]);

    /// <summary>What is wanted in all, whatever room it stands with.</summary>
    public IEnumerable<(ItemDesign Design, int Quantity)> Lines =>
        rooms.SelectMany(static room => room.TargetManufactureItemQueue).GroupBy(static line => line.resourceId)
            .Select(static same => (Lookups.Current.Find<ItemDesign>(same.Key)!, same.Sum(static line => line.quantity)))
            .Where(static line => line.Item1 is { ItemSpace: > 0 });

    /// <summary>
    /// A player who makes more than they have asked for so far wants more from now on, as far as the room's own list has a place for it.
    /// True when that was longer than the room can take, and another kind had to give way.
    /// </summary>
    public bool Raise(ItemDesign design, int quantity)
    {
        OvMainRoom room = rooms[0];
        int more = Math.Min(quantity, Held(design) + quantity - Wanted(design));
        bool isCut = Shorten(room, design);
        List<OvResourceGroup> lines = room.TargetManufactureItemQueue;
        int free = design.ItemSpace < 1 ? 0 : (room.RoomDesign!.ManufactureCapacity - OvMainRoom.SpaceOf(lines)) / design.ItemSpace;
        if (Math.Min(more, free) is > 0 and var added)
        {
            ManufactureQueue.Add(lines, design.ItemDesignId, added);
            room.TargetManufactureItemQueue = lines;
        }
        return isCut;
    }

    /// <summary>One that is called off isn't wanted any more, unless the ship has more than it shall anyway.</summary>
    public void CallOff(ItemDesign design)
    {
        if (Wanted(design) >= Held(design)) Lower(design, 1);
    }

    /// <summary>Takes what is thrown away off the list, so that it isn't made anew.</summary>
    public void Discard(ItemDesign design, int quantity)
    {
        int wanted = Wanted(design);
        Lower(design, wanted - Math.Max(0, Math.Max(wanted, Held(design)) - quantity));
    }

    /// <summary>The server has refused the change.</summary>
    public void Undo()
    {
        for (int i = 0; i < rooms.Length; i++) rooms[i].TargetManufactureString = before[i];
    }

    /// <summary>
    /// How many more of each the room that is asked has to make, or how many fewer, until the ship has what it shall. The space is what
    /// is left for them.
    /// </summary>
    public List<(ItemDesign Design, int Change)> Plan(int free)
    {
        List<(ItemDesign, int)> changes = [];
        foreach (OvResourceGroup line in rooms[0].TargetManufactureItemQueue)
        {
            if (free < 1) break;
            if (Lookups.Current.Find<ItemDesign>(line.resourceId) is not { ItemSpace: > 0 } design) continue;
            int queued = rooms[0].GetManufactureQueueItemCountById(design.ItemDesignId);
            int missing = Math.Min(line.quantity, Wanted(design) - Held(design) + queued);
            if (missing < 1 || missing == queued) continue;
            int change = Math.Min(missing - queued, free / design.ItemSpace);
            if (change == 0) continue;
            changes.Add((design, change));
            // The place of what is called off is for the next time.
            free -= Math.Max(0, change) * design.ItemSpace;
        }
        return changes;
    }

    /// <summary>Aboard, and under way in all rooms of this kind.</summary>
    private int Held(ItemDesign design) => ship.GetItemCountByItemDesignId(design.ItemDesignId)
        + ship.GetTotalManufactureQueueCountForItem(design.ItemDesignId, rooms[0].RoomDesign!.ItemRank, rooms[0].RoomDesign!.RoomType,
            rooms[0].RoomDesign!.ManufactureType);

    private int Wanted(ItemDesign design) => rooms.Sum(room => room.GetTargetManufactureQueueItemCountById(design.ItemDesignId));

    private void Lower(ItemDesign design, int quantity)
    {
        foreach (OvMainRoom room in rooms)
        {
            List<OvResourceGroup> lines = room.TargetManufactureItemQueue;
            if (quantity < 1) return;
            if (lines.Find(line => line.resourceId == design.ItemDesignId) is not { } wanted) continue;
            int part = Math.Min(wanted.quantity, quantity);
            wanted.quantity -= part;
            quantity -= part;
            room.TargetManufactureItemQueue = lines;
        }
    }

    /// <summary>A list can be too long for its room. The given kind gives way first; true when that wasn't enough.</summary>
    private static bool Shorten(OvMainRoom room, ItemDesign design)
    {
        List<OvResourceGroup> lines = room.TargetManufactureItemQueue;
        int excess = OvMainRoom.SpaceOf(lines) - room.RoomDesign!.ManufactureCapacity;
        if (excess < 1) return false;
        bool isOtherCut = false;
        foreach (OvResourceGroup line in lines.OrderBy(line => line.resourceId != design.ItemDesignId))
        {
            int cut = Cut(line, excess);
            excess -= cut;
            isOtherCut |= cut > 0 && line.resourceId != design.ItemDesignId;
        }
        room.TargetManufactureItemQueue = lines;
        return isOtherCut;
    }

    /// <summary>Takes so many units of storage out of a line, as far as it goes, and tells how many that were.</summary>
    private static int Cut(OvResourceGroup line, int units)
    {
        if (units < 1 || Lookups.Current.Find<ItemDesign>(line.resourceId) is not { ItemSpace: > 0 and var space }) return 0;
        int quantity = Math.Min(line.quantity, (units + space - 1) / space);
        line.quantity -= quantity;
        return quantity * space;
    }
}
