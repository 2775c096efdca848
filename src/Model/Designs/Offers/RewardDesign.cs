using Orvane.Model.Designs.Metadata;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

/// <summary>A prize on a reward track or in a reward shop.</summary>
public sealed partial class RewardDesign : OvObject
{
    private Parsed<RewardDesignMetadata?> metadata = new("");
    private Parsed<int> seasonPoints = new("");

    [Wire] public int RewardDesignId { get; set; }
    [Wire] public string RewardName { get; set; } = "";
    [Wire] public string RewardDescription { get; set; } = "";
    [Wire] public RewardType RewardType { get; set; }
    [Wire] public string ArgumentString { get; set; } = ""; // the prize: one entry
    [Wire] public string PriceString { get => seasonPoints.Text ?? ""; set => seasonPoints.Text = value; }
    [Wire] public int MaxPerUser { get; set; } // 0: no limit
    [Wire(Date = DateForm.Origin)] public DateTime AvailableFrom { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime AvailableTo { get; set; }
    [Wire] public int AvailableEveryXDays { get; set; } // 0: every day
    [Wire] public int SeasonDesignId { get; set; }
    [Wire] public int BattlePassTierIndex { get; set; }
    [Wire] public int Grids { get; set; } // size of its cell in the shop
    [Wire] public string RequirementString { get; set; } = "";
    [Wire] public int Flags { get; set; } // bits of UserStatus that mark it as taken
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public int SpriteId { get; set; }
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    public RewardDesignMetadata? Metadata => metadata.Get(OvJsonObject.Create<RewardDesignMetadata>);

    // Carried, never read.
    [Wire] public int AvailableQuantity { get; set; }
    [Wire] public int OrderIndex { get; set; }
}
