using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

/// <summary>A way to hire crew by chance.</summary>
public sealed class DrawDesign : OvObject
{
    private Link<SpriteDesign> sprite, background;

    [Wire] public int DrawDesignId { get; set; }
    [Wire] public string DrawName { get; set; } = "";
    [Wire] public DrawType DrawType { get; set; }
    [Wire("Cost")] public string? CostString { get; set => Cost = ParseCost(field = value); }
    [Wire] public int RequiredResearchDesignId { get; set; }
    [Wire] public int MinCrewsDrawn { get; set; }
    [Wire] public int MaxCrewsDrawn { get; set; }
    [Wire] public int MinCrewRarity { get; set; } // numbers of Rarity
    [Wire] public int MaxCrewRarity { get; set; }
    [Wire] public int BonusIncrease { get; set; } // added to the chance of a Hero after each draw without one
    [Wire] public int MinItems { get; set; }
    [Wire] public int MaxItems { get; set; }
    [Wire] public int CostPercentageIncrease { get; set; } // for each crew member counted
    [Wire] public int MaxCostPercentageIncrease { get; set; } // of the first price
    [Wire] public int GuaranteedHeroicDraws { get; set; } // draws until a Hero is certain; 0: never
    [Wire] public int OrderIndex { get; set; }
    [Wire] public int DrawSpriteId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }

    public SpriteDesign? DrawSprite => sprite.Get(DrawSpriteId);
    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);

    /// <summary>The first entry of <see cref="CostString"/>; null before there is one.</summary>
    public OvResourceGroup? Cost { get; private set; }

    /// <summary>Reads a cost. A mistake in the table must not make anybody free.</summary>
    private static OvResourceGroup? ParseCost(string? text) => text == null ? null
        : OvResourceGroup.ParseRewardStrings(text) is [var price, ..] ? price : throw new FormatException("It is no price.");
}
