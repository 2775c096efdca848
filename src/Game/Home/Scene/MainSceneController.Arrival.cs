using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Sky;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Social;
using Orvane.Game.Startup;
using Orvane.Game.Tutorial;
using Orvane.Model.Shared.Helper;

namespace Orvane.Game.Home.Scene;

/// <summary>From the creation of the scene to the moment when the player may act.</summary>
public partial class MainSceneController
{
    private const float SettlingSeconds = 2, WarpDelay = 0.5f, SweepSeconds = 1, FadeSeconds = 1;

    protected override void Awake()
    {
        AlertController.StopAlarm();
        if (IsCurrentScene) Configuration.sceneTransitioning = false;
        backgroundCanvas.Camera = orbitCanvas.Camera = backgroundCamera;
        globalLight?.Active = FeatureManager.enableLighting;
    }

    protected override void Start()
    {
        ReportArrival();
        StartMainScene();
        currentScale = zoomDefault;
        UpdateZoomCameraPos();
        focusCamera.Box.Position = maxViewPortPos = default;
    }

    protected virtual void ReportArrival() => GameHooks.Current.ReportStep(BuriedPointEnum.EnterMainScene);

    private void StartMainScene()
    {
        MenuPanelController.AllowMenuPanelOpening = true;
        TaskManager.Instance.CanCreateTaskNotifications = My.ShipLevel >= Constant.MinShipLevelForSeason;
        AlertController.notificationsCanStack = false;
        MessageManager.Instance.BlockInboxAlertMessages = false;
        SoundManager.Instance.PlayMusic(Music);
        defaultRes = backgroundCanvas.Reference;
        DisableControls();
        wayBack = BattleManager.Plan.WayBack;
        BattleManager.Plan = new();
        BattleManager.Instance.ClearBattleData();
        SpeakPlayersLanguage();
        CreateBackground();
        CreateShip();
        uiManager.InitializeUI();
    }

    private static void SpeakPlayersLanguage()
    {
        string language = LocalizationManager.Instance.HasOneLanguage
            ? LocalizationManager.Instance.ConvertLanguageStringToServerLanguageKey(UserManager.Instance.GetLanguage())
            : My.User.LanguageKey;
        if (language.Length > 0) LocalizationManager.Instance.ChangeLanguage(language);
    }

    private void CreateShip() => ShipManager.Instance.CreateMainShip(My.Ship, shipLayer, uiManager.DeselectDelegate, ship =>
    {
        playerShipEntity = (ShipMainEntity)ship;
        // It arrives once the curtain has gone, through which it would be seen a little.
        ship.Object!.Alpha = 0;
        InitializeShipHPRepairNotification();
        playerShipEntity.CreateGridsNew(_ =>
        {
            zoomEffect.Object.SetPicture(SpriteManager.GetSpriteByKey("zoomInMaskLayer"));
            Run(CreateRooms(playerShipEntity));
        }, flip: false, createGridObjects: true);
    });

    private IEnumerator CreateRooms(ShipEntity ship)
    {
        yield return Yielders.EndOfFrame;
        uiManager.CreateRooms(ship, RoomsCreated, createSmoke: false);
    }

    private void RoomsCreated(ShipEntity shipEntity)
    {
        ShipMainEntity ship = (ShipMainEntity)shipEntity;
        ship.gridMap!.Initialize(ship);
        ship.InitializeShip();
        ship.InitializeCrew(CrewQuarters.Instance!.CrewInputEvent, () =>
        {
            UpdateZoomCameraPos();
            focusCamera.Box.Position = new(defaultRes.X * currentScale, ship.Object!.Box.Position.Y);
        });
        ship.Figure?.CreateOrRefreshThrusters();
        ship.HomeFigure?.UpdateAllRoomExteriorSkins(My.Ship.SkinItemDesignId != 0
            ? My.Ship.SkinItemDesign?.LogoSprite : SpriteManager.GetSpriteByKey("blankPixel"));
        ship.InitializeRoomCollectibles();
        // Behind the loading scene, that one hands over.
        if (Stage.Scenes.Active.Name != nameof(GameSceneName.LoadingScene)) DownloadSceneController.sceneComplete = true;
        Run(CheckLoadingSceneDeactivated());
    }

    private IEnumerator CheckLoadingSceneDeactivated()
    {
        do yield return null;
        while (!DownloadSceneController.sceneComplete || Configuration.sceneTransitioning);
        InitializeMainScene();
    }

    private void InitializeMainScene()
    {
        ShipMainEntity ship = playerShipEntity!;
        SceneObject picture = ship.Object!;
        SetupCameraDefaults();
        ship.Figure!.shipInterior!.Alpha = 1;
        picture.Box.WorldPosition = default;
        if (Homecoming == Homecoming.AtRest)
        {
            ship.ShowShip(showExterior: false, animateScale: true, SettlingSeconds);
            EnvelopCanvasOverShip(zoomDefault, 0.5f);
            Object.After(SettlingSeconds, ActivateGameScene);
        }
        else
        {
            SoundManager.Instance.PlaySound("warp_travel.ogg");
            Object.After(WarpDelay, StartSceneObjectAnimations);
        }
        WakeCrew();
        Follow(MarkOfBunks, _ => WelcomeNewcomers());
        Follow(MarkOfPosts, _ => CheckCharacterCollections());
        // The starbase stays with the fleet that the player has left.
        Follow(static () => My.Fleet == null, isAlone =>
        {
            if (isAlone) Show(starbase, isThere: false);
        });
        // While the player is at the map, nothing lives in the ship that nobody sees. The work in its rooms goes on.
        Follow(() => currentMainSceneState == MainSceneState.GalaxyMap ? My.Now.Second : -1, second =>
        {
            if (second < 0) return;
            foreach (RoomMainEntity room in playerShipEntity!.roomEntities.OfType<RoomMainEntity>().ToArray()) room.CatchUp();
        });
        uiManager.DisplayUI();
    }

    /// <summary>The ship comes out of its jump, and the camera catches up with it.</summary>
    private void StartSceneObjectAnimations()
    {
        const float FromRight = 400, PastLeft = -60; // percent of half the view
        SoundManager.Instance.PlaySound("warp_transition.ogg");
        HullGreeting.Give();
        playerShipEntity!.ShowShip(showExterior: true, animateScale: false, SettlingSeconds);
        playerShipEntity.Figure?.MoveObjectsToWorldTransform();
        EnvelopCanvasOverShipSpecial(scaleMod: 10, 0.5f, disableExterior: false);
        Stage.Tweens.Value(Object, FromRight, PastLeft, SweepSeconds, percent =>
        {
            if (focusTarget.Exists()) focusCamera.Box.WorldPosition =
                new(SharedManager.Instance.GetCameraConvertedPosX(focusCamera, percent, focusTarget), focusTarget.Box.WorldPosition.Y);
        }).With(Ease.InOut).Then(InitialAnimationComplete);
        SetCurrentScale(currentScale);
        UpdateZoomCameraPos();
    }

    private void InitialAnimationComplete()
    {
        if (!this.Exists() || !playerShipEntity!.Object.Exists()) return;
        SoundManager.Instance.PlaySound("warp_cooldown.ogg");
        SeeShip(zoomDefault, SettlingSeconds);
        Stage.Tweens.Value(Object, WarpSpeed, 1, SettlingSeconds, SetWarpAnimationSpeed).With(Ease.In);
        Object.After(1, () => EnvelopCanvasOverShipSpecial(zoomDefault, 1, disableExterior: true));
        Object.After(SettlingSeconds, ActivateGameScene);
    }

    private void ActivateGameScene()
    {
        if (!IsCurrentScene) return;
        SharedManager shared = SharedManager.Instance;
        if (warpBackground.Active) shared.DoFadePanel(warpBackground, 0, FadeSeconds);
        if (warpEffect.Active) shared.DoFadeImage(warpEffect, 0, FadeSeconds);
        shared.DoFadePanel(playerShipEntity!.Figure?.shipExterior, 0, FadeSeconds, zeroHide: false);
        shared.DoFadePanel(orbitCanvas.Object, 1, FadeSeconds, zeroAlpha: true);
        Object.Get<DriftingThings>()!.StartDecorations();
        if (UserManager.currentQuiz != null)
        {
            TriggerAlarm();
            AlertController.ShowAlarm();
        }
        else
        {
            Object.Get<PassingShips>()!.InitShipSpawner();
            gameReady = viewPort.Interactable = viewPort.AcceptsPointer = true;
            InitializeTutorial();
        }
        playerShipEntity.Figure?.MoveObjectsToWorldTransform();
    }

    private void InitializeTutorial()
    {
        TutorialManager.Instance.LaunchTutorial();
        CompleteInitialization();
    }

    /// <summary>The player finds who has come to visit, and what has happened meanwhile.</summary>
    protected virtual void ReceivePlayer()
    {
        if (Homecoming == Homecoming.FromLeague && !TutorialManager.tutorialing) LeagueEntrance.Instance?.OnClickGotoLeagueSceneButton(2);
        InitSpecialShips();
        CheckPendingServerMessage();
    }

    private void CompleteInitialization()
    {
        Run(InputHandler());
        CheckShipSprites();
        ReceivePlayer();
    }

    private static void InitializeShipHPRepairNotification()
    {
        // Those of the game's last run begin with it, also when the hull is whole.
        NotificationController notes = NotificationController.Instance();
        OvMainShip ship = My.Ship;
        double missing = ship.MaxHp - ship.ShipCurrentHP * 100;
        if (missing <= 0 || ship.ShipDesign is not { } hull) return;
        notes.CancelNotification(NotificationType.HealShip, 0);
        notes.SendNotification("Ship Repaired".Translate(),
            "Capt'n {0}! Your ship is ready for battle.".Translate(My.User.Name),
            My.DeviceTime.AddSeconds(missing / 100 * hull.RepairTime), NotificationType.HealShip, 0);
    }

    /// <summary>The hull's pictures may have come after the ship.</summary>
    private void CheckShipSprites()
    {
        ShipMainEntity ship = playerShipEntity!;
        if (My.Ship.ShipDesign is not { } hull) return;
        ship.Figure?.shipInterior.SetImageSprite(hull.InteriorSprite);
        ship.Figure?.shipExterior.SetImageSprite(hull.ExteriorSprite);
        SetHullTouchable(currentScale > zoomExteriorDisplayThresholdMin * 1.2f);
    }
}
