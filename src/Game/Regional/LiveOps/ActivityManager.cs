using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>The regional activities: what each of them offers, and how the player stands in it.</summary>
public sealed partial class ActivityManager : SingletonManager<ActivityManager>
{
    private const string FirstSaleTitle = "首充";

    private static readonly PerRun<Windows> windows = new(static () => new());

    /// <summary>There is an offer for those who have never bought anything.</summary>
    public bool isHaveFirstPurchase;

    /// <summary>Windows that may still open by themselves; after a restart they may again.</summary>
    public bool isShowFirstPurchase = true, isShowGiftPackageCombination = true;

    /// <summary>The tab on which the window of offers opens.</summary>
    public ActivityID _curActivityID;

    /// <summary>The windows that open by themselves once in a game, through all its restarts.</summary>
    public bool isShowMonthCard { get => windows.Value.HasMonthCard; set => windows.Value.HasMonthCard = value; }

    public bool isShowFirstAlertReward { get => windows.Value.HasReminder; set => windows.Value.HasReminder = value; }
    public bool isShowFirstXinShouPanel { get => windows.Value.HasHandbook; set => windows.Value.HasHandbook = value; }

    public DateTime _endDateTime => themeActivityData.Rows().FirstOrDefault()?._toDate ?? default;

    /// <summary>The activities whose tables were live when they were fetched, by their kinds and ids.</summary>
    public Dictionary<int, Dictionary<int, ActivityProfile>> getActivityDic { get; } = [];

    /// <summary>Somebody else plays now, who hasn't seen any window.</summary>
    public static void ResetWindows() => windows.Value = new();

    public DateTime UTCDateTime => My.Now;

    /// <summary>The activities' day. Tables are fetched anew when it changes.</summary>
    public DateTime nowDay => UTCDateTime.Date;

    public bool IsCrossDay(DateTime current, DateTime previous) => current.Date != previous.Date;

    public bool IsOfToday(ActivityProfile? table) => table != null && !IsCrossDay(UTCDateTime, table._lastRequestTime);

    /// <summary>The live activities of a kind, by their ids; null without any.</summary>
    public Dictionary<int, ActivityProfile>? getActivityProfileDicByType(int cat) => getActivityDic.GetValueOrDefault(cat);

    /// <summary>Which badge tells of an activity; empty for one that has none.</summary>
    public string GetActivityRedPointNodeNameByID(int activityID) => ActivityBadges.Of((ActivityID)activityID);

    /// <summary>The title of an activity's kind, which the operator names as a rule.</summary>
    public string GetActivityTitleByType(int cat)
    {
        ActivityConfigInfo? names = ActivityConfigManager.Instance.GetConfigData()?.ActivityInfo;
        return (ChinaActivityType)cat switch
        {
            ChinaActivityType.RiduDivStore => names?.RiduDivStore_Name,
            ChinaActivityType.Theme => names?.Theme_Name,
            ChinaActivityType.DysonSphere => names?.DysonSphere_Name,
            ChinaActivityType.PurchasePanel => names?.purchasePanel_Name,
            ChinaActivityType.NovicePanel => names?.Reg7_Name,
            ChinaActivityType.FirstSale => FirstSaleTitle.Translate(),
            _ => null,
        } ?? "";
    }

    /// <summary>What is shown once stays until the next start, also when the activity ends meanwhile.</summary>
    private void Register(ActivityProfile activity)
    {
        if (!getActivityDic.TryGetValue(activity.enumType, out Dictionary<int, ActivityProfile>? ofKind))
            getActivityDic[activity.enumType] = ofKind = [];
        ofKind[activity.activityId] = activity;
    }

    private sealed class Windows
    {
        public bool HasMonthCard = true, HasReminder = true, HasHandbook = true;
    }
}
