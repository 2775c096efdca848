using Orvane.Game.Net.Transport;

namespace Orvane.Game.Settings.News;

/// <summary>The news, a page each, with a dot for every page.</summary>
public sealed partial class WhatsNewMenuPanel : PagedMenuPanel, IAbout<NewsPage>
{
    public const string SeenKey = "LastSeenNewsIndex";
    private const float TurnSeconds = 0.15f;

    private readonly List<int> dicPageInfo = [];
    private Template prefWhatsNewCell = null!;
    private PageViewScript pageView = null!;
    private Text emptyText = null!;
    private int currentNewsIndex = -1;

    /// <summary>The panel opens on its first page.</summary>
    private bool resetIndex;

    /// <summary>The news that is shown. The highest one ever is remembered: what is newer was not seen yet.</summary>
    public int CurrentNewsIndex
    {
        get => currentNewsIndex;
        private set
        {
            currentNewsIndex = value;
            if (value <= lastSeenItemIndex || value > GetHighestIndex()) return;
            lastSeenItemIndex = value;
            Stage.Platform.Prefs.Set(SeenKey, value);
            PlayerPrefsHelper.Save();
        }
    }

    /// <summary>Makes the pages from the news designs that hold now.</summary>
    public static void SetInfoItemsFromNewsDesigns()
    {
        DateTime now = My.Now;
        infoItemsDictionary.Clear();
        foreach (NewsDesign news in SettingsManager.Instance.NewsDesigns)
            if (news.FromDate < now && now < news.ExpiryDate) infoItemsDictionary[news.NewsDesignId] = new()
            {
                InfoItemId = news.NewsDesignId,
                Title = news.Title,
                Description = news.Description.Replace("\\n", "\n", StringComparison.Ordinal)
                    .Replace("\\ n", "\n", StringComparison.Ordinal),
                SpriteId = news.SpriteId,
                Link = news.Link,
            };
    }

    public void Take(NewsPage start) => resetIndex = start == NewsPage.First;

    public override void SetTitleText() => titleText?.Value = "What's New".Translate();

    public override void ShowMenu()
    {
        if (infoItemsDictionary.Count == 0) SetInfoItemsFromNewsDesigns();
        animationMode = AnimationMode.Instant;
        base.ShowMenu();
        SetTitleText();
        foreach (OvInfoItem item in infoItemsDictionary.Values) AddPage(item);
        emptyText.Object.Active = dicPageInfo.Count == 0;
        UpdateCurrentViewedPage();
        CheckAndUpdateButtonStates();
        if (backButton != null) ToggleBackButton(MenuPanelController.IsChildMenuPanel(this));
        pageView.onPageViewChangedDelegate = OnPageChanged;
        if (dicPageInfo.Count > 0) pageView.ScrollToPage(CurrentItemIndex + 1, animate: false, 0);
    }

    public void ShowSpecificPage(int index, bool animate)
    {
        SoundManager.Click();
        pageView.ScrollToPage(index + 1, animate, TurnSeconds);
    }

    private void OnPageChanged(int index)
    {
        CurrentItemIndex = index;
        CurrentNewsIndex = dicPageInfo[index];
        CheckAndUpdateButtonStates();
    }

    private void AddPage(OvInfoItem item)
    {
        PageButton dot = pageButtonTemplate!.Create<PageButton>(circleButtonsPanel);
        dot.pageIndex = dicPageInfo.Count;
        dot.clickAction = ShowSpecificPage;
        circleButtons.Add(dot.Object);
        dicPageInfo.Add(item.InfoItemId);
        WhatsNewCell page = prefWhatsNewCell.Create<WhatsNewCell>(pageView.Content);
        page.infoItem = item;
    }

    /// <summary>The last page, since the newest stands there.</summary>
    private void UpdateCurrentViewedPage()
    {
        lastSeenItemIndex = Stage.Platform.Prefs.GetInt(SeenKey, -1);
        CurrentItemIndex = resetIndex ? 0 : Math.Max(0, dicPageInfo.Count - 1);
    }
}
