using Orvane.LocalServer;

namespace Orvane.Data.Rules;

/// <summary>Whether orders can be written about all that a battle measures, and with every action that it understands.</summary>
public static class AiRules
{
    /// <summary>Nobody is found by the first two, nothing is measured by the others.</summary>
    private static readonly HashSet<string> without =
    [
        "YourCharacter", "EnemyCharacter", "SystemDamage", "HullDamage", "StunLength", "CharacterDamage",
        "BreachChance", "DirectSystemDamage", "ShieldDamage", "Cost", "OrderIndex", "Disable", "Stats", "Progress", "MinRange", "MaxRange",
    ];

    private static readonly string[] keys =
    [
        "KeepCurrentPower", "SkipSetPower", "SkipSetTarget", "SkipSetItem", "SkipSpecialPower", "SetNoTarget",
        "TargetConditionRoom", "TargetCurrentTarget", "TargetAnotherTarget",
    ];

    public static void Check(GameData data, Report report)
    {
        var conditions = data.Rows("ConditionTypes").ToList();
        foreach (string column in new[] { "ConditionTypeCategory", "ConditionTypeParameter", "ConditionTypeComparison" })
        {
            if (conditions.Count == 0) break;
            var members = Enum.GetNames(conditions[0].Element.Fields[column].Type!).Except(without);
            foreach (string missing in members.Except(conditions.Select(row => row[column])))
                report.Error("ConditionTypes", 1, $"no row with {column} {missing}");
        }
        foreach (string missing in keys.Except(data.Rows("ActionTypes").Select(row => row["ActionTypeKey"])))
            report.Error("ActionTypes", 1, $"no row with ActionTypeKey {missing}");
        CheckBooks(data, report);
    }

    /// <summary>A book is worth reading when it has more than the orders with which every room is built.</summary>
    private static void CheckBooks(GameData data, Report report)
    {
        var orders = data.Rows("ItemDesignActions").ToLookup(order => order.Number("ItemDesignId"));
        foreach (var book in data.Rows("ItemDesigns").Where(item => item["ItemSubType"] == "AIBook"))
            if (orders[book.Id].All(order => FirstOrders.Include(order.Number("ConditionTypeId"), order.Number("ActionTypeId"))))
                report.Error(book, "its orders are those that every room has from the start");
    }
}
