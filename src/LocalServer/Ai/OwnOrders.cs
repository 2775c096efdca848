/*
 * Changes a list of orders in place, then saves the room or crew member that holds it. The list
 * isn't assigned back, so it has to be the owner's own. OrderAnswers builds the instances and uses
 * With where a request names just an order. The refusals thrown here come before the list is
 * touched, so a refused change leaves it as it was.
 */
using Orvane.Model.Designs.Ai;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The orders of one room or crew member, and how their owner changes them.</summary>
internal sealed class OwnOrders<TOrder>(Player player, OvObject owner, int ownerId, List<TOrder> orders,
    ConditionTypeAvailabilityMask kind) where TOrder : OvAIAction, new()
{
    /// <summary>Finds the orders among which is the one with that id.</summary>
    public static OwnOrders<TOrder> With(IEnumerable<OwnOrders<TOrder>> all, int orderId) =>
        all.FirstOrDefault(one => one.Find(orderId) >= 0) ?? throw new Refusal(World.Missing);

    public Reply Create(int index, int actionTypeId, int conditionTypeId)
    {
        // With a limit of 3, the third order still gets in at a count of 2, and the fourth is
        // refused.
        if (orders.Count >= player.Ship.MaximumAICommands) throw new Refusal("Your Command Center can't remember more orders.");
        Check(actionTypeId, conditionTypeId);
        TOrder order = CreateOrder(conditionTypeId, actionTypeId);
        OrderList.Insert(orders, index, order);
        player.Save(owner);
        return new(order);
    }

    public Reply Edit(int orderId, int actionTypeId, int conditionTypeId)
    {
        Check(actionTypeId, conditionTypeId);
        // Find gives -1 for an unknown id, and the indexer would throw, so the instance has to
        // come from With. The order keeps its id and its place.
        TOrder order = orders[Find(orderId)];
        order.ActionTypeId = actionTypeId;
        order.ConditionTypeId = conditionTypeId;
        return SaveOwner();
    }

    public Reply Move(int orderId, int newIndex)
    {
        // Moving leaves the count as it is, so three orders have the places 0 to 2.
        if (newIndex < 0 || newIndex >= orders.Count) throw new Refusal("There is no such place in the list.");
        OrderList.Move(orders, orderId, newIndex);
        return SaveOwner();
    }

    public Reply Delete(int orderId)
    {
        OrderList.Remove(orders, orderId);
        return SaveOwner();
    }

    public Reply Clear()
    {
        orders.Clear();
        return SaveOwner();
    }

    /// <summary>
    /// What was there before is gone. What the Command Center can't remember is left out, unless it is a gift for beginners.
    /// </summary>
    public List<TOrder> Replace(IEnumerable<(int Condition, int Action)> written, bool isGift = false)
    {
        int most = isGift ? int.MaxValue : player.Ship.MaximumAICommands;
        if (most < 1) throw new Refusal("Without a Command Center nobody remembers orders.");
        // The copies are made before the list is cleared, since a lazy query over this same list
        // would find nothing afterwards.
        TOrder[] copies = [.. written.Take(most).Select(order => CreateOrder(order.Condition, order.Action))];
        orders.Clear();
        foreach (TOrder copy in copies) OrderList.Insert(orders, orders.Count, copy);
        player.Save(owner);
        return orders;
    }

    public List<TOrder> CopyFrom(OwnOrders<TOrder> source) => Replace(source.Written);

    /// <summary>
    /// Ids don't count, but sequence and length do: (1, 2), (3, 4) differs from (3, 4), (1, 2).
    /// </summary>
    public bool Are(IEnumerable<(int, int)> written) => Written.SequenceEqual(written);

    private IEnumerable<(int, int)> Written => orders.Select(order => (order.ConditionTypeId, order.ActionTypeId));

    /// <summary>
    /// The condition comes first here and in Written, but second in Create, Edit and Check; both
    /// are ints, so no compiler notices a swap. Copies get fresh ids, as With stops at the first
    /// holder of an id.
    /// </summary>
    private TOrder CreateOrder(int conditionTypeId, int actionTypeId) =>
        new()
        {
            OrderId = player.World.NextId(player.Id),
            OwnerId = ownerId,
            ConditionTypeId = conditionTypeId,
            ActionTypeId = actionTypeId,
        };

    private int Find(int orderId) => orders.FindIndex(order => order.OrderId == orderId);

    private Reply SaveOwner()
    {
        player.Save(owner);
        return new();
    }

    private void Check(int actionTypeId, int conditionTypeId)
    {
        ActionTypeDesign action = player.World.Get<ActionTypeDesign>(actionTypeId);
        ConditionTypeDesign condition = player.World.Get<ConditionTypeDesign>(conditionTypeId);
        List<OvResearch> known = player.All<OvResearch>();
        // One shared bit is enough, so a condition may serve rooms and crew alike. Research is
        // asked for both condition and action, the kind for the condition alone.
        if ((condition.ConditionTypeAvailability & (int)kind) == 0 || !known.Fulfill(condition.RequiredResearchDesignId)
            || !known.Fulfill(action.RequiredResearchDesignId))
            throw new Refusal("They wouldn't understand this order.");
    }
}
