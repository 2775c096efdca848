using Orvane.Model.Designs.Ai;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>An order with its designs, as a battle walks it.</summary>
public sealed record BattleOrder(ConditionTypeDesign Condition, ActionTypeDesign Action)
{
    /// <summary>Fills each list with the orders of its kind. Those of which a design is unknown are in none.</summary>
    internal static void Fill(IEnumerable<OvAIAction> orders,
        params ReadOnlySpan<(ActionTypeCategory Category, List<BattleOrder> List)> lists)
    {
        foreach ((ActionTypeCategory _, List<BattleOrder> list) in lists) list.Clear();
        foreach (OvAIAction order in orders)
        {
            if (order is not { ConditionTypeDesign: { } condition, ActionTypeDesign: { } action }) continue;
            foreach ((ActionTypeCategory category, List<BattleOrder> list) in lists)
                if (category == action.ActionTypeCategory) list.Add(new(condition, action));
        }
    }
}
