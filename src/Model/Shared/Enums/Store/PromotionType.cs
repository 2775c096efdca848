/*
 * Names the kinds of promotion in two ranges of numbers, 0 to 14 and from 1000001 on.
 */
namespace Orvane.Model.Shared.Enums;

public enum PromotionType
{
    None,
    Offer,
    VIP,
    WebPromotion,
    DailyDealOffer,
    ValueOffer,
    Code,
    NonPremiumDailyDealOffer,
    ThemeActivity,
    LevelGift,
    MonthlyCard,
    BoostingGift,
    NewcomerTheme,
    NewcomerGift,
    WebExternal,
    /// <summary>
    /// The members below count on from here, Shop being 1000002; one inserted above this line would
    /// get 15.
    /// </summary>
    NewLeagueOffer = 1000001,
    Shop,
    WeeklyCard,
    StarPartyHandpick,
    StarPartySales,
}
