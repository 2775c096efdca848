/*
 * Numbers the regional activities explicitly, so that adding one doesn't shift the others.
 * Dividing by 1000 gives the kind: 4005 / 1000 is 4.
 */
namespace Orvane.Model.Shared.Enums;

/// <summary>The regional activities; the thousands tell the kind.</summary>
public enum ActivityID
{
    None = 0,

    RiduDivStore = 1001,

    ThemeActivity = 2001,
    ThemeTask = 2002,
    ThemeDailyGift = 2003,
    ThemeLimitedGift = 2004,
    ThemeShop = 2005,

    DysonSphere = 3001,
    DailyTasks = 3002,
    DailyStageReward = 3003,

    LevelGift = 4001,
    PurchaseRebate = 4002,
    MonthlySupply = 4003,
    ContinuePurchase = 4004,
    ConsumeTask = 4005,
    BoostingGift = 4006,
    StarrySkyTreasure = 4007,

    /// <summary>
    /// This kind starts at 5000, while the others start at 1 past their thousand.
    /// </summary>
    CommentInvitation = 5000,
    GameBenefits = 5001,

    NoviceTripleRecharge = 6001,
    NoviceTask = 6002,
    NovicePasses = 6003,
    NoviceSpecialOfferPack = 6004,
    NoviceFreeGift = 6005,
    NoviceChargeTotal = 6006,
    NoviceExchange = 6007,

    StarParty = 7001,

    Max = 9999,
}
