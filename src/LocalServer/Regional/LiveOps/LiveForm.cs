using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>How games ask for an activity, and what they call the things that all offers have.</summary>
/// <param name="IdName">Games call an offer's id so.</param>
/// <param name="Tell">What a player hears of how they stand.</param>
internal sealed record LiveForm(ActivityID Activity, string IdName, Func<LiveVisit, object> Tell)
{
    /// <summary>The activities that need nothing else than <see cref="LiveAnswers"/>.</summary>
    public static readonly LiveForm[] All =
    [
        new(ActivityID.RiduDivStore, "DailyShopDesignID", static visit => visit.Rows)
        {
            Table = "/php/activity/dailyshop-getdesigns.json",
            State = "/php/activity/dailyshop-getremain.php",
            Take = ["/php/activity/dailyshop-buy.php", "/php/activity/dailyshop-buyall.php"],
            PriceName = "Price",
            IsDaily = true,
        },
        new(ActivityID.ThemeActivity, "ThemeActivityDesignID", static visit => new { visit.Info, rewarded = visit.TakenIds })
        {
            Table = "/php/activity/themeactivity-getdesigns.json",
            State = "/php/activity/themeactivity-getinfo.php",
            Take = ["/php/activity/themeactivity-reward.php"],
            AmountName = "RequirementExp",
            Since = "FromDate",
            Until = "ToDate",
            Purse = ActivityID.ThemeActivity,
            Pass = PromotionType.ThemeActivity,
        },
        new(ActivityID.ThemeTask, "ThemeTaskDesignID", static visit => new { visit.ServerTime, visit.Info, status = visit.Rows })
        {
            Table = "/php/activity/themetask-getdesigns.json",
            State = "/php/activity/themetask-getinfo.php",
            Take = ["/php/activity/themetask-reward.php"],
            MakeUp = "/php/activity/themetask-getback.php",
            Purse = ActivityID.ThemeActivity,
        },
        new(ActivityID.ThemeDailyGift, "ThemeDailyGiftDesignID",
            static visit => new { visit.ServerTime, visit.Info, state = visit.StateOf(visit.Offers[0]) })
        {
            Table = "/php/activity/ThemeDailyGift-GetDesigns.json",
            State = "/php/activity/ThemeDailyGift-GetInfo.php",
            Take = ["/php/activity/ThemeDailyGift-reward.php"],
            Purse = ActivityID.ThemeActivity,
            IsDaily = true,
        },
        new(ActivityID.ThemeLimitedGift, "ThemeLimitedGiftDesignID",
            static visit => new { visit.ServerTime, visit.Info, rewarded = visit.Rows })
        {
            Table = "/php/activity/ThemeLimitedGift-GetDesigns.php",
            State = "/php/activity/ThemeLimitedGift-GetInfo.php",
            Take = ["/php/activity/ThemeLimitedGift-Buy.php"],
            Purse = ActivityID.ThemeActivity,
        },
        new(ActivityID.ThemeShop, "ThemeShopDesignID", static visit => new { visit.ServerTime, visit.Info, rewarded = visit.Rows })
        {
            Table = "/php/activity/ThemeShop-GetDesigns.json",
            State = "/php/activity/ThemeShop-GetInfo.php",
            Take = ["/php/activity/ThemeShop-Buy.php"],
            Purse = ActivityID.ThemeActivity,
        },
        new(ActivityID.DailyTasks, "DysonSphereTaskDesignID", static visit => SphereAnswers.TellTasks(visit.Player, visit))
        {
            Table = "/php/activity/DysonSphereTask-GetDesigns.json",
            State = "/php/activity/DysonSphereTask-GetInfo.php",
            Take = ["/php/activity/DysonSphereTask-Reward.php"],
            MakeUp = "/php/activity/DysonSphereTask-Getback.php",
            Purse = ActivityID.DysonSphere,
        },
        new(ActivityID.DailyStageReward, "DysonSphereTaskStageDesignID", static visit => SphereAnswers.TellTasks(visit.Player))
        {
            Table = "/php/activity/DysonSphereTaskStage-GetDesigns.json",
            State = "/php/activity/DysonSphereTaskStage-GetInfo.php",
            Take = ["/php/activity/DysonSphereTaskStage-Reward.php"],
            AmountName = "TaskCompleted",
            IsTakenByAmount = true,
        },
        new(ActivityID.ContinuePurchase, "ContinuePurchaseDesignId",
            static visit => new { visit.ServerTime, PurchaseInfo = visit.Purchases, status = visit.Rows })
        {
            Table = "/php/activity/ContinuePurchase-GetDesigns.json",
            State = "/php/activity/ContinuePurchase-GetInfo.php",
            Take = ["/php/activity/ContinuePurchase-Reward.php"],
            AmountName = "days",
            IsTakenByAmount = true,
            States = "1230",
            Since = "PurchaseFrom",
            Until = "PurchaseTo",
        },
        new(ActivityID.ConsumeTask, "ConsumeTaskDesignID", static visit => new { visit.ServerTime, status = visit.Rows })
        {
            Table = "/php/activity/ConsumeTask-GetDesigns.json",
            State = "/php/activity/ConsumeTask-GetInfo.php",
            Take = ["/php/activity/ConsumeTask-Reward.php"],
            States = "1230",
        },
        new(ActivityID.NoviceTripleRecharge, "Reg7TripleDesignID", static visit => new { info = visit.Rows.Values })
        {
            Table = "/php/register7/Reg7Triple-GetDesigns.json",
            State = "/php/register7/Reg7Triple-GetInfo.php",
            Take = ["/php/register7/Reg7Triple-Reward.php"],
            States = "2132",
        },
        new(ActivityID.NoviceTask, "Reg7TaskDesignID", static visit => new { visit.ServerTime, visit.Info, status = visit.Rows })
        {
            Table = "/php/register7/Reg7Task-GetDesigns.json",
            State = "/php/register7/Reg7Task-GetInfo.php",
            Take = ["/php/register7/Reg7Task-Reward.php"],
            States = "2132",
            Purse = ActivityID.NovicePasses,
        },
        new(ActivityID.NovicePasses, "Reg7BaoDianDesignID", static visit => new { visit.Info, rewarded = visit.TakenIds })
        {
            Table = "/php/register7/Reg7BaoDian-GetDesigns.json",
            State = "/php/register7/Reg7BaoDian-GetInfo.php",
            Take = ["/php/register7/Reg7BaoDian-Reward.php"],
            AmountName = "RequirementExp",
            Purse = ActivityID.NovicePasses,
            Pass = PromotionType.NewcomerTheme,
        },
        new(ActivityID.NoviceSpecialOfferPack, "Reg7SpecialOfferPackDesignID",
            static visit => new { visit.ServerTime, rewarded = visit.Rows.Values })
        {
            Table = "/php/register7/Reg7SpecialOfferPack-GetDesigns.json",
            State = "/php/register7/Reg7SpecialOfferPack-GetInfo.php",
            Take = ["/php/register7/Reg7SpecialOfferPack-Buy.php"],
            States = "2132",
            PriceName = "Price",
        },
        new(ActivityID.NoviceFreeGift, "Reg7ZeroGiftDesignID", static visit => new { visit.ServerTime, rewarded = visit.Rows })
        {
            Table = "/php/register7/Reg7ZeroGift-GetDesigns.json",
            State = "/php/register7/Reg7ZeroGift-GetInfo.php",
            Take = ["/php/register7/Reg7ZeroGift-Buy.php"],
            PriceName = "Price",
            AmountName = "returnDay",
        },
        new(ActivityID.NoviceChargeTotal, "Reg7PurchaseTotalDesignID",
            static visit => new { visit.ServerTime, Info = visit.Purchases, rewarded = visit.Rows, recordPurchase = visit.Receipts })
        {
            Table = "/php/register7/Reg7PurchaseTotal-GetDesigns.json",
            State = "/php/register7/Reg7PurchaseTotal-GetInfo.php",
            Take = ["/php/register7/Reg7PurchaseTotal-Reward.php"],
            States = "2132",
            AmountName = "PurchaseGear",
        },
        new(ActivityID.NoviceExchange, "Reg7ShopDesignID", static visit => new { visit.ServerTime, visit.Info, rewarded = visit.Rows })
        {
            Table = "/php/register7/Reg7Shop-GetDesigns.json",
            State = "/php/register7/Reg7Shop-GetInfo.php",
            Take = ["/php/register7/Reg7Shop-Buy.php"],
            Purse = ActivityID.NovicePasses,
        },
    ];

    /// <summary>The path for what it offers.</summary>
    public string Table { get; init; } = "";

    /// <summary>The path for how a player stands in it.</summary>
    public string State { get; init; } = "";

    public string[] Take { get; init; } = [];

    /// <summary>The path for missed tasks; empty where there are none.</summary>
    public string MakeUp { get; init; } = "";

    public string AmountName { get; init; } = "ObjectiveAmount";
    public string PriceName { get; init; } = "RidudivPrice";
    public string Since { get; init; } = "AvailableFrom";
    public string Until { get; init; } = "AvailableTo";

    /// <summary>What games call an offer that waits, that is ready, that the player has had, and that they have missed.</summary>
    public string States { get; init; } = "0120";

    /// <summary>Only the offers of today are there.</summary>
    public bool IsDaily { get; init; }

    /// <summary>Games name an offer by what it asks for, not by its id.</summary>
    public bool IsTakenByAmount { get; init; }

    /// <summary>The activity that keeps the player's experience and coins.</summary>
    public ActivityID Purse { get; init; }

    /// <summary>What sells its pass.</summary>
    public PromotionType Pass { get; init; }

    public static LiveForm Of(ActivityID activity) => Array.Find(All, form => form.Activity == activity)!;
}
