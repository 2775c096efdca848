using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What was paid for the orders of a room. Research may have improved them since, but what comes back is what was paid.</summary>
public sealed class OrderBill : OvObject
{
    /// <summary>The room's.</summary>
    [Wire] public int OrderBillId { get; set; }

    /// <summary>The items as they were ordered, the oldest first: "2011x3|2012x1".</summary>
    [Wire] public string Orders { get; set; } = "";

    /// <summary>Takes the price of what is new in the room's queue, and gives back that of what has gone.</summary>
    public static void Settle(Player player, OvMainRoom room, IReadOnlyDictionary<int, int> before, IReadOnlyDictionary<int, int> after) =>
        Change(player, room, before, after, isPaid: false);

    /// <summary>The same for orders whose price was taken otherwise.</summary>
    public static void Note(Player player, OvMainRoom room, IReadOnlyDictionary<int, int> before, IReadOnlyDictionary<int, int> after) =>
        Change(player, room, before, after, isPaid: true);

    private static void Change(Player player, OvMainRoom room, IReadOnlyDictionary<int, int> before, IReadOnlyDictionary<int, int> after, bool isPaid)
    {
        OrderBill bill = player.Find<OrderBill>(room.RoomId) ?? new() { OrderBillId = room.RoomId };
        List<OvResourceGroup> orders = [.. OvResourceGroup.ParseRewardStrings(bill.Orders)];
        // What comes back may pay for what is new.
        foreach (int id in before.Keys.Union(after.Keys).OrderBy(id => after.GetValueOrDefault(id) - before.GetValueOrDefault(id)))
        {
            ItemDesign design = player.World.Get<ItemDesign>(id);
            int held = before.GetValueOrDefault(id), more = after.GetValueOrDefault(id) - held;
            List<OvResourceGroup> line = orders.FindAll(order => player.World.Get<ItemDesign>(order.resourceId).RootItemDesignId == design.RootItemDesignId);
            orders.RemoveAll(line.Contains);
            // The oldest have been made meanwhile.
            Drop(line, 0, line.Sum(order => order.quantity) - held, static (_, _) => { });
            if (more < 0) Drop(line, ^1, -more, (order, quantity) => Refund(player, player.World.Get<ItemDesign>(order), quantity));
            if (more > 0)
            {
                if (!isPaid) Pay(player, design, more);
                line.Add(new(CurrencyType.Item, more) { resourceId = id });
            }
            orders.AddRange(line);
        }
        bill.Orders = string.Join('|', orders.Select(order => order.ConvertCurrencyTypeToStringFormat(false, true)));
        player.Save(bill);
    }

    private static void Drop(List<OvResourceGroup> line, Index end, int quantity, Action<int, int> tell)
    {
        while (quantity > 0 && line.Count > 0)
        {
            OvResourceGroup order = line[end];
            int part = Math.Min(order.quantity, quantity);
            tell(order.resourceId, part);
            quantity -= part;
            order.quantity -= part;
            if (order.quantity == 0) line.Remove(order);
        }
    }

    private static void Pay(Player player, ItemDesign design, int quantity)
    {
        player.Pay(new(CurrencyType.Mineral, quantity * design.MineralCost));
        player.Pay(new(CurrencyType.Gas, quantity * design.GasCost));
    }

    private static void Refund(Player player, ItemDesign design, int quantity)
    {
        player.Receive(new(CurrencyType.Mineral, quantity * design.MineralCost));
        player.Receive(new(CurrencyType.Gas, quantity * design.GasCost));
    }
}
