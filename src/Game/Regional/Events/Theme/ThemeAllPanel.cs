using System.Collections.Frozen;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>The window of the theme activity: a pass, tasks for it, and what can be had besides.</summary>
public sealed class ThemeAllPanel : ActivityWindow
{
    private static readonly FrozenDictionary<ActivityID, ActivityPage> pages = new Dictionary<ActivityID, ActivityPage>
    {
        [ActivityID.ThemeActivity] = new DailyPage(nameof(ThemeProgressPanel), static () => Activities.themeActivityData, static done => Activities.DownloadThemeActivityData(done),
            static done => Activities.RequestThemeActivityData(done), ActivityID.ThemeActivity),
        [ActivityID.ThemeTask] = new DailyPage(nameof(ThemeTaskPanel), static () => Activities.themeTaskData, static done => Activities.DownloadThemeTaskData(done),
            static done => Activities.RequestThemeTaskData(done)),
        [ActivityID.ThemeDailyGift] = new DailyPage(nameof(ThemeDailyOfferPanel), static () => Activities.themeDailyOfferData, static done => Activities.DownloadThemeDailyOfferData(done),
            static done => Activities.RequestThemeDailyOfferData(done)),
        [ActivityID.ThemeLimitedGift] = new DailyPage(nameof(ThemeLimitedGiftPanel), static () => Activities.themeLimitedGiftData, static done => Activities.DownloadThemeLimitedGiftData(done),
            static done => Activities.RequestThemeLimitedGiftData(done), ActivityID.ThemeLimitedGift),
        [ActivityID.ThemeShop] = new DailyPage(nameof(ThemeShopPanel), static () => Activities.themeShopData, static done => Activities.DownloadThemeShopData(done),
            static done => Activities.RequestThemeShopData(done), ActivityID.ThemeShop),
    }.ToFrozenDictionary();

    private Text timerText = null!;

    protected override IReadOnlyDictionary<ActivityID, ActivityPage> Pages => pages;

    private static ActivityManager Activities => ActivityManager.Instance;

    /// <summary>Offers of the day end with it.</summary>
    private DateTime End => Shown switch
    {
        ThemeDailyOfferData or ThemeLimitedGiftData => Activities.nowDay.AddDays(1),
        ThemeShopData shop => ActivityDate.Parse(shop.Data.Values.FirstOrDefault()?.AvailableTo),
        ThemeTaskData tasks when tasks.Data.Values.FirstOrDefault(static task => task.IsForWholeActivity) is { } last => ActivityDate.Parse(last.AvailableTo),
        _ => Activities._endDateTime,
    };

    public override void ShowMenu()
    {
        base.ShowMenu();
        if (Activities.GetActivityTitleByType((int)ChinaActivityType.Theme) is { Length: > 0 } title) titleText!.Value = title;
        ShowTabs([.. (Activities.getActivityProfileDicByType((int)ChinaActivityType.Theme)?.Values ?? Enumerable.Empty<ActivityProfile>())
            .Where(static activity => pages.ContainsKey((ActivityID)activity.activityId)).OrderBy(static activity => activity.orderIndex)]);
    }

    public void ShowHelpPanel()
    {
        if (Shown != null) HelpThemeActivityPanel.Open((ActivityID)Shown.activityId);
    }

    protected override void Start() =>
        Follow(() => Math.Max(0, (int)(End.Date - Activities.UTCDateTime).TotalSeconds), left => timerText.Value = "{0} Left".Translate(SharedManager.Instance.ConvertTimeToString(left)));
}
