using System.Collections;
using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>The scene where the player looks at another ship, before a battle or out of interest.</summary>
public sealed class InspectSceneController : TempSingleton<InspectSceneController>, SceneControllerInterface, IMatchmakingHost,
    IAbout<BattlePlan>
{
    private const float DriftSeconds = 2, DriftShare = 0.1f;

    public Canvas uiCanvas = null!, skyCanvas = null!;
    public SceneObject menuPanel = null!;
    public Camera sceneCamera = null!;

    /// <summary>Larger than the screen, so that it can drift while somebody is searched.</summary>
    public Image matchmakingBackground = null!;

    public ShipViewer shipViewer = null!;

    private readonly WayOut wayOut = new();

    public MatchmakingController matchmakingController => Object.Get<MatchmakingController>()!;
    public InspectSceneUIManager uiManager => Object.Get<InspectSceneUIManager>()!;
    public InspectUI InspectUI => uiManager.inspectUI;
    public ShipViewer ShipViewer => shipViewer;

    public SceneObject? GetMenuPanel() => menuPanel;
    public SceneObject? GetUICanvas() => uiCanvas.Object;
    public View? GetCamera(CameraType cameraType) => cameraType == CameraType.Ui ? uiCanvas : sceneCamera;
    public void PanCameraToTarget(SceneObject obj) => throw new NotSupportedException("The camera of this scene stays with the ship.");

    /// <summary>Replies that are still on their way aren't heard.</summary>
    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null)
    {
        if (!wayOut.Take(scene)) return;
        matchmakingController.InvalidateDownloadHandlers();
        AlertController.CloseAllAlertPanels();
        StopRoutines();
        SharedManager.Instance.GoToSceneAsync(scene, message, tell: tell);
    }

    public void Take(BattlePlan plan) => BattleManager.Plan = plan;

    /// <summary>A mission has a background of its own.</summary>
    public void ShowSearch(bool isReplay)
    {
        matchmakingBackground.SetPicture(BattleManager.Instance.missionEvent?.BackgroundDesign?.BackgroundSprite);
        InspectUI.ShowMatchmakingUI(isReplay);
    }

    public void WhenReady(Action show) => Run(WaitForScene(show));
    public void BattleCanceled() => uiManager.BattleCanceled();
    public void ExitInspect() => uiManager.ExitInspect();

    protected override void Awake() => skyCanvas.Camera = sceneCamera;

    protected override void Start()
    {
        matchmakingController.Host = this;
        if (BattleManager.Plan.inspectedUserId != 0) InspectUI.OfferWayBack();
        Follow(() => matchmakingController.searchingForEnemyPlayer, isSearching =>
        {
            if (isSearching) Run(AnimateMatchmakingBackground());
        });
        new SceneGate(this, LoadOwnShip, () => GoToScene(nameof(GameSceneName.LoadingScene))).Pass();
    }

    private void GoToScene(string scene) => LoadNextScene(scene, "Returning to ship...".Translate());

    private void LoadOwnShip()
    {
        if (My.ShipIfAny != null) Begin();
        else ShipManager.Instance.DownloadShip(this.WhileHere<OvShip>(ShipLoaded), My.User.Id);
    }

    private void ShipLoaded(Outcome<OvShip> ended)
    {
        if (ended is { Succeeded: true, Value: OvMainShip own })
        {
            HomeScene.Board(own);
            Begin();
        }
        else AlertController.ShowError(ended.Message, () => GoToScene(nameof(GameSceneName.MainScene)));
    }

    private void Begin()
    {
        uiManager.InitializeUI();
        matchmakingController.InitializeMatchmaking(false);
    }

    private IEnumerator AnimateMatchmakingBackground()
    {
        yield return Yielders.Get(0.5f);
        while (matchmakingController.searchingForEnemyPlayer)
        {
            Vector2 room = matchmakingBackground.Box.Size * DriftShare;
            matchmakingBackground.Object.Move(new(Random.Shared.NextSingle() * room.X - room.X / 2,
                Random.Shared.NextSingle() * room.Y - room.Y / 2), DriftSeconds);
            yield return Yielders.Get(DriftSeconds + Random.Shared.NextSingle() * 3);
        }
    }

    /// <summary>The scene before is still there for a moment.</summary>
    private static IEnumerator WaitForScene(Action then)
    {
        while (GameController.CurrentScene != GameSceneName.InspectScene) yield return null;
        then();
    }
}
