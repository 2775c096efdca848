using System.Collections.Frozen;
using System.Globalization;

namespace Orvane.Game.Regional.LiveOps.Badges;

/// <summary>Which badge tells of an activity: its place in the tree of badges. Not all have one.</summary>
public static class ActivityBadges
{
    /// <summary>These badges belong to no activity.</summary>
    public const string Bank = "Main.Bank", DoveMall = "Main.DoveMall";

    private static readonly FrozenDictionary<ActivityID, string> ofActivities = new Dictionary<ActivityID, string>
    {
        [ActivityID.ThemeActivity] = "Main.Theme.ThemeActivity",
        [ActivityID.ThemeTask] = "Main.Theme.ThemeTask",
        [ActivityID.ThemeDailyGift] = "Main.Theme.ThemeDailyGift",
        [ActivityID.ThemeLimitedGift] = "Main.Theme.ThemeLimitedGift",
        [ActivityID.ThemeShop] = "Main.Theme.ThemeShop",
        [ActivityID.DysonSphere] = "Main.DysonSphere",
        [ActivityID.LevelGift] = "Main.Preferential.LevelGift",
        [ActivityID.PurchaseRebate] = "Main.Preferential.Rebate",
        [ActivityID.MonthlySupply] = "Main.Preferential.MonthlyCard",
        [ActivityID.ContinuePurchase] = "Main.Preferential.ContinuePurchase",
        [ActivityID.ConsumeTask] = "Main.Preferential.ConsumeTask",
        [ActivityID.GameBenefits] = "Main.Preferential.GameBenefits",
        [ActivityID.NoviceTripleRecharge] = "Main.Novice.TripleRecharge",
        [ActivityID.NoviceTask] = "Main.Novice.Task",
        [ActivityID.NovicePasses] = "Main.Novice.Passes",
        [ActivityID.NoviceSpecialOfferPack] = "Main.Novice.SpecialOfferPack",
        [ActivityID.NoviceFreeGift] = "Main.Novice.FreeGift",
        [ActivityID.NoviceChargeTotal] = "Main.Novice.ChargeTotal",
        [ActivityID.NoviceExchange] = "Main.Novice.Exchange",
    }.ToFrozenDictionary();

    private static readonly FrozenDictionary<ChinaActivityType, string> ofKinds = new Dictionary<ChinaActivityType, string>
    {
        [ChinaActivityType.RiduDivStore] = "Main.Shop",
        [ChinaActivityType.Theme] = "Main.Theme",
        [ChinaActivityType.DysonSphere] = "Main.DysonSphere",
        [ChinaActivityType.PurchasePanel] = "Main.Preferential",
        [ChinaActivityType.NovicePanel] = "Main.Novice",
        [ChinaActivityType.StarPartyPanel] = "Main.StarParty",
        [ChinaActivityType.FirstSale] = "Main.FirstSale",
    }.ToFrozenDictionary();

    public static IEnumerable<string> All => [.. ofKinds.Values, .. ofActivities.Values, Bank, DoveMall];

    public static string Of(ActivityID activity) => ofActivities.GetValueOrDefault(activity) ?? "";

    public static string Of(ChinaActivityType kind) => ofKinds.GetValueOrDefault(kind) ?? "";

    /// <summary>Lights the badge of an activity unless the player has looked there today.</summary>
    public static void Light(string badge)
    {
        string seen = GameRun.Current.Stage.Platform.Prefs.GetText(badge);
        bool isKnown = DateTime.TryParse(seen, CultureInfo.InvariantCulture, out DateTime date)
            && date.Date == ActivityManager.Instance.nowDay;
        if (!isKnown) RedPointSystem.SetRedPointNum(badge, 1);
    }

    /// <summary>The player has looked there. The badge comes back on another day.</summary>
    public static void PutOut(string badge)
    {
        if (!RedPointSystem.IsShowRedPoint(badge)) return;
        GameRun.Current.Stage.Platform.Prefs.Set(badge, $"{ActivityManager.Instance.UTCDateTime:s}");
        RedPointSystem.SetRedPointNum(badge, 0);
    }
}
