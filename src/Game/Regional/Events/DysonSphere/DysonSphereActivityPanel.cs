/*
 * Switches between two views: the choice of an element, and the tabs for the sphere and its daily
 * tasks. Start sets up two followers. One watches the level table and fills in the dates and
 * elements, the other watches whether an element is chosen and shows the matching view. Picking an
 * element opens DysonSphereItemOptionsPanel, where the choice is confirmed; the tabs come up once
 * the player's state holds an element above 0.
 */
using System.Collections.Frozen;
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps.Windows;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>The window of the sphere that a player feeds. First they choose what it brings.</summary>
public sealed class DysonSphereActivityPanel : ActivityWindow
{
    private static readonly FrozenDictionary<ActivityID, ActivityPage> pages = new Dictionary<ActivityID, ActivityPage>
    {
        [ActivityID.DysonSphere] = new(nameof(DysonSpherePanel),
            static done => Fetch(Activities.dysonSphereData, Activities.DownloadDysonSphereData, Activities.RequestDysonSphereData, done),
            static () => IsKnown(ActivityID.DysonSphere, Activities.dysonSphereData), "dysonsphere/dysonsphereBg1"),
        [ActivityID.DailyTasks] = new(nameof(DysonSphereDailyTaskPanel),
            static done =>
                Fetch(Activities.dysonSphereTaskData, Activities.DownloadDysonSphereTaskData, Activities.RequestDailyTaskData, done),
            Background: "dysonsphere/dysonsphereBg2"),
    }.ToFrozenDictionary();

    private SceneObject selectElementPanel = null!, themMainPanel = null!;
    private ScrollList elementObjects = null!;
    private Text timeText = null!;

    protected override ChinaActivityType Kind => ChinaActivityType.DysonSphere;
    protected override IReadOnlyDictionary<ActivityID, ActivityPage> Pages => pages;

    /// <summary>
    /// A null anywhere in the chain makes the comparison false, so a player whose state is still
    /// unknown counts as not having chosen.
    /// </summary>
    private static bool HasChosen => Activities.dysonSphereInfo?.Msg?.Info?.LuckyElements > 0;

    /// <summary>
    /// With no tab shown, the help of the sphere itself is opened.
    /// </summary>
    public void ShowHelpPanel() => HelpThemeActivityPanel.Open((ActivityID)(Shown?.activityId ?? (int)ActivityID.DysonSphere));

    protected override void Start()
    {
        base.Start();
        Follow(static () => Activities.dysonSphereData, levels =>
        {
            if (levels?.GetConfigByLev(1) is { } first)
                timeText.Value = first._fromDate.Until(first._toDate);
            // Built anew with each table, since an element takes its picture from the rewards of
            // level 1 there.
            elementObjects.Show(SphereElement.All,
                static element => DysonSphereItemOptionsPanel.Open(new SphereChoice(element.Number, CanChoose: true)));
        });
        Follow(static () => HasChosen, hasChosen =>
        {
            selectElementPanel.Active = !hasChosen;
            themMainPanel.Active = hasChosen;
            // Sorted by id, so the order of the tabs doesn't depend on that of Live.
            if (hasChosen) ShowTabs([.. Live.OrderBy(static activity => activity.activityId)]);
        });
    }
}
