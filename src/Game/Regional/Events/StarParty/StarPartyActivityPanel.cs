using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Events.StarParty.Shop;
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>
/// The window of the star party. Guests choose an element before they
/// see the rest. Whoever opens it has fetched the party's state.
/// </summary>
public sealed class StarPartyActivityPanel : MenuPanel
{
    private const int Tasks = 1, Meteors = 2, Shop = 3;
    private const string Walls = "starparty/", ElementWall = "selectElementPanelBg";

    /// <summary>What the operator hears of each tab. The shop tells of its own pages.</summary>
    private static readonly BuriedPointEnum[] visits = [BuriedPointEnum.ShowStarPartyPanel, BuriedPointEnum.ShowStarPartyDailyTaskPanel,
        BuriedPointEnum.ShowStarPartyMeteorShower];

    /// <summary>The background of each tab.</summary>
    private static readonly string[] walls = ["starpartyBg", "starpartyDailyTaskBg", "starpartyMeteorShowerWishBg", "starpartyShopBg"];

    private readonly Text[] tabTitles = [];
    private SceneObject selectElementPanel = null!, themMainPanel = null!, riduDivCountRoot = null!, accessChannelPanel = null!,
        meteorTab = null!;
    private Text starCount = null!, riduDivCount = null!, activityTimeText = null!;
    private Tabs tabs = null!;
    private StarPartyShopPanel starPartyShopPanel = null!;

    private static StarPartyAllInfo Party => StarPartyActivityManager.Instance.StarPartyAllInfo ?? new();

    private static string Dates => Party.StarPartySetting is { _fromDate: var from, _toDate: var to }
        ? "活动时间：{0}".Translate(from.Until(to)) : "";

    /// <summary>
    /// Changes when the party has to be fetched anew: on another day there are
    /// other tasks or another party, and after the draw there are winners.
    /// </summary>
    private static (DateTime Day, bool IsDrawn) Moment =>
        (ActivityManager.Instance.nowDay, StarPartyMeteorShowerPanel.TimeLeft <= TimeSpan.Zero);

    public override void ShowMenu()
    {
        StarPartySettingDesign setting = Party.StarPartySetting ?? new();
        if (!string.IsNullOrEmpty(setting.Name)) titleText!.Value = setting.Name;
        foreach ((Text text, string? title) in tabTitles.Zip([setting.Tab1Name, setting.Tab2Name, setting.Tab3Name, setting.Tab4Name]))
            text.Value = title ?? "";
        meteorTab.Active = setting.Tab3State != 0;
        base.ShowMenu();
    }

    public void OnAddStarButtonClicked() => accessChannelPanel.Active = !accessChannelPanel.Active;

    public void GotoDailyTaskPanel() => OpenPage(Tasks);

    /// <param name="page">Of the shop.</param>
    public void GotoShopPanel(int page)
    {
        OpenPage(Shop);
        starPartyShopPanel.ChangePage(page);
    }

    public void ShowHelpPanel() => HelpThemeActivityPanel.Open()?.ShowStarPartyHelp(Dates + "\n");

    protected override void Start()
    {
        this.FollowMainBackGroundSprite(() => Walls + (Party.SelectedAnimal == null ? ElementWall : walls[Math.Max(0, tabs.Page)]));
        Follow(static () => Dates, dates => activityTimeText.Value = dates);
        Follow(static () => Party.SelectedAnimal != null, ShowMainPanel);
        Follow(static () => Party.StarCount, count => starCount.Value = $"{count}");
        Follow(static () => My.User.Credits, count => riduDivCount.Value = count.ToWholeString());
        Follow(() => tabs.Page, ShowPage);
        FollowMoment();
        Follow(static () => StarPartyCountdown.Describe(StarPartyMeteorShowerPanel.TimeLeft),
            left => tabTitles[Meteors].Value = $"{Party.StarPartySetting?.Tab3Name} <color=yellow>{left}</color>");
    }

    private void FollowMoment()
    {
        (DateTime, bool) known = Moment;
        Follow(static () => Moment, now =>
        {
            if (now != known) StarPartyActivityManager.Instance.DownLoadStarPartyData(_ =>
            {
                if (this.Exists() && Party.IsOpen != 1) HandleClose();
            }, isShowLoading: false);
            known = now;
        });
    }

    private void ShowMainPanel(bool hasElement)
    {
        selectElementPanel.Active = !hasElement;
        themMainPanel.Active = hasElement;
        if (!hasElement) BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(BuriedPointEnum.ShowStarPartySelectElement, 0);
    }

    private void ShowPage(int page)
    {
        accessChannelPanel.Active = false;
        riduDivCountRoot.Active = page is Tasks or Shop;
        if (page >= 0 && page < visits.Length) BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(visits[page], 0);
    }

    private void OpenPage(int page)
    {
        accessChannelPanel.Active = false;
        tabs.Open(page);
    }
}
