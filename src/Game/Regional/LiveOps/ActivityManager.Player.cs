/*
 * Fetches the player's own state in the activities and keeps the latest reply for panels to read.
 * A request goes through Fetch, which reads the reply, hands it to an Update method and then tells
 * the callback; the Update methods are public, so replies to purchases and rewards can be fed in
 * the same way. Several of them also write progress or remaining counts into the rows of the
 * downloaded tables, so a table has to be there before its state is fetched, or those numbers are
 * dropped. The theme replies share themeInfo, where the last one wins.
 */
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Regional.Novice.Shop;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>How the player stands in the activities. Each record is null until it has been fetched.</summary>
public sealed partial class ActivityManager
{
    /// <summary>The activities whose state was fetched since the game began.</summary>
    public Dictionary<ActivityID, bool> _activityDataIsUptoDate { get; } = [];

    /// <summary>What the player has gathered in the theme activity.</summary>
    public ThemeUserInfo? themeInfo { get; private set; }

    public ThemeActivityInfo? themeActivityInfo { get; private set; }
    /// <summary>
    /// Replaced whole by UpdateThemeTaskInfoData, but changed in place by
    /// UpdateThemeTaskInfoSingleData, so a holder of this object may see its tasks change.
    /// </summary>
    public ThemeTaskInfo? themeTaskInfo { get; private set; }
    public ThemeDailyOfferInfo? themeDailyOfferInfo { get; private set; }
    public ThemeLimitedGiftInfo? themeLimitedGiftInfo { get; private set; }
    public ThemeShopInfo? themeShopInfo { get; private set; }
    /// <summary>
    /// Its Info is also overwritten by replies about a single sphere task, without a new request
    /// for the sphere.
    /// </summary>
    public DysonSphereInfo? dysonSphereInfo { get; private set; }
    public DysonSphereTaskInfo? dysonSphereTaskInfo { get; private set; }
    public PurchaseRebateInfo? purchaseRebateInfo { get; private set; }
    public MonthCardInfo? monthCardInfo { get; private set; }
    /// <summary>
    /// Has no entry in _activityDataIsUptoDate; null is the sign that it hasn't been fetched. The
    /// same holds for consumeTaskInfo.
    /// </summary>
    public ContinuePurchaseInfo? continuePurchaseInfo { get; private set; }
    public ConsumeTaskInfo? consumeTaskInfo { get; private set; }

    /// <summary>What the player can buy now in the shop of the day.</summary>
    public List<RiduDivStoreItem> availableRiduDivStoreItems =>
        riduDivStoreItems.FindAll(item => item.Remain is not (null or "0") && !CheckLock(item));

    /// <summary>Each request tells the player of an error itself; the callback hears whether the new state is there.</summary>
    public void RequestThemeActivityData(Action<bool>? del) =>
        Fetch<ThemeActivityInfo>(ActivityService.Instance.RequestThemeActivityData, UpdateThemeActivityInfoData, del);

    /// <summary>
    /// The task table should be loaded first, because the reply's progress is copied into its rows.
    /// </summary>
    public void RequestThemeTaskData(Action<bool>? del) =>
        Fetch<ThemeTaskInfo>(ActivityService.Instance.RequestThemeTaskData, UpdateThemeTaskInfoData, del);

    public void RequestThemeDailyOfferData(Action<bool>? del) =>
        Fetch<ThemeDailyOfferInfo>(ActivityService.Instance.RequestThemeDailyOfferData, UpdateThemeDailyOfferInfoData, del);

    public void RequestThemeLimitedGiftData(Action<bool>? del) =>
        Fetch<ThemeLimitedGiftInfo>(ActivityService.Instance.RequestThemeLimitedGiftData, UpdateThemeLimitedGiftInfoData, del);

    public void RequestThemeShopData(Action<bool>? del) =>
        Fetch<ThemeShopInfo>(ActivityService.Instance.RequestThemeShopData, UpdateThemeShopInfoData, del);

    /// <summary>
    /// The service method wants an id and a page besides the callback, so a lambda brings it to the
    /// one-argument form that Fetch expects.
    /// </summary>
    public void RequestDysonSphereData(Action<bool>? del) =>
        Fetch<DysonSphereInfo>(static done =>
            ActivityService.Instance.RequestDysonSphereData(0, "/php/activity/DysonSphere-GetInfo.php", done),
            UpdateDysonSphereInfoData, del);

    public void RequestDailyTaskData(Action<bool>? del) =>
        Fetch<DysonSphereTaskInfo>(static done =>
            ActivityService.Instance.RequestDailyTaskData(0, "/php/activity/DysonSphereTask-GetInfo.php", done),
            UpdateDailyTaskInfoData, del);

    public void RequestPurchaseRebateData(Action<bool>? del) =>
        Fetch<PurchaseRebateInfo>(ActivityService.Instance.RequestPurchaseRebateData, UpdatePurchaseRebateInfoData, del);

    public void RequestMonthCardData(Action<bool>? del) =>
        Fetch<MonthCardInfo>(ActivityService.Instance.RequestMonthCardData, UpdateMonthCardInfoData, del);

    public void RequestContinuePurchaseData(Action<bool>? del) =>
        Fetch<ContinuePurchaseInfo>(static done =>
            ActivityService.Instance.RequestContinuePurchaseData("0", "/php/activity/ContinuePurchase-GetInfo.php", done),
            UpdateContinuePurchase, del);

    public void RequestConsumeTaskData(Action<bool>? del) =>
        Fetch<ConsumeTaskInfo>(static done =>
            ActivityService.Instance.RequestConsumeTaskData("0", "/php/activity/ConsumeTask-GetInfo.php", done),
            UpdateConsumeTask, del);

    /// <summary>What the month card brings today.</summary>
    /// <param name="taken">Runs when the player has got it.</param>
    public void TakeMonthCard(Action? taken = null) =>
        Take<MonthCardInfo>(static done => ActivityService.Instance.GetRewardFromMonthCard(0, done), card =>
        {
            // The answer to taking the reward is a whole new card state. It is stored before taken
            // runs, so that the callback already reads the new state.
            UpdateMonthCardInfoData(card);
            taken?.Invoke();
        });

    /// <summary>What is left for the player in the shop of the day.</summary>
    public void RequestRiduDivStoreData(Action<bool>? del) =>
        Fetch<RiduDivStoreInfo>(ActivityService.Instance.RequestStarBoxStoreData, UpdateRiduDivStoreItemInfoData, del);

    /// <summary>
    /// The panel opens from the callback, thus after the remaining counts have been written into
    /// the items and before Fetch hides the wait panel.
    /// </summary>
    public void OpenRiduDivStoreMenuPanel() => RequestRiduDivStoreData(IfGood(static () => RiduDivStorePanel.Open()));

    public void OpenThemeActivityAllPanel() => RequestThemeActivityData(IfGood(static () => ThemeAllPanel.Open()));

    public void OpenDysonSpherePanel() => RequestDysonSphereData(IfGood(static () => DysonSphereActivityPanel.Open()));

    /// <summary>Takes up the new state. Purchases and rewards answer with it, too.</summary>
    public void UpdateRiduDivStoreItemInfoData(RiduDivStoreInfo info)
    {
        // The reply itself isn't kept; just the remaining counts move into the table's items. If
        // it gives item 12 a Remain of "0", that item drops out of availableRiduDivStoreItems at
        // once. Ids that the table lacks are skipped, and items that the reply doesn't name keep
        // their count.
        foreach ((string id, RiduDivStoreInfoItem left) in info.Msg ?? []) GetstarBoxStoreItemById(id)?.Remain = left.Remain;
        _activityDataIsUptoDate[ActivityID.RiduDivStore] = true;
    }

    public void UpdateThemeActivityInfoData(ThemeActivityInfo info)
    {
        themeActivityInfo = info;
        // A reply without Msg still marks the activity as fetched, and sets themeInfo to null.
        TakeTheme(ActivityID.ThemeActivity, info.Msg?.Info);
    }

    public void UpdateThemeTaskInfoData(ThemeTaskInfo info)
    {
        themeTaskInfo = info;
        TakeThemeTasks(info);
    }

    /// <summary>Takes up a reply that holds a single task.</summary>
    public void UpdateThemeTaskInfoSingleData(ThemeTaskInfo info)
    {
        // Replaces or adds this one task in the full state and leaves the others. Without a full
        // state there is nothing to write into, yet the table's row and themeInfo are still
        // updated below.
        foreach ((string id, ThemeTaskInfoDesign task) in info.Msg?.status ?? []) themeTaskInfo?.Msg?.status[id] = task;
        TakeThemeTasks(info);
    }

    public void UpdateThemeDailyOfferInfoData(ThemeDailyOfferInfo info)
    {
        themeDailyOfferInfo = info;
        TakeTheme(ActivityID.ThemeDailyGift, info.Msg?.Info);
    }

    public void UpdateThemeLimitedGiftInfoData(ThemeLimitedGiftInfo info)
    {
        // A gift without a count is taken as "0", none left, rather than keeping the number from
        // before.
        foreach ((string id, ThemeLimitedGiftInfoDesign gift) in info.Msg?.rewarded ?? [])
            GetThemeGiftItemById(id)?.Remain = gift.Remain ?? "0";
        themeLimitedGiftInfo = info;
        TakeTheme(ActivityID.ThemeLimitedGift, info.Msg?.Info);
    }

    public void UpdateThemeShopInfoData(ThemeShopInfo info)
    {
        // The shop's replies carry the count in LimitNum, and it lands in the Remain of the
        // table's item. A missing one becomes "0" here, too.
        foreach ((string id, ThemeShopInfoDesign good) in info.Msg?.rewarded ?? []) GetThemeShopItemById(id)?.Remain = good.LimitNum ?? "0";
        themeShopInfo = info;
        TakeTheme(ActivityID.ThemeShop, info.Msg?.Info);
    }

    public void UpdateDysonSphereInfoData(DysonSphereInfo info)
    {
        dysonSphereInfo = info;
        _activityDataIsUptoDate[ActivityID.DysonSphere] = true;
    }

    public void UpdateDailyTaskInfoData(DysonSphereTaskInfo info)
    {
        dysonSphereTaskInfo = info;
        TakeSphereTasks(info);
    }

    /// <summary>Takes up a reply that holds a single task, and how the sphere has grown.</summary>
    public void UpdateDysonSphereTaskInfoSingleData(DysonSphereTaskInfo info)
    {
        // The sphere's tasks are merged like those of the theme: the named entry is replaced, the
        // others stay.
        foreach ((string id, DysonSphereTaskStatusDesign task) in info.Msg?.status ?? []) dysonSphereTaskInfo?.Msg?.status[id] = task;
        TakeSphereTasks(info);
        // Info is held in both the task record and the sphere record, so both are set to keep them
        // equal. These copies are plain overwrites: a reply without Info or stageInfo clears what
        // was there. A record that hasn't been fetched is passed over.
        dysonSphereTaskInfo?.Msg?.Info = info.Msg?.Info;
        dysonSphereInfo?.Msg?.Info = info.Msg?.Info;
        dysonSphereTaskInfo?.Msg?.stageInfo = info.Msg?.stageInfo;
    }

    public void UpdatePurchaseRebateInfoData(PurchaseRebateInfo info)
    {
        purchaseRebateInfo = info;
        _activityDataIsUptoDate[ActivityID.PurchaseRebate] = true;
    }

    public void UpdateMonthCardInfoData(MonthCardInfo info)
    {
        monthCardInfo = info;
        // The stamp comes from UTCDateTime, the same clock that the tables are stamped and
        // compared with.
        info._lastRequestTime = UTCDateTime;
        _activityDataIsUptoDate[ActivityID.MonthlySupply] = true;
    }

    public void UpdateContinuePurchase(ContinuePurchaseInfo info) => continuePurchaseInfo = info;
    public void UpdateConsumeTask(ConsumeTaskInfo info) => consumeTaskInfo = info;

    /// <summary>
    /// Searches the values by DesignId, not the dictionary by its key, so the key can't stand in
    /// for the design id. Gives null before the first fetch and for an unknown id.
    /// </summary>
    public ContinuePurchaseTaskDesign? GetContinuePurchaseTaskStateById(string designId) =>
        continuePurchaseInfo?.Msg?.status.Values.FirstOrDefault(state => state.DesignId == designId);

    public ConsumeTaskStateDesign? GetConsumeTaskStateById(string designId) =>
        consumeTaskInfo?.Msg?.status.Values.FirstOrDefault(state => state.DesignId == designId);

    private void TakeTheme(ActivityID activity, ThemeUserInfo? info)
    {
        // Five kinds of theme replies end here, and each overwrites the shared record, whichever
        // activity it was asked for.
        themeInfo = info;
        _activityDataIsUptoDate[activity] = true;
    }

    private void TakeThemeTasks(ThemeTaskInfo info)
    {
        // Runs for full and single replies alike, so the rows follow the latest progress either
        // way. A task that the table doesn't know is skipped.
        foreach ((string id, ThemeTaskInfoDesign task) in info.Msg?.status ?? [])
            GetThemeTaskItemById(id)?.Update(task.ProgressValue, task.state);
        TakeTheme(ActivityID.ThemeTask, info.Msg?.Info);
    }

    private void TakeSphereTasks(DysonSphereTaskInfo info)
    {
        foreach ((string id, DysonSphereTaskStatusDesign task) in info.Msg?.status ?? [])
            GetDysonSphereTaskItemById(id)?.Update(task.ProgressValue, task.state);
        // The flag is DailyTasks, apart from DysonSphere, so fetching the sphere doesn't count as
        // having fetched its tasks.
        _activityDataIsUptoDate[ActivityID.DailyTasks] = true;
    }

    /// <summary>
    /// Does nothing on failure, since Fetch has dealt with the error before the callback runs.
    /// </summary>
    private static Action<bool> IfGood(Action open) => succeeded =>
    {
        if (succeeded) open();
    };

    /// <summary>
    /// Asks for a state. A request that failed is told to the player; what a refusal in the reply means, the caller knows better.
    /// </summary>
    internal static void Fetch<T>(Action<Action<Outcome<string>>> ask, Action<T> take, Action<bool>? del) where T : OvJsonObject, new() =>
        ask(ended =>
        {
            // Two outcomes are in play: ended says whether the request itself worked, reply also
            // whether its content could be used.
            Outcome<T> reply = ActivityReplies.Read<T>(ended);
            // The state is taken up before the callback runs, so that del can read it from the
            // manager.
            if (reply.Succeeded) take(reply.Value);
            // Gets ended and not reply, so a refusal inside an answer that did arrive reaches the
            // caller just as false, with no alert from here. It is called without a check, also
            // after a success.
            AlertController.ShowFailure(ended);
            del?.Invoke(reply.Succeeded);
            // Comes last, so a wait panel that is up covers the callback's work as well, such as
            // opening a panel.
            AlertController.HideWaitPanel();
        });

    /// <summary>The player waits for the answer: what they take or buy, or want to see. Why there is none they read.</summary>
    internal static void Take<T>(Action<Action<Outcome<string>>> ask, Action<T> take) where T : OvJsonObject, new()
    {
        // WaitThen is called before the request is sent, so what it sets up is in place even if
        // the answer comes at once.
        Action<Outcome<T>> ended = AlertController.WaitThen(take);
        ask(reply => ended(ActivityReplies.Read<T>(reply)));
    }

    /// <summary>The same where the player goes on meanwhile.</summary>
    internal static void TakeAside<T>(Action<Action<Outcome<string>>> ask, Action<T> take, Action answered) where T : OvJsonObject, new() =>
        ask(ended =>
        {
            // Runs first and for failures too, so the caller can release a button or the like
            // whatever the answer is.
            answered();
            // Unlike in Fetch, the outcome that was read is also the one shown, so a refusal
            // inside the reply is told to the player.
            Outcome<T> reply = ActivityReplies.Read<T>(ended);
            if (reply.Succeeded) take(reply.Value);
            else AlertController.ShowFailure(reply);
        });
}
