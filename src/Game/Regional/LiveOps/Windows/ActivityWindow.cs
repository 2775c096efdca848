using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.LiveOps.Windows;

/// <summary>A window with a tab for each activity of a kind. A page shows once the player's state is there.</summary>
public abstract class ActivityWindow : MenuPanel
{
    /// <summary>The pages by activity. Each is made when its tab is first chosen.</summary>
    private readonly Dictionary<ActivityID, SceneObject> pages = [];
    private ScrollList titleTabPanel = null!;
    private SceneObject childPanelParent = null!, noneText = null!;

    private List<ActivityProfile> tabs = [];
    private ActivityProfile? shown;

    /// <summary>As its table is now: with a new round there is another one.</summary>
    protected ActivityProfile? Shown => Live.FirstOrDefault(activity => activity.activityId == shown?.activityId) ?? shown;

    /// <summary>The operator may name the window after it.</summary>
    protected abstract ChinaActivityType Kind { get; }
    protected abstract IReadOnlyDictionary<ActivityID, ActivityPage> Pages { get; }

    protected static ActivityManager Activities => ActivityManager.Instance;

    /// <summary>The live activities of the kind that have a page here.</summary>
    protected IEnumerable<ActivityProfile> Live =>
        (Activities.getActivityProfileDicByType((int)Kind)?.Values ?? Enumerable.Empty<ActivityProfile>())
            .Where(activity => Pages.ContainsKey((ActivityID)activity.activityId));

    /// <summary>With a new day or a purchase the player stands differently.</summary>
    private static (DateTime Day, DateTime Purchase) Turn => (Activities.nowDay, My.User.LastPurchaseDate);

    public override void ShowMenu()
    {
        if (Activities.GetActivityTitleByType((int)Kind) is { Length: > 0 } title) titleText!.Value = title;
        base.ShowMenu();
    }

    protected override void Start()
    {
        this.FollowMainBackGroundSprite(() => Shown == null ? "" : Pages[(ActivityID)Shown.activityId].Background);
        // Passes are also sold elsewhere. Pages follow what is fetched.
        (DateTime, DateTime) last = Turn;
        Follow(static () => Turn, turn =>
        {
            if (turn != last && Shown != null) Pages[(ActivityID)Shown.activityId].Fetch?.Invoke(static _ => { });
            last = turn;
        });
    }

    /// <summary>Fetches what a page shows whose table changes by day.</summary>
    /// <param name="ask">How the player stands.</param>
    protected static void Fetch(ActivityProfile? table, Action<Action<Outcome>> download,
        Action<Action<bool>> ask, Action<bool> done) =>
        Activities.WithTodays(table, download, () => ask(done), () => done(false));

    /// <summary>The player's state was fetched, and the table is today's.</summary>
    protected static bool IsKnown(ActivityID activity, ActivityProfile? table) =>
        Activities._activityDataIsUptoDate.GetValueOrDefault(activity) && Activities.IsOfToday(table);

    /// <param name="first">Opens; without it the first one does.</param>
    protected void ShowTabs(IReadOnlyList<ActivityProfile> activities, ActivityID first = ActivityID.None)
    {
        tabs = [.. activities];
        titleTabPanel.Show(tabs, OnClickTitleButton);
        noneText.Active = activities.Count == 0;
        if (activities.OrderBy(activity => activity.activityId != (int)first).FirstOrDefault() is { } chosen)
        {
            titleTabPanel.Chosen = chosen;
            OnClickTitleButton(chosen);
            return;
        }
        shown = null;
        foreach (SceneObject page in pages.Values) page.Active = false;
    }

    private void OnClickTitleButton(ActivityProfile activity)
    {
        // At midnight the tab that is open gets one, too.
        ActivityBadges.PutOut(ActivityManager.Instance.GetActivityRedPointNodeNameByID(activity.activityId));
        titleTabPanel.Reveal(tabs.IndexOf(activity));
        if (activity == shown) return;
        ActivityPage page = Pages[(ActivityID)activity.activityId];
        if (page.Fetch == null || page.IsKnown?.Invoke() == true)
        {
            Show(activity);
            return;
        }
        AlertController.ShowWaitPanel();
        page.Fetch(succeeded =>
        {
            if (!this.Exists()) return;
            if (succeeded) Show(activity);
            else titleTabPanel.Chosen = shown;
        });
    }

    private void Show(ActivityProfile activity)
    {
        shown = activity;
        ActivityID id = (ActivityID)activity.activityId;
        if (!pages.ContainsKey(id)) pages[id] = Stage.Templates.Create(Pages[id].Template, childPanelParent);
        foreach ((ActivityID other, SceneObject page) in pages) page.Active = other == id;
    }
}
