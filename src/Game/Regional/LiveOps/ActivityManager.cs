namespace Orvane.Game.Regional.LiveOps;

/// <summary>The regional activities: what each of them offers, and how the player stands in it.</summary>
public sealed partial class ActivityManager : SingletonManager<ActivityManager>
{
    private readonly Dictionary<int, Dictionary<int, ActivityProfile>> activityDic = [];

    /// <summary>The activities whose buttons are shown.</summary>
    public bool isShowRiduDivStore, isShowThemeActivity, isShowDysonSphere;

    /// <summary>There is an offer for those who have never bought anything.</summary>
    public bool isHaveFirstPurchase;

    /// <summary>What may still open by itself; each does so once a game.</summary>
    public bool isShowFirstPurchase = true, isShowMonthCard = true, isShowGiftPackageCombination = true, isShowFirstAlertReward = true,
        isShowFirstXinShouPanel = true;

    public bool isForceRestart;

    /// <summary>The tab on which the window of offers opens.</summary>
    public ActivityID _curActivityID;

    /// <summary>When the theme activity ends.</summary>
    public DateTime _endDateTime;

    /// <summary>The day of the activities begins in Beijing.</summary>
    public DateTime BeiJingTime => UTCDateTime.AddHours(8);

    public DateTime UTCDateTime => GameRun.Current.Time.GetUtcNow().UtcDateTime;

    /// <summary>The live activities of a kind, by their ids; none without any.</summary>
    public Dictionary<int, ActivityProfile>? getActivityProfileDicByType(int cat) => activityDic.GetValueOrDefault(cat);

    /// <summary>Which badge tells of an activity; empty for one that has none.</summary>
    public string GetActivityRedPointNodeNameByID(int activityID) => Pending.Noted("");

    public string GetActivityRedPointNodeNameByType(int cat) => Pending.Noted("");
    public string GetActivityTitleByType(int cat) => Pending.Noted("");

    public bool IsCrossDay(DateTime current, DateTime previous) => current.Date != previous.Date;

    /// <summary>Adds the files that the activities' tables show.</summary>
    public void ExtractFileIdsByActivityManager(HashSet<int> fileIds) => Pending.Note();

    /// <summary>Forgets all activities and the player with them.</summary>
    public void ClearCache() => Pending.Note();
}
