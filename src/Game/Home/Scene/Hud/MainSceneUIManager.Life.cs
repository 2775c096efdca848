using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Novice;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Store;
using Orvane.Game.Store.Tasks;
using Orvane.Game.Store.Visitors;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>How the display comes up after the scene has started, and keeps itself current.</summary>
public partial class MainSceneUIManager
{
    private const int FramesBetweenHullReadings = 60;
    private const double NewcomerHours = 48;

    private bool uiReady, userIsNew;
    private int _scheduleUpdateStatusDelay;

    protected override void Awake()
    {
        uiLayer.Active = false;
        Show(uiDebug, User.IsAdmin);
        ReadInventoryChoices();
        mouseDragging = false;
        RoomManager.Instance.rearmCompleteDelegate += RearmCompleteDelegate;
    }

    protected override void OnEnable()
    {
        MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessageReceived);
        FriendsChatTab.friendChatTabUpdate += UpdatePrivateMessageAvailable;
        userIsNew = (SharedManager.Instance.CurrentTime() - User.CreationDate).TotalHours > NewcomerHours;
        resourcePanel.ShowBuildPanel(true);
    }

    protected override void OnDisable()
    {
        MessageManager.newMessageDelegate -= NewMessageReceived;
        FriendsChatTab.friendChatTabUpdate -= UpdatePrivateMessageAvailable;
    }

    protected override void OnDestroy()
    {
        if (RoomManager.HasInstance) RoomManager.Instance.rearmCompleteDelegate -= RearmCompleteDelegate;
    }

    /// <summary>Gives the display its pictures and words, as soon as the scene has its own.</summary>
    public virtual void InitializeUI()
    {
        UpdateUserIcon();
        missionButtonText.Value = (UserManager.stationLogin ? "Return" : "Mission").Translate();
        missionIcon.SetImageSprite(SpriteManager.GetSpriteByKey(UserManager.stationLogin ? "ReturnToShipIcon" : "newMenuMissionButtonIcon"));
        CheckStationLogin();
        CheckRearm();
        Show(adminPanel, User.HasSpecialDebugAccess);
        uiReady = true;
    }

    /// <summary>The ship is there: the display appears once it has its pictures.</summary>
    public void CheckUIReady() => Run(UICheckRoutine());

    /// <summary>The player may act.</summary>
    public virtual void InitComplete()
    {
        if (MainSceneController.returningFromChinaLeague && !TutorialManager.tutorialing)
        {
            MainSceneController.returningFromChinaLeague = false;
            OnClickGotoLeagueSceneButton(2);
            return;
        }
        missionButton.Interactable = uiReady = true;
    }

    /// <summary>The scene calls it in each frame.</summary>
    public virtual void UpdateEx()
    {
        if (++_scheduleUpdateStatusDelay >= FramesBetweenHullReadings)
        {
            _scheduleUpdateStatusDelay = 0;
            UpdateStatus();
        }
        if (boostAdButton != null && boostAdButton.Active != ShowBoostAds) boostAdButton.Active = !boostAdButton.Active;
    }

    public void CheckUILayerShouldEnable() => Run(UILayerShouldEnableCheckRoutine());

    /// <summary>The view has changed: the display hears of the pointer if the tutorial allows it.</summary>
    public void CheckUILayerEnable()
    {
        if (TutorialManager.TutorialUIUnlocked || IsTutorialBlocking && (ShipLevel != 1 || Home is { gameReady: true })) EnableUILayer();
    }

    public void EnableUILayer()
    {
        uiLayer.Interactable = true;
        ChinaBroadcastManager.Instance.ShowMessage();
    }

    private static OvUser User => UserManager.Instance.user;
    private static bool IsTutorialBlocking => TutorialController.BlockerSceneObject is { Object.Active: true };

    private IEnumerator UICheckRoutine()
    {
        while (!uiReady) yield return null;
        uiLayer.Active = true;
        DisplayUI();
    }

    private void DisplayUI()
    {
        Home!.playerShipEntity!.rushUpgradeAction = RushShipUpgradeClicked;
        Follow(static () => (ShipLevel, User.Name, User.OvLeague, User.Trophy, AllianceManager.Instance.PlayerOvAlliance, AllianceManager.Instance.PlayerOvAlliance?.AllianceSpriteId),
            _ => UpdateInfoPanel());
        Follow(static () => (ShipLevel, PlayerShip.Rooms.Length, ResearchManager.Instance.GetAllResearches().Count), _ => UpdateShopAvailablePurchases());
        Follow(static () => AchievementManager.Instance.GetNumberOfCollectableAchievements() + BattleManager.Instance.GetUnseenStarlogBattles().Count
            + TaskManager.Instance.GetAllObjectiveTasks().Count, _ => UpdateCompletedAchievements());
        UpdateAllResourcePanels(items: true, crew: !UserManager.stationLogin, rooms: true, fullScreen: true);
        UpdateInboxMessageAvailable();
        UpdatePrivateMessageAvailable();
        UpdateAnnouncementMessageAvailable();
        if (PlayerShip.ImmunityTimeRemaining > 0) StartScheduleImmunityTimer();
        SharedManager.Instance.DoFadePanel(uiLayer, 1, 0.5f, zeroAlpha: true);
        UILoaded();
    }

    private void UILoaded()
    {
        if (GameController.CurrentScene != GameSceneName.MainScene) return;
        DropshipIndicator.ScreenInsets = FindInsets();
        if (UserManager.stationLogin) Punch(resourcePanel.supplyIcon);
        else CheckAchievementRewardsNotification();
        if (HasRidudivOffer) Punch(resourcePanel.ridudivIcon);
        CheckNewTasksAmount();
        Run(GuideRoutine());
        Run(UILayerShouldEnableCheckRoutine());
    }

    private static bool HasRidudivOffer
    {
        get
        {
            const int Splash = 1;
            PromotionManager offers = PromotionManager.Instance;
            return Configuration.ShouldShowRidudivSale()
                || offers.GetValidDailySalePromotion() is { } daily && !User.ActivatedPromotions.Contains(daily.PromotionDesignId)
                || offers.GetValidSpecialPromotion() is { } special && (special.Flags & Splash) != 0;
        }
    }

    /// <summary>How much of each side the display covers, for the arrows that point at visitors: left, top, right, bottom.</summary>
    private int[] FindInsets() =>
    [
        (int)(resourcePanel.frame.Box.Offset.X + resourcePanel.frame.Box.Size.X) + 25,
        (int)(Math.Abs(statsPanel.Box.Offset.Y) + statsPanel.Box.Size.Y) + 10,
        (int)(shopButton.Box.Offset.X + shopButton.Box.Size.X) + 25,
        (int)(inventoryButtonsFrame.Box.Offset.Y + inventoryButtonsFrame.Box.Size.Y) + 10,
    ];

    private IEnumerator UILayerShouldEnableCheckRoutine()
    {
        while (Home is not { gameReady: true } || !TutorialManager.TutorialUIUnlocked && !IsTutorialBlocking) yield return null;
        EnableUILayer();
        yield return null;
        if (MainSceneController.returningFromMission) yield return ReturnToGalaxy();
        CreateFlashPanelController();
        CreateLeagueLevelUpController();
        CheckActiveBattlePass();
        BeginVisit();
    }

    /// <summary>Back from a mission, the player finds the map as they left it.</summary>
    private IEnumerator ReturnToGalaxy()
    {
        MainSceneController.returningFromMission = false;
        if (Configuration.Instance.GalaxyMapIsEnabled && !TutorialManager.tutorialing)
        {
            Home!.focusCamera.Box.Position = default;
            ShowGalaxyScene();
            yield return Yielders.Get(0.5f);
        }
        AlertController.ToggleTransitionScreen(false);
    }

    private static void Punch(SceneObject icon) => icon.Get<PunchAnimator>()?.StartAnimation(0.5f);

    private static void Show(SceneObject? item, bool isShown)
    {
        if (item != null) item.Active = isShown;
    }
}
