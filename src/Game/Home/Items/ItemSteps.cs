namespace Orvane.Game.Home.Items;

/// <summary>What a research makes of an item: what the player has now, what they would have, and where the line ends.</summary>
internal sealed record ItemSteps(ItemDesign? Old, ItemDesign New, ItemDesign? Top)
{
    /// <summary>Null for a research that unlocks no item.</summary>
    public static ItemSteps? Of(ResearchDesign research) =>
        ItemManager.Instance.GetItemDesignByResearchDesignId(research.ResearchDesignId) is { } item
        ? new(item.ParentDesign, item, ItemManager.Instance.GetItemDesignByResearchDesignId(research.TopDesign.ResearchDesignId)) : null;
}
