/*
 * Describes a season and derives its gift, metadata and pictures from stored texts and ids.
 * RewardString and Metadata put their text into Parsed fields, from which Rewards and
 * SeasonDesignMetadata get typed values on reading. HighestRewardDesign goes through the listed
 * reward designs with this season's id and takes the greatest tier index: tiers 1, 5 and 30 give
 * the reward at 30, and a season without rewards gives null.
 */
using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Designs.Offers;

/// <summary>A season: a track of rewards with a beginning and an end.</summary>
public sealed partial class SeasonDesign : OvObject
{
    private Parsed<List<OvResourceGroup>> rewards = new("");
    private Parsed<SeasonDesignMetadata?> metadata = new("");
    private Link<SpriteDesign> icon, season, background, title, banner, bannerBackground, textFrame, button, closeButton;

    [Wire] public int SeasonDesignId { get; set; }
    [Wire] public SeasonType SeasonType { get; set; }
    [Wire] public string SeasonName { get; set; } = "";
    [Wire] public string SeasonDescription { get; set; } = "";
    [Wire] public string SubTitle { get; set; } = "";
    [Wire] public string PrologueDescription { get; set; } = "";
    /// <summary>
    /// Both dates are written in the Sortable form and start at the Unix epoch, so a season that is
    /// given neither has no length.
    /// </summary>
    [Wire(Date = Sortable)] public DateTime FromDate { get; set; } = DateTime.UnixEpoch;
    [Wire(Date = Sortable)] public DateTime EndDate { get; set; } = DateTime.UnixEpoch;
    [Wire] public string RequirementString { get; set; } = "";

    [Wire] public string PremiumRewardString { get; set; } = "";
    [Wire] public string RepeatRewardString { get; set; } = "";

    /// <summary>
    /// The sprite ids may be null. The sprite properties then look up 0, while the id itself stays
    /// null.
    /// </summary>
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

    /// <summary>The free gift, as reward entries.</summary>
    [Wire] public string RewardString { get => rewards.Text ?? ""; set => rewards.Text = value; }

    /// <summary>JSON.</summary>
    [Wire] public string Metadata { get => metadata.Text ?? ""; set => metadata.Text = value; }

    /// <summary>
    /// Built from the JSON text that the Metadata property holds; change the text there, as this
    /// has no setter.
    /// </summary>
    public SeasonDesignMetadata? SeasonDesignMetadata => metadata.Get(OvJsonObject.Create<SeasonDesignMetadata>);

    /// <summary>
    /// Reading parses RewardString, while assigning hands over a finished list without the parser.
    /// </summary>
    public List<OvResourceGroup> Rewards { get => rewards.Get(OvResourceGroup.ParseList); set => rewards.Set(value); }
    /// <summary>
    /// Null when the list is empty; entries after the first are not part of the gift.
    /// </summary>
    public OvResourceGroup? FreeGift => Rewards.FirstOrDefault();

    /// <summary>The reward at the end of the track.</summary>
    public RewardDesign? HighestRewardDesign =>
        Lookups.Current.ListOf<RewardDesign>().Where(reward => reward.SeasonDesignId == SeasonDesignId)
            .MaxBy(reward => reward.BattlePassTierIndex);

    public SpriteDesign? IconSprite => icon.Get(IconSpriteId ?? 0);
    public SpriteDesign? SeasonSprite => season.Get(SeasonSpriteId ?? 0);
    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId ?? 0);
    public SpriteDesign? TitleSprite => title.Get(TitleSpriteId ?? 0);
    public SpriteDesign? BannerSprite => banner.Get(BannerSpriteId ?? 0);
    public SpriteDesign? BannerBackgroundSprite => bannerBackground.Get(BannerBackgroundSpriteId ?? 0);
    public SpriteDesign? TextFrameSprite => textFrame.Get(TextFrameSpriteId ?? 0);
    public SpriteDesign? ButtonSprite => button.Get(ButtonSpriteId ?? 0);
    public SpriteDesign? CloseButtonSprite => closeButton.Get(CloseButtonSpriteId ?? 0);
}
