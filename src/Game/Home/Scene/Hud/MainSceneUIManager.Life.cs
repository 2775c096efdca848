using System.Collections;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Regional.Channel.Notices;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>How the display comes up after the scene has started.</summary>
public partial class MainSceneUIManager
{
    /// <summary>How much of each side the display covers, for the arrows that point at visitors: left, top, right, bottom.</summary>
    internal int[] ScreenInsets { get; private set; } = new int[4];

    /// <summary>Stands below the news while the yard works.</summary>
    internal Box? YardClock { get; private set; }

    internal virtual void PlaceYardClock(Box? clock) => YardClock = clock;

    /// <summary>Gives the display its pictures and words, as soon as the scene has its own.</summary>
    public virtual void InitializeUI()
    {
        Departures.Instance?.CheckStationLogin();
        Show(adminPanel, My.User.HasSpecialDebugAccess);
    }

    /// <summary>The ship is there, and the display appears.</summary>
    public void DisplayUI()
    {
        uiLayer.Active = true;
        SharedManager.Instance.DoFadePanel(uiLayer, 1, 0.5f, zeroAlpha: true);
        if (GameController.CurrentScene is not (GameSceneName.MainScene or GameSceneName.LeagueMainScene)) return;
        PointOutNews();
        Run(UILayerShouldEnableCheckRoutine());
    }

    /// <summary>
    /// The view has changed: the display hears of the pointer. What the tutorial doesn't want touched lies below its own panels.
    /// </summary>
    public void CheckUILayerEnable()
    {
        if (Home is { gameReady: true }) EnableUILayer();
    }

    public void EnableUILayer()
    {
        uiLayer.Interactable = true;
        ChinaBroadcastManager.Instance.ShowMessage();
    }

    protected override void Awake()
    {
        uiLayer.Active = false;
        Show(uiDebug, My.User.IsAdmin);
    }

    protected override void OnEnable() => resourcePanel.ShowBuildPanel(true);

    /// <summary>Moves the signs where something waits for the player.</summary>
    protected virtual void PointOutNews()
    {
        ScreenInsets = FindInsets();
        if (My.Place.Offers.Counted.Contains(ResourceEntry.Supplies)) Punch(resourcePanel.supplyIcon);
        if (My.Place.Standing.HasCareer) MessageCorner.Instance?.CheckAchievementRewardsNotification();
        if (VisitOffers.HasRidudivOffer) Punch(resourcePanel.ridudivIcon);
        NewTasksNotice.Instance?.CheckNewTasksAmount();
        VisitPrompts.Instance?.GuideIdlePlayer();
    }

    /// <summary>Greets the player once a visit, unless they follow a link.</summary>
    protected virtual void Greet() => VisitPrompts.Instance?.ShowAnnouncementsMenuPanel();

    private int[] FindInsets()
    {
        Box bar = resourcePanel.frame.Box;
        Box stats = statsPanel.Box;
        Box shop = ShopButton.Instance!.Box;
        Box tabs = InventoryBar.Instance!.inventoryButtonsFrame.Box;
        return
        [
            (int)(stats.Offset.X + stats.Size.X) + 25, (int)(Math.Abs(bar.Offset.Y) + bar.Size.Y) + 10,
            (int)(shop.Offset.X + shop.Size.X) + 25, (int)(tabs.Offset.Y + tabs.Size.Y) + 10,
        ];
    }

    private IEnumerator UILayerShouldEnableCheckRoutine()
    {
        while (Home is not { gameReady: true }) yield return null;
        EnableUILayer();
        yield return null;
        if (MainSceneController.returningFromMission) yield return ReturnToGalaxy();
        Home.wayBack?.Invoke();
        SeasonEntry.Instance?.Appear();
        VisitPrompts.Instance?.BeginVisit(Greet);
    }

    /// <summary>After a mission, the player finds the map as they left it.</summary>
    private IEnumerator ReturnToGalaxy()
    {
        bool isWayToMap = MainSceneController.IsWayToMap;
        MainSceneController.returningFromMission = false;
        if (GalaxyTransitionController.Instance != null && isWayToMap)
        {
            Home!.focusCamera.Box.Position = default;
            Departures.Instance?.ShowGalaxyScene();
            yield return Yielders.Get(0.5f);
        }
        AlertController.ToggleTransitionScreen(false);
    }
}
