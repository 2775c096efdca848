using System.Collections.Concurrent;
using Orvane.Headless;

namespace Orvane.Data.Rules;

/// <summary>Whether everything that players pay for can be felt in a battle, and each level more than the one below.</summary>
public static class StrengthRules
{
    public static readonly string[] Tables =
        ["RoomDesigns", "MissileDesigns", "CraftDesigns", "CharacterDesigns", "CharacterDesignActions", "ItemDesigns"];

    public static void Check(GameData data, Report report)
    {
        LocalServer.DesignTables tables = LocalServer.DesignTables.Shipped;
        StrengthTrial trial = new(new(tables));
        // Some take a hundred times as long as others.
        foreach (Strength idle in Partitioner.Create(Strength.All(tables).ToArray(), loadBalance: true).AsParallel()
            .Where(tried => !trial.MakesDifference(tried)))
            report.Error(data.Find(idle.Table, idle.Id)!, $"{idle.Title} makes no difference in any battle; see tools/fight --strength");
    }
}
