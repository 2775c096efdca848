using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Offers;

/// <summary>Whether somebody can buy an offer of the store.</summary>
public static class PromotionRules
{
    /// <summary>Activities of their own open these, and show them before the player's ship is large enough.</summary>
    public static bool IsGiftForLevel(this OvPromotionDesign offer) =>
        offer.PromotionType is PromotionType.LevelGift or PromotionType.BoostingGift;

    public static bool IsOpen(this OvPromotionDesign offer, DateTime now) => offer.IsGiftForLevel()
        || OfferDays.AreRunning(offer.FromDate, offer.ToDate, now)
            && OfferDays.Open(offer.FromDate, now, offer.AvailableEveryXDays, offer.AvailableForDays);

    /// <summary>Whether the buyer has all that the offer asks for.</summary>
    public static bool IsFor(this OvPromotionDesign offer, OvUser buyer, Predicate<string> meets) =>
        (offer.RequiredPromotionDesignId == 0 || buyer.UserHasActivatedPromotion(offer.RequiredPromotionDesignId))
        && meets(offer.RequirementString);

    /// <summary>Some offers can be had once, others once a day. Those that can be had again and again aren't even noted.</summary>
    public static bool WasHadBy(this OvPromotionDesign offer, OvUser buyer) => buyer.UserHasActivatedPromotion(offer.PromotionDesignId)
        && !(offer.HasFlag(PromotionDesignFlag.SinglePurchasePerDay) && buyer.IsUpdateDateInThePast);
}
