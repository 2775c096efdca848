/*
 * Sets up the theme activity's window: which page belongs to each activity, how its data is
 * fetched, and how long it still runs. ShowMenu hands the live activities to the tabs, and the one
 * that is shown then decides on the end of the countdown and the subject of the help window. The
 * tables themselves lie in the shared activity manager, and this class only reads them.
 */
using System.Collections.Frozen;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps.Windows;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>The window of the theme activity: a pass, tasks for it, and what can be had besides.</summary>
public sealed class ThemeAllPanel : ActivityWindow
{
    /// <summary>
    /// Each entry names the panel's type and gives a fetch, and the lambdas read the manager only
    /// when they run, so they see the table of that moment. ThemeTask and ThemeDailyGift have no
    /// IsKnown check, which is why their background has to be passed by name.
    /// </summary>
    private static readonly FrozenDictionary<ActivityID, ActivityPage> pages = new Dictionary<ActivityID, ActivityPage>
    {
        [ActivityID.ThemeActivity] = new(nameof(ThemeProgressPanel),
            static done =>
                Fetch(Activities.themeActivityData, Activities.DownloadThemeActivityData, Activities.RequestThemeActivityData, done),
            static () => IsKnown(ActivityID.ThemeActivity, Activities.themeActivityData), "themeactivity/bg4"),
        [ActivityID.ThemeTask] = new(nameof(ThemeTaskPanel),
            static done => Fetch(Activities.themeTaskData, Activities.DownloadThemeTaskData, Activities.RequestThemeTaskData, done),
            Background: "themeactivity/bg3"),
        [ActivityID.ThemeDailyGift] = new(nameof(ThemeDailyOfferPanel),
            static done =>
                Fetch(Activities.themeDailyOfferData, Activities.DownloadThemeDailyOfferData, Activities.RequestThemeDailyOfferData, done),
            Background: "themeactivity/bg6"),
        [ActivityID.ThemeLimitedGift] = new(nameof(ThemeLimitedGiftPanel),
            static done =>
                Fetch(Activities.themeLimitedGiftData, Activities.DownloadThemeLimitedGiftData,
                    Activities.RequestThemeLimitedGiftData, done),
            static () => IsKnown(ActivityID.ThemeLimitedGift, Activities.themeLimitedGiftData), "themeactivity/bg3"),
        [ActivityID.ThemeShop] = new(nameof(ThemeShopPanel),
            static done => Fetch(Activities.themeShopData, Activities.DownloadThemeShopData, Activities.RequestThemeShopData, done),
            static () => IsKnown(ActivityID.ThemeShop, Activities.themeShopData), "themeactivity/bg5"),
    }.ToFrozenDictionary();

    private Text timerText = null!;

    protected override ChinaActivityType Kind => ChinaActivityType.Theme;
    protected override IReadOnlyDictionary<ActivityID, ActivityPage> Pages => pages;

    /// <summary>When the offers end. Parcels and packs are others, or there are some again, on the next day.</summary>
    private DateTime End => (ActivityID?)Shown?.activityId switch
    {
        ActivityID.ThemeDailyGift or ActivityID.ThemeLimitedGift => Activities.nowDay.AddDays(1),
        ActivityID.ThemeShop => ActivityDate.Parse(Activities.themeShopData.Rows().FirstOrDefault()?.AvailableTo),
        ActivityID.ThemeTask when Activities.themeTaskData.Rows().FirstOrDefault(static task =>
            task.IsForWholeActivity) is { } last => ActivityDate.Parse(last.AvailableTo),
        _ => Shown?._toDate ?? Activities._endDateTime,
    };

    public override void ShowMenu()
    {
        base.ShowMenu();
        // Sorted at each showing, so the order in which the activities arrive doesn't matter.
        // Those with the same orderIndex keep their order among themselves.
        ShowTabs([.. Live.OrderBy(static activity => activity.orderIndex)]);
    }

    public void ShowHelpPanel()
    {
        // As long as no activity is shown there is no subject to explain, and the click does
        // nothing.
        if (Shown != null) HelpThemeActivityPanel.Open((ActivityID)Shown.activityId);
    }

    protected override void Start()
    {
        base.Start();
        // End depends on the activity shown, so the countdown changes with the tab. Only the date
        // of End counts, not its time of day: on the parcel tab, with nowDay on the 5th and the
        // clock at 22:00 that day, 7200 seconds are left. Max keeps the count at 0 once the end
        // has passed.
        Follow(() => Math.Max(0, (int)(End.Date - Activities.UTCDateTime).TotalSeconds),
            left => timerText.Value = "{0} Left".Translate(SharedManager.Instance.ConvertTimeToString(left)));
    }
}
