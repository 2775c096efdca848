/*
 * Works out what an offer shows, grants and asks for, and whether a player may buy it now. Reward
 * and requirement texts are parsed through the Parsed fields, and sprites are found by id. The
 * points asked for come from the parsed sets: the last set with a Doves requirement decides, and 0
 * means there is none. Times are measured against the clock in Lookups.Current, which also holds
 * the switch that shows all offers.
 */
using Orvane.Model.Designs.Enums;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

public sealed partial class OvPromotionDesign
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Parsed<OvResourceGroup[]> rewards = new("");
    private Link<SpriteDesign> icon, picture, background, title, closeButton, button, bonusFrame, purchase;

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
    /// RequiredPromotionPoints reads these sets, while IsAvailable evaluates the raw
    /// RequirementString instead.
    /// </summary>
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>
    /// One shared bit is enough: Flags 6 and a flag of 2 give 2, so true. A flag of 0 gives false.
    /// </summary>
    public bool Has(PromotionDesignFlag flag) => (Flags & (int)flag) != 0;

    /// <summary>The reward points that it asks for.</summary>
    public int RequiredPromotionPoints => RequirementSets
        .Select(set =>
            set.requirements.OfType<OvRequirement>().FirstOrDefault(requirement => requirement.type == RequirementConditionType.Doves))
        .OfType<OvRequirement>()
        .Select(requirement => requirement.requirementOperator == RequirementOperator.Greater ? requirement.goal + 1 : requirement.goal)
        .LastOrDefault();

    /// <summary>In seconds, until the offer closes for good or for a while.</summary>
    public double PromotionTimeRemaining =>
        OfferDays.TimeLeft(FromDate, ToDate, Lookups.Current.CurrentTime, AvailableEveryXDays, AvailableForDays);

    /// <summary>The player may buy it now.</summary>
    public bool IsAvailable(OvUser user, OvShip ship)
    {
        // Read once, so that both day checks judge the same instant.
        DateTime now = Lookups.Current.CurrentTime;
        bool isRunning = OfferDays.AreRunning(FromDate, ToDate, now);
        // Stands before the gift check, so here even a gift is held to its dates; cycle,
        // prerequisite and requirements are skipped.
        if (Lookups.Current.ShowsAllOffers) return isRunning;
        // Activities of their own open these.
        if (PromotionType is PromotionType.LevelGift or PromotionType.BoostingGift) return true;
        // A prerequisite id of 0 asks for no earlier offer. The requirement text is evaluated
        // last, once dates, cycle and prerequisite have passed.
        return isRunning && OfferDays.Open(FromDate, now, AvailableEveryXDays, AvailableForDays)
            && (RequiredPromotionDesignId == 0 || user.UserHasActivatedPromotion(RequiredPromotionDesignId))
            && ExpressionHelper.EvaluateExpression(ship, user, RequirementString);
    }
}
