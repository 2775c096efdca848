using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules;

/// <summary>
/// The orders of a room or a crew member stand in a row, numbered from 0 without gaps. Game and server change them alike.
/// </summary>
public static class OrderList
{
    /// <summary>The condition that holds at every moment.</summary>
    public const int Always = 1;

    /// <summary>Of one kind the first order that can be followed counts: what stands below such a one is hardly ever reached.</summary>
    public static bool Ends(OvAIAction order, ActionTypeCategory? kind) => order.ConditionTypeId == Always
        && order.ActionTypeDesign is { IsSkip: false, ActionTypeCategory: var own } && own == kind;

    /// <summary>A skip above it leads past this order.</summary>
    public static bool IsPassedOver(IReadOnlyList<OvAIAction> orders, int index)
    {
        int between = 0;
        for (int i = index - 1; i >= 0; i--)
        {
            if (orders[i].ActionTypeDesign is not { } action
                || action.ActionTypeCategory != orders[index].ActionTypeDesign?.ActionTypeCategory) continue;
            if (action.IsSkip && action.ActionTypeParameterValue > between) return true;
            between++;
        }
        return false;
    }

    /// <summary>A place beyond the end of the list is its end.</summary>
    public static void Insert<T>(List<T> orders, int index, T order) where T : OvAIAction
    {
        orders.Insert(Math.Clamp(index, 0, orders.Count), order);
        Number(orders);
    }

    public static void Remove<T>(List<T> orders, int orderId) where T : OvAIAction
    {
        orders.RemoveAll(order => order.OrderId == orderId);
        Number(orders);
    }

    /// <summary>The orders between the two places close up. One that has moved already stays.</summary>
    public static void Move<T>(List<T> orders, int orderId, int to) where T : OvAIAction
    {
        if (orders.Find(order => order.OrderId == orderId) is not { } moved) return;
        orders.Remove(moved);
        Insert(orders, to, moved);
    }

    private static void Number<T>(List<T> orders) where T : OvAIAction
    {
        for (int i = 0; i < orders.Count; i++) orders[i].Index = i;
    }
}
