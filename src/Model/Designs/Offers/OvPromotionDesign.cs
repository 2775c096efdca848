/*
 * Carries one offer and answers what it grants, what it demands and whether it can be seen or
 * bought. The wire setters for rewards and requirements put text into the Parsed fields, and the
 * typed values come from the parsers passed in on reading. IsAvailable normally asks IsSoldTo, but
 * when Lookups.Current shows all offers it checks the dates alone, so a visible offer may still
 * not be sold. RequiredPromotionPoints takes the first Doves requirement of each set and keeps the
 * last one found, or 0 with none.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

/// <summary>An offer of the store, or a membership level.</summary>
public sealed class OvPromotionDesign : OvObject
{
    /// <summary>
    /// Text and parsed sets share this field, so RequirementString and RequirementSets have one
    /// source.
    /// </summary>
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Parsed<OvResourceGroup[]> rewards = new("");
    private Link<SpriteDesign> icon, picture, background, title, closeButton, button, bonusFrame, purchase;

    [Wire] public int PromotionDesignId { get; set; }
    [Wire] public PromotionType PromotionType { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire] public string Title { get; set; } = "";
    [Wire] public string SubTitle { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire] public string ProductKey { get; set; } = ""; // the product that the bank sells
    [Wire] public string PackId { get; set; } = "";
    /// <summary>
    /// A null text stays null here, whereas RequirementString turns it into an empty one.
    /// </summary>
    [Wire] public string? RewardString { get => rewards.Text; set => rewards.Text = value; }
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }
    /// <summary>
    /// The offer that the player must have activated first; 0 asks for none.
    /// </summary>
    [Wire] public int RequiredPromotionDesignId { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime FromDate { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime ToDate { get; set; }
    [Wire] public int AvailableEveryXDays { get; set; } // length of a cycle; 0: never on sale
    /// <summary>
    /// With a cycle of 7 and 2 here, the offer is open for two days and then shut for five.
    /// </summary>
    [Wire] public int AvailableForDays { get; set; } // open at the start of each cycle
    [Wire] public int XPBonusPercentage { get; set; }
    [Wire] public int RidudivBonusPercentage { get; set; }
    [Wire] public int ResourceConversionDiscountPercentage { get; set; }
    [Wire] public int SpeedUpDiscountPercentage { get; set; }
    [Wire] public int RewardStoreDiscountPercentage { get; set; }
    [Wire] public int ExtraCrewDraws { get; set; } // a day
    [Wire] public int OrderIndex { get; set; }
    /// <summary>
    /// Several bits may be set at once: 5 holds both 1 and 4. HasFlag tests them.
    /// </summary>
    [Wire] public int Flags { get; set; } // bits of PromotionDesignFlag
    [Wire] public int IconSpriteId { get; set; }
    [Wire] public int SpriteId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public int TitleSpriteId { get; set; }
    [Wire] public int CloseButtonSpriteId { get; set; }
    [Wire] public int ButtonSpriteId { get; set; }
    [Wire] public int BonusFrameSpriteId { get; set; }
    [Wire] public int PurchaseSpriteId { get; set; }

    /// <summary>
    /// Each sprite property passes its current id on every read, so the lookup follows a changed
    /// id.
    /// </summary>
    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
    public SpriteDesign? Sprite => picture.Get(SpriteId);
    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);
    public SpriteDesign? TitleSprite => title.Get(TitleSpriteId);
    public SpriteDesign? CloseButtonSprite => closeButton.Get(CloseButtonSpriteId);
    public SpriteDesign? ButtonSprite => button.Get(ButtonSpriteId);
    public SpriteDesign? BonusFrameSprite => bonusFrame.Get(BonusFrameSpriteId);
    public SpriteDesign? PurchaseSprite => purchase.Get(PurchaseSpriteId);

    public OvResourceGroup[] Rewards => rewards.Get(OvResourceGroup.ParseAll);
    /// <summary>
    /// RequiredPromotionPoints reads these sets. A goal of 100 with the Greater operator counts
    /// there as 101, since 100 itself isn't enough.
    /// </summary>
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>
    /// True when at least one bit is shared, so a flag made of several bits doesn't need all of
    /// them; a flag of 0 gives false.
    /// </summary>
    public bool HasFlag(PromotionDesignFlag flag) => (Flags & (int)flag) != 0;

    /// <summary>The reward points that it asks for.</summary>
    public int RequiredPromotionPoints => RequirementSets
        .Select(set =>
            set.requirements.OfType<OvRequirement>().FirstOrDefault(requirement => requirement.type == RequirementConditionType.Doves))
        .OfType<OvRequirement>()
        .Select(requirement => requirement.requirementOperator == RequirementOperator.Greater ? requirement.goal + 1 : requirement.goal)
        .LastOrDefault();

    /// <summary>Seconds until the offer closes, for good or for a while.</summary>
    public double PromotionTimeRemaining =>
        OfferDays.TimeLeft(FromDate, ToDate, Lookups.Current.CurrentTime, AvailableEveryXDays, AvailableForDays);

    /// <summary>The player may see the offer now. Whoever wants to see all of them can't buy each.</summary>
    public bool IsAvailable(OvUser user, OvShip ship) => Lookups.Current.ShowsAllOffers
        ? OfferDays.AreRunning(FromDate, ToDate, Lookups.Current.CurrentTime) : IsSoldTo(user, ship);

    /// <summary>
    /// The opening check comes first and binds gifts too. A gift for a level then skips IsFor. For
    /// the rest, IsFor gets the user and a callback that evaluates the requirement text it is
    /// handed against this ship and user.
    /// </summary>
    public bool IsSoldTo(OvUser user, OvShip ship) => this.IsOpen(Lookups.Current.CurrentTime)
        && (this.IsGiftForLevel() || this.IsFor(user, asked => ExpressionHelper.EvaluateExpression(ship, user, asked)));
}
