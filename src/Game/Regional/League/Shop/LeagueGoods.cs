using Orvane.Game.Home.Items;

namespace Orvane.Game.Regional.League.Shop;

/// <summary>What stands in the way of a good of the league's shop.</summary>
public static class LeagueGoods
{
    /// <summary>Items of which the player has as many already as anybody can, with that number.</summary>
    public static IEnumerable<(string Name, int Most)> ReachedLimits(this ChinaLeagueShopInfoDesign good) => good.RequirementSets
        .Select(static set => set.requirements.OfType<OvRequirement>().FirstOrDefault(static requirement => requirement.type == RequirementConditionType.Item))
        .Where(static limit => limit is { requirementOperator: RequirementOperator.Less } && !ItemManager.Instance.ChinaCanPurchaseItem(limit.ArgumentId, limit.goal))
        .Select(static limit => (ItemManager.Instance.GetItemDesignByID(limit!.ArgumentId)?.ItemDesignName ?? "", limit.goal))
        .DistinctBy(static limit => limit.Item1);
}
