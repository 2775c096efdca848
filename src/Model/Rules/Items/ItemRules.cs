using Orvane.Model.Designs.Items;

namespace Orvane.Model.Rules.Items;

/// <summary>Which step of a line of items the player has.</summary>
public static class ItemRules
{
    /// <summary>How far the player's research has brought a line; null when not even its first step is theirs.</summary>
    public static ItemDesign? HighestResearched(this IEnumerable<ItemDesign> designs, int rootItemDesignId) =>
        designs.Where(design => design.RootItemDesignId == rootItemDesignId && design.IsResearched).MaxBy(design => design.Level);
}
