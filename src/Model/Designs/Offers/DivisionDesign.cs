using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

/// <summary>A tournament division: a band of ranks and what it wins.</summary>
public sealed class DivisionDesign : OvObject
{
    [Wire] public int DivisionDesignId { get; set; }
    [Wire] public string DivisionName { get; set; } = "";
    [Wire(Strict = true)] public DivisionType DivisionType { get; set; }
    [Wire] public int MinRank { get; set; } // best place
    [Wire] public int MaxRank { get; set; } // worst place
    [Wire] public string RewardStrings { get; set; } = ""; // rewards of each place and then of the rest, with commas
    [Wire] public int LogoSpriteId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public string BannerSpriteIds { get; set; } = ""; // with commas
}
