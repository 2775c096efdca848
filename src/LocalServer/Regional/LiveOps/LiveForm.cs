using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>How games ask for an activity, and what they call the things that all offers have.</summary>
/// <param name="Folder">Before the names of its pages.</param>
/// <param name="IdName">Games call an offer's id so.</param>
/// <param name="Tell">What a player hears of how they stand.</param>
internal sealed record LiveForm(ActivityID Activity, string Folder, string IdName, Func<LiveVisit, object> Tell)
{
    /// <summary>The activities that need nothing else than <see cref="LiveAnswers"/>.</summary>
    public static readonly LiveForm[] All =
    [
        new(ActivityID.RiduDivStore, "/php/activity/dailyshop-", "DailyShopDesignID", static visit => visit.Rows)
            { Table = "getdesigns.json", State = "getremain.php", Take = ["buy.php", "buyall.php"], PriceName = "Price", IsDaily = true },

        new(ActivityID.ThemeActivity, "/php/activity/themeactivity-", "ThemeActivityDesignID",
            static visit => new { visit.Info, rewarded = visit.TakenIds })
            {
                Table = "getdesigns.json",
                State = "getinfo.php",
                Take = ["reward.php"],
                AmountName = "RequirementExp",
                Since = "FromDate",
                Until = "ToDate",
                Purse = ActivityID.ThemeActivity,
                Pass = PromotionType.ThemeActivity,
            },
        new(ActivityID.ThemeTask, "/php/activity/themetask-", "ThemeTaskDesignID",
            static visit => new { visit.ServerTime, visit.Info, status = visit.Rows })
            {
                Table = "getdesigns.json",
                State = "getinfo.php",
                Take = ["reward.php"],
                MakeUp = "getback.php",
                Purse = ActivityID.ThemeActivity,
            },
        new(ActivityID.ThemeDailyGift, "/php/activity/ThemeDailyGift-", "ThemeDailyGiftDesignID",
            static visit => new { visit.ServerTime, visit.Info, state = visit.StateOf(visit.Offers[0]) })
            { Take = ["reward.php"], Purse = ActivityID.ThemeActivity, IsDaily = true },
        new(ActivityID.ThemeLimitedGift, "/php/activity/ThemeLimitedGift-", "ThemeLimitedGiftDesignID",
            static visit => new { visit.ServerTime, visit.Info, rewarded = visit.Rows })
            { Table = "GetDesigns.php", Take = ["Buy.php"], Purse = ActivityID.ThemeActivity },
        new(ActivityID.ThemeShop, "/php/activity/ThemeShop-", "ThemeShopDesignID",
            static visit => new { visit.ServerTime, visit.Info, rewarded = visit.Rows })
            { Take = ["Buy.php"], Purse = ActivityID.ThemeActivity },

        new(ActivityID.DailyTasks, "/php/activity/DysonSphereTask-", "DysonSphereTaskDesignID",
            static visit => SphereAnswers.TellTasks(visit.Player, visit))
            { MakeUp = "Getback.php", Purse = ActivityID.DysonSphere },
        new(ActivityID.DailyStageReward, "/php/activity/DysonSphereTaskStage-", "DysonSphereTaskStageDesignID",
            static visit => SphereAnswers.TellTasks(visit.Player))
            { AmountName = "TaskCompleted", IsTakenByAmount = true },

        new(ActivityID.ContinuePurchase, "/php/activity/ContinuePurchase-", "ContinuePurchaseDesignId",
            static visit => new { visit.ServerTime, PurchaseInfo = visit.Purchases, status = visit.Rows })
            { AmountName = "days", IsTakenByAmount = true, States = "1230", Since = "PurchaseFrom", Until = "PurchaseTo" },
        new(ActivityID.ConsumeTask, "/php/activity/ConsumeTask-", "ConsumeTaskDesignID",
            static visit => new { visit.ServerTime, status = visit.Rows }) { States = "1230" },

        new(ActivityID.NoviceTripleRecharge, "/php/register7/Reg7Triple-", "Reg7TripleDesignID",
            static visit => new { info = visit.Rows.Values })
            { States = "2132" },
        new(ActivityID.NoviceTask, "/php/register7/Reg7Task-", "Reg7TaskDesignID",
            static visit => new { visit.ServerTime, visit.Info, status = visit.Rows })
            { States = "2132", Purse = ActivityID.NovicePasses },
        new(ActivityID.NovicePasses, "/php/register7/Reg7BaoDian-", "Reg7BaoDianDesignID",
            static visit => new { visit.Info, rewarded = visit.TakenIds })
            { AmountName = "RequirementExp", Purse = ActivityID.NovicePasses, Pass = PromotionType.NewcomerTheme },
        new(ActivityID.NoviceSpecialOfferPack, "/php/register7/Reg7SpecialOfferPack-", "Reg7SpecialOfferPackDesignID",
            static visit => new { visit.ServerTime, rewarded = visit.Rows.Values })
            { Take = ["Buy.php"], States = "2132", PriceName = "Price" },
        new(ActivityID.NoviceFreeGift, "/php/register7/Reg7ZeroGift-", "Reg7ZeroGiftDesignID",
            static visit => new { visit.ServerTime, rewarded = visit.Rows })
            { Take = ["Buy.php"], PriceName = "Price", AmountName = "returnDay" },
        new(ActivityID.NoviceChargeTotal, "/php/register7/Reg7PurchaseTotal-", "Reg7PurchaseTotalDesignID",
            static visit => new { visit.ServerTime, Info = visit.Purchases, rewarded = visit.Rows, recordPurchase = visit.Receipts })
            { States = "2132", AmountName = "PurchaseGear" },
        new(ActivityID.NoviceExchange, "/php/register7/Reg7Shop-", "Reg7ShopDesignID",
            static visit => new { visit.ServerTime, visit.Info, rewarded = visit.Rows })
            { Take = ["Buy.php"], Purse = ActivityID.NovicePasses },
    ];

    public string Table { get; init; } = "GetDesigns.json";
    public string State { get; init; } = "GetInfo.php";
    public string[] Take { get; init; } = ["Reward.php"];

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
