using Orvane.Game.Home.Items;

namespace Orvane.Game.Regional.League.Shop;

/// <summary>What stands in the way of a good of the region's shops.</summary>
public static class LeagueGoods
{
    /// <summary>Items of which the player has as many already as anybody can, with that number.</summary>
    public static IEnumerable<(string Name, int Most)> ReachedLimits(this IEnumerable<OvRequirementSet> requirements) => requirements
        .Select(static set =>
            set.requirements.OfType<OvRequirement>()
                .FirstOrDefault(static requirement => requirement.type == RequirementConditionType.Item))
        .Where(static limit =>
            limit is { requirementOperator: RequirementOperator.Less }
            && !ItemManager.Instance.CanPurchaseItem(limit.ArgumentId, limit.goal))
        .Select(static limit => (ItemManager.Instance.GetItemDesignByID(limit!.ArgumentId)?.ItemDesignName ?? "", limit.goal))
        .DistinctBy(static limit => limit.Item1);

    public static void TellOf(IEnumerable<(string Name, int Most)> limits) => AlertController.ShowAlert("提示".Translate(),
        "该礼包内的物品 {0}已经拥有，不能再次购买".Translate(string.Concat(limits.Select(static limit => "{0}(限{1}) ".Translate(limit.Name, limit.Most)))));
}
