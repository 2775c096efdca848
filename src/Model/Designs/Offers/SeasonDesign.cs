using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Designs.Offers;

/// <summary>A season: a track of rewards with a beginning and an end.</summary>
public sealed partial class SeasonDesign : OvObject
{
    [Wire] public int SeasonDesignId { get; set; }
    [Wire] public SeasonType SeasonType { get; set; }
    [Wire] public string SeasonName { get; set; } = "";
    [Wire] public string SeasonDescription { get; set; } = "";
    [Wire] public string SubTitle { get; set; } = "";
    [Wire] public string PrologueDescription { get; set; } = "";
    [Wire(Date = Sortable)] public DateTime FromDate { get; set; } = DateTime.UnixEpoch;
    [Wire(Date = Sortable)] public DateTime EndDate { get; set; } = DateTime.UnixEpoch;
    [Wire] public string RequirementString { get; set; } = "";

    [Wire] public string PremiumRewardString { get; set; } = "";
    [Wire] public string RepeatRewardString { get; set; } = "";

    [Wire] public int? IconSpriteId { get; set; }
    [Wire] public int? SeasonSpriteId { get; set; }
    [Wire] public int? BackgroundSpriteId { get; set; }
    [Wire] public int? TitleSpriteId { get; set; }
    [Wire] public int? SubtitleSpriteId { get; set; }
    [Wire] public int? BannerSpriteId { get; set; }
    [Wire] public int? BannerBackgroundSpriteId { get; set; }
    [Wire] public int? TextFrameSpriteId { get; set; }
    [Wire] public int? ButtonSpriteId { get; set; }
    [Wire] public int? CloseButtonSpriteId { get; set; }
}
