using Orvane.Game.Home.Items;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Regional.League.Shop;

/// <summary>What stands in the way of a good of the region's shops.</summary>
public static class LeagueGoods
{
    /// <summary>Says what the player has enough of already; null when there is nothing.</summary>
    public static string? RefuseMore(IEnumerable<OvRequirementSet> limits)
    {
        string reached = string.Concat(limits.ReachedLimits().Select(static limit => "{0}(限{1}) ".Translate(limit.Name, limit.Most)));
        return reached == "" ? null : "该礼包内的物品 {0}已经拥有，不能再次购买".Translate(reached);
    }

    /// <summary>What the server would refuse, in words for the player; null when they can have it.</summary>
    public static string? Refuse(string? requirement, IEnumerable<OvResourceGroup> goods)
    {
        if (!My.Place.TakesDeliveries) return null;
        if (!ExpressionHelper.EvaluateForPlayer(requirement ?? "")) return "You don't meet the requirements for this yet.".Translate();
        return goods.All(static entry => StoreRooms.HasPlaceFor(My.Ship, entry))
            ? null : "Your ship has no place for this. Please make some first.".Translate();
    }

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
}
