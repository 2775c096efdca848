using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Service;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Home.Scene;
using Orvane.Game.Settings.Controls;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Galaxy;

/// <summary>The galaxy map, which is a second view of the home scene: its stars, ships and camera.</summary>
public sealed partial class GalaxySceneController : TempSingleton<GalaxySceneController>, SceneControllerInterface
{
    public const string Music = "5022.ogg";

    private const float PauseBetweenJumps = 0.1f;

    public Camera gameCamera = null!;

    public SceneObject nodesContainer = null!, linksContainer = null!, objectsContainer = null!;

    /// <summary>Lies behind everything.</summary>
    public Canvas skyCanvas = null!;

    /// <summary>Lies over the map and below the ship that is looked at.</summary>
    public Canvas dimCanvas = null!;

    /// <summary>The display over the map, below all menus.</summary>
    public Canvas hudCanvas = null!;

    /// <summary>The star systems on the map, by their ids.</summary>
    public readonly Dictionary<int, SystemNodeEntity> systemNodeEntitiesDictionary = [];

    public readonly Dictionary<int, SystemLinkEntity> systemLinkEntitiesDictionary = [];

    /// <summary>The markers on the map, by their ids. Some that have gone may still be listed.</summary>
    public readonly Dictionary<int, GalaxyMarkerEntity> systemMarkerEntitiesDictionary = [];

    public readonly Dictionary<int, GalaxyShipEntity> markerShipEntitiesDictionary = [];

    /// <summary>The player's own ship on the map.</summary>
    public GalaxyShipEntity? playerShipEntity { get; private set; }

    /// <summary>The map stands, so that new markers can be put on it.</summary>
    public bool galaxyMapInitialized { get; private set; }

    public GalaxySceneView view => Object.Get<GalaxySceneView>()!;

    /// <summary>The player drags and scrolls with it.</summary>
    public InputHandler inputHandler { get; private set; } = null!;

    private readonly WayOut wayOut = new();

    bool IScenePart.IsInCharge => MainSceneController.Instance is { currentMainSceneState: MainSceneController.MainSceneState.GalaxyMap };

    public SceneObject? GetMenuPanel() => view.menuPanel;
    public SceneObject? GetUICanvas() => view.uiCanvas.Object;

    public View? GetCamera(CameraType cameraType) => cameraType == CameraType.Ui ? view.uiCanvas : gameCamera;
    public void PanCameraToTarget(SceneObject obj) => throw new NotSupportedException("The galaxy map pans to no objects.");

    /// <summary>Only from a mission and from a ship that crosses the map the player comes back to it.</summary>
    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null)
    {
        if (!wayOut.Take(scene)) return;
        MainSceneController.returningFromMission = scene == nameof(GameSceneName.StoryScene)
            || scene == nameof(GameSceneName.BattleScene) && BattleManager.Plan.battleType == BattleType.PVE;
        MenuPanelController.CloseAllMenuPanels();
        StopRoutines();
        SharedManager.Instance.GoToSceneAsync(scene, message, tell: tell);
    }

    /// <summary>The player has just flown here from their ship.</summary>
    public void TransitionedFromMainScene()
    {
        view.SetUILayerState(true);
        GalaxyManager.Instance.ClearCacheResources();
        InitScene();
        SoundManager.Instance.PlayMusic(Music);
        view.Run(view.EnableButtons());
    }

    public void DisableControls()
    {
        view.SetUILayerState(false);
        inputHandler.locked = true;
    }

    /// <summary>Leaves for the questions that only a human answers well.</summary>
    public void TriggerAlarm()
    {
        DisableControls();
        QuizAlarm.SummonToQuiz(this);
    }

    /// <summary>Brings something into view: beside the card at the left that tells of it, and beside the list while that is open.</summary>
    public Tween PanTo(SceneObject item, float seconds)
    {
        const float BesideCard = 80, BesideList = -98; // from the middle of the menus
        float units = view.IsListOpen ? BesideList : BesideCard;
        Vector2 aside = new(units * view.uiCanvas.Scale / Math.Max(0.01f, gameCamera.ZoomAt(0)), 0);
        return gameCamera.Object.MoveInWorld(item.Box.WorldPosition - aside, seconds);
    }

    public void PanToShip()
    {
        if (playerShipEntity != null) PanTo(playerShipEntity.Object, 0.5f);
    }

    /// <summary>The journey has been paid for and ends now. The server's word comes later.</summary>
    public void RushTravel()
    {
        if (playerShipEntity is not { shipModel: { } ship } entity) return;
        ship.OriginalStarSystemArrivalDate = My.Now;
        entity.isWarping = true;
        entity.StopTravelTimer();
        NotificationController.Instance().CancelNotification(NotificationType.Travel, 0);
        entity.PlayWarpAnimation(warpingIn: true, () =>
        {
            if (systemNodeEntitiesDictionary.GetValueOrDefault(ship.DestinationStarSystemId) is { } node)
                entity.Box.Position = node.Box.Position;
            entity.Object.After(PauseBetweenJumps, () => entity.PlayWarpAnimation(warpingIn: false, () =>
            {
                entity.isWarping = false;
                // From now on its sign stands at the star.
                entity.Object.Alpha = 0;
            }));
        });
    }

    protected override void Awake()
    {
        skyCanvas.Camera = dimCanvas.Camera = hudCanvas.Camera = gameCamera;
        inputHandler = new(gameCamera, enableZoom: true) { panDelegate = PanDelegate, scrollDelegate = ScrollDelegate };
        Matchmaking.Host = this;
    }

    protected override void Start() => InitScene();

    protected override void Update()
    {
        if (!TutorialManager.Instance.ScreenLock && MenuPanelController.IsCameraPlayerInputAllowed && IsShown) inputHandler.HandleInput();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused && playerShipEntity?.shipModel is { } ship)
            ship.RecalculateFromStarSystemId(My.Now, out _, playerShipEntity.currentPath);
    }

    private bool IsShown => ((IScenePart)this).IsInCharge;

    private void PanDelegate()
    {
        if (IsShown) view.OnCameraPan();
    }

    private void ScrollDelegate()
    {
        if (IsShown) ShowNames();
    }

    internal void ShowNames() =>
        view.UpdateStarSystemNameBaseOnCameraZoom(gameCamera.FieldOfView, [.. systemNodeEntitiesDictionary.Values]);
}
