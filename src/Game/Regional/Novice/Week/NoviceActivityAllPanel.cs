using System.Collections.Frozen;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The window of the first seven days, with a tab for each activity that is live.</summary>
public sealed class NoviceActivityAllPanel : MenuPanel
{
    private const int Days = 7;

    /// <summary>Where others change nothing, the state is fetched once.</summary>
    private static readonly FrozenDictionary<ActivityID, (string Page, Action<Action<bool>> Fetch, Func<bool>? IsKnown)> tabs = new Dictionary<ActivityID, (string Page, Action<Action<bool>> Fetch, Func<bool>? IsKnown)>
    {
        [ActivityID.NoviceTripleRecharge] = (nameof(NovicePanelTripleRecharge), static done => Week.RequestNoviceTripleRechargeInfo(done), null),
        [ActivityID.NoviceTask] = (nameof(NovicePanelTask), static done => Week.RequestNoviceTaskInfo(done), null),
        [ActivityID.NovicePasses] = (nameof(NovicePanelPasses), static done => Week.RequestNovicePassesInfo(done), static () => Week.GetNovicePassesInfo != null),
        [ActivityID.NoviceSpecialOfferPack] = (nameof(NovicePanelSpecialOfferPack), static done => Week.RequestNoviceSpecialOfferPackInfo(done), static () => Week.GetNoviceSpecialOfferPackInfo != null),
        [ActivityID.NoviceFreeGift] = (nameof(NovicePanelFreeGift), static done => Week.RequestNoviceFreeGiftInfo(done), static () => Week.GetNoviceFreeGiftInfo != null),
        [ActivityID.NoviceChargeTotal] = (nameof(NovicePanelChargeTotal), static done => Week.RequestNoviceChargeTotalInfo(done), null),
        [ActivityID.NoviceExchange] = (nameof(NovicePanelExchange), static done => Week.RequestNoviceExchangeInfo(done), static () => Week.GetNoviceExchangeInfo != null),
    }.ToFrozenDictionary();

    /// <summary>Each was made when its tab was chosen first.</summary>
    private readonly Dictionary<ActivityID, SceneObject> pages = [];
    private ScrollList titleTabs = null!;
    private SceneObject childPanelParent = null!, noneText = null!;
    private Text timerCD = null!;
    private ActivityProfile? shown;

    private static NoviceActivityManager Week => NoviceActivityManager.Instance;

    private static TimeSpan TimeLeft => UserManager.Instance.user.CreationDate.Date.AddDays(Days) - SharedManager.Instance.CurrentTime();

    public override void ShowMenu()
    {
        base.ShowMenu();
        if (ActivityManager.Instance.GetActivityTitleByType((int)ChinaActivityType.NovicePanel) is { Length: > 0 } title) titleText!.Value = title;
        ActivityProfile[] activities = [.. Week.getNoviceProfileDic.Values.Where(static activity => tabs.ContainsKey((ActivityID)activity.activityId)).OrderBy(static activity => activity.orderIndex)];
        titleTabs.Show(activities, OnClickTitleButton);
        noneText.Active = activities.Length == 0;
        if (activities.Length == 0) return;
        titleTabs.Chosen = activities[0];
        OnClickTitleButton(activities[0]);
    }

    public void ShowHelpPanel()
    {
        if (shown != null) NoviceHelpPanel.Open((ActivityID)shown.activityId);
    }

    protected override void Start()
    {
        Follow(static () => Math.Max(0, (int)TimeLeft.TotalSeconds), left => timerCD.Value = "{0} Left".Translate(SharedManager.Instance.ConvertTimeToString(left)));
        bool wasOn = TimeLeft > TimeSpan.Zero;
        Follow(static () => TimeLeft > TimeSpan.Zero, isOn =>
        {
            if (wasOn && !isOn) HandleClose();
        });
    }

    private void OnClickTitleButton(ActivityProfile activity)
    {
        if (activity == shown) return;
        ActivityBadges.PutOut(ActivityManager.Instance.GetActivityRedPointNodeNameByID(activity.activityId));
        var tab = tabs[(ActivityID)activity.activityId];
        if (tab.IsKnown?.Invoke() == true)
        {
            Show(activity);
            return;
        }
        AlertController.ShowWaitPanel();
        tab.Fetch(succeeded =>
        {
            if (!this.Exists()) return;
            if (succeeded) Show(activity);
            else titleTabs.Chosen = shown;
        });
    }

    private void Show(ActivityProfile activity)
    {
        shown = activity;
        ActivityID id = (ActivityID)activity.activityId;
        if (!pages.ContainsKey(id)) pages[id] = Stage.Templates.Create(tabs[id].Page, childPanelParent);
        foreach ((ActivityID other, SceneObject page) in pages) page.Active = other == id;
    }
}
