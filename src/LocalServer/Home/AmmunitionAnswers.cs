using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What rooms make for battles, and the charges that they hold. The game has changed its queue already and sends it whole.
/// </summary>
internal static class AmmunitionAnswers
{
    /// <summary>How much later than the game the server may see what is finished.</summary>
    private static readonly TimeSpan longestWay = TimeSpan.FromMinutes(1);

    /// <summary>The date is that of the item that is being made, which may have taken long.</summary>
    [Serves("/RoomService/BuyMissile4")]
    [Serves("/WebApi/RoomService/BuyMissile4", League = true)]
    private static Reply Queue(Player player, int roomId, Goods itemDesignString, Goods targetItemDesignString,
        DateTimeOffset? manufactureStartDate)
    {
        DateTime start = Within(manufactureStartDate?.UtcDateTime ?? player.Now, player.Now - longestWay, player.Now);
        // What the game has seen finished is no part of its queue any more. The rest it may have changed.
        player.SeesAmmunitionUntil = start;
        OvMainRoom room = Factory(player, roomId);
        // No moment counts for two changes. What was called off and ordered anew before this was sent begins anew, too.
        if (room.ManufactureString == "" || manufactureStartDate?.UtcDateTime > room.ManufactureStartDate)
            room.ManufactureStartDate = Within(start, room.ManufactureStartDate, DateTime.MaxValue);
        Dictionary<int, int> before = Count(room.ManufactureItemQueue);
        Dictionary<int, int> after = Count(itemDesignString);
        Check(room, after, OvMainRoom.SpaceOf(itemDesignString));
        SettlePrice(player, room, before, after);
        room.ManufactureItemQueue = [.. itemDesignString];

        bool isMore = after.Any(entry => entry.Value > before.GetValueOrDefault(entry.Key));
        if (isMore && ManufactureQueue.FreeSpace(room, player.Ship) < 0) throw new Refusal("Your ship has no room for more of this.");
        Aim(room, targetItemDesignString);
        player.Save(room);
        return new(room);
    }

    [Serves("/RoomService/SetTargetManufactureString")]
    [Serves("/WebApi/RoomService/SetTargetManufactureString", League = true)]
    private static Reply SetTargets(Player player, int roomId, Goods targetItemDesignString)
    {
        Aim(player, roomId, targetItemDesignString);
        return new();
    }

    /// <summary>What the room shall always have ready.</summary>
    public static OvMainRoom Aim(Player player, int roomId, Goods targets)
    {
        OvMainRoom room = Factory(player, roomId);
        Aim(room, targets);
        return player.Save(room);
    }

    [Serves("/RoomService/SpeedUpBuildingMissilesUsingCredits")]
    [Serves("/WebApi/RoomService/SpeedUpBuildingMissilesUsingCredits", League = true)]
    private static Reply SpeedUp(Player player, int roomId)
    {
        OvMainRoom room = Factory(player, roomId);
        List<OvMainItem> stacks = player.All<OvMainItem>();
        double left = room.ManufactureItemQueue.Sum(entry =>
            entry.quantity * (double)player.World.Get<ItemDesign>(entry.resourceId).BuildTime)
            - (player.Now + player.World.Fraction - room.ManufactureStartDate).TotalSeconds;
        if (room.ManufactureString != "") player.PayForAllTime(left);
        foreach (OvResourceGroup entry in room.ManufactureItemQueue)
        {
            if (stacks.Find(stack => stack.ItemDesignId == entry.resourceId) is not { } stack) continue;
            stack.Quantity += entry.quantity;
            player.Save(stack);
        }
        TaskBook.Count(player, ObjectiveType.CraftItemCount, CountQueued(room));
        room.ManufactureString = "";
        room.ManufactureStartDate = player.Now;
        player.Save(room);
        return new();
    }

    /// <summary>Charges are bought for gas. Those that come back by themselves are only hurried, for ridudiv.</summary>
    [Serves("/RoomService/Refill2", Checksum = "roomId clientDateTime accessToken key")]
    [Serves("/WebApi/RoomService/Refill2", League = true, Checksum = "roomId clientDateTime accessToken key")]
    private static Reply Refill(Player player, int roomId, DateTime clientDateTime)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        if (room is not { RoomStatus: RoomStatus.Normal, RoomDesign: { } design }) throw new Refusal("This room isn't ready for that.");
        if (design.RefillCost.Length > 0) player.Pay(new(CurrencyType.Gas, RoomRefill.Price(room)));
        else if (design is not { ManufactureType: ItemType.Capacity, ManufactureRate: > 0 })
            throw new Refusal("There is nothing to fill up here.");
        else if (RoomRefill.SecondsLeft(room, player.Now + player.World.Fraction) is > 0 and var left) player.PayForAllTime(left);
        if (design.RefillCost.Length > 0) Load(player, room);
        room.CapacityUsed = design.Capacity;
        room.ManufactureStartDate = clientDateTime;
        return new(player.Save(room));
    }

    /// <summary>Fills a room up with charges that are made for it. They count for tasks like rockets.</summary>
    public static void Load(Player player, OvMainRoom room)
    {
        int charges = Math.Max(0, room.RoomDesign!.Capacity - room.CapacityUsed);
        if (charges > 0) TaskBook.Count(player, ObjectiveType.CraftItemCount, charges);
        room.CapacityUsed = room.RoomDesign.Capacity;
    }

    /// <summary>What the room has finished lies in the stores, whoever asks for it.</summary>
    public static void BookFinished(Player player, OvMainRoom room)
    {
        string queue = room.ManufactureString;
        room.UpdateManufactureQueue(player.SeesAmmunitionUntil);
        if (room.ManufactureString == queue) return;
        player.Save(room);
        player.All<OvMainItem>().ForEach(stack => player.Save(stack));
    }

    /// <summary>How much the player's rooms still have to make.</summary>
    public static int CountQueued(Player player) => player.All<OvMainRoom>().Sum(CountQueued);

    public static int CountQueued(OvMainRoom room) =>
        room.ManufactureString == "" ? 0 : room.ManufactureItemQueue.Sum(static entry => entry.quantity);

    /// <summary>Takes the price of what is new in the room's queue, and gives back that of what has gone.</summary>
    private static void SettlePrice(Player player, OvMainRoom room, Dictionary<int, int> before, Dictionary<int, int> after)
    {
        // What comes back may pay for what is new.
        foreach (int id in before.Keys.Union(after.Keys).OrderBy(Growth))
        {
            ItemDesign design = player.World.Get<ItemDesign>(id);
            if (Growth(id) < 0)
            {
                foreach ((ItemDesign paid, int quantity) in AmmoBill.CallOff(room, design, -Growth(id)))
                {
                    player.Receive(new(CurrencyType.Mineral, quantity * paid.MineralCost), Rest.Comes);
                    player.Receive(new(CurrencyType.Gas, quantity * paid.GasCost), Rest.Comes);
                }
            }
            else if (Growth(id) > 0)
            {
                AmmoBill.Add(room, design, Growth(id));
                player.Pay(new(CurrencyType.Mineral, Growth(id) * design.MineralCost));
                player.Pay(new(CurrencyType.Gas, Growth(id) * design.GasCost));
            }
        }

        int Growth(int id) => after.GetValueOrDefault(id) - before.GetValueOrDefault(id);
    }

    private static void Aim(OvMainRoom room, Goods targets)
    {
        room.TargetManufactureItemQueue = [.. targets];
        Check(room, Count(room.TargetManufactureItemQueue), room.GetTotalTargetManufactureQueueSpaceUsed());
    }

    private static void Check(OvMainRoom room, Dictionary<int, int> wanted, int space)
    {
        HashSet<int> known = [.. room.ValidManufactureItems.Where(item => ManufactureQueue.CanMake(room.RoomDesign!, item.ItemDesign!))
            .Select(item => item.ItemDesignId)];
        if (wanted.Keys.Any(id => !known.Contains(id))) throw new Refusal("This room can't make that.");
        if (space > room.RoomDesign!.ManufactureCapacity) throw new Refusal("This is more than the room can make at once.");
    }

    private static Dictionary<int, int> Count(IEnumerable<OvResourceGroup> entries) =>
        entries.GroupBy(entry => entry.resourceId).ToDictionary(same => same.Key, same => same.Sum(entry => entry.quantity));

    private static OvMainRoom Factory(Player player, int roomId) =>
        player.Get<OvMainRoom>(roomId) is { RoomDesign.IsAmmoRoom: true, IsPlaced: true } room
        ? room : throw new Refusal("This room makes nothing for battles.");

    private static DateTime Within(DateTime date, DateTime earliest, DateTime latest) =>
        date < earliest ? earliest : date > latest ? latest : date;
}
