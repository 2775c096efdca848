namespace Orvane.Game.Home.Scene;

/// <summary>The player's ship at home: its camera, its sky and all that passes by. The regional league's home derives from it.</summary>
public partial class MainSceneController : TempSingleton<MainSceneController>, SceneControllerInterface
{
    public enum MainSceneState
    {
        Default = 0,

        /// <summary>The galaxy map, which is shown in the same scene and has a controller of its own.</summary>
        GalaxyMap = 1,
    }

    private static readonly PerRun<Arrival> arrival = new(() => new());

    public SceneObject mainSceneContainer = null!, galaxyMapContainer = null!;
    public MainSceneUIManager uiManager = null!;
    public Canvas uiCanvas = null!;
    public Camera focusCamera = null!;

    /// <summary>Follows the pointer through the ship's space.</summary>
    public SceneObject mouseTracker = null!;

    /// <summary>Visitors: a trader, an advertisement for the regional league and the fleet's starbase.</summary>
    public SceneObject? dropShip, adShip, starbase;

    public MainSceneState currentMainSceneState;

    /// <summary>The scene has finished its start, and the player may act.</summary>
    public bool gameReady;

    /// <summary>None until the ship is on the screen.</summary>
    public ShipMainEntity? playerShipEntity;

    /// <summary>The player went to a mission from the galaxy map and comes back to it.</summary>
    public static bool returningFromMission { get => arrival.Value.FromMission; set => arrival.Value.FromMission = value; }

    public static bool returningFromChinaLeague { get => arrival.Value.FromLeague; set => arrival.Value.FromLeague = value; }

    /// <summary>The next time, the ship is simply there instead of coming out of a jump.</summary>
    public static bool noWarpAnimation { get => arrival.Value.WithoutWarp; set => arrival.Value.WithoutWarp = value; }

    /// <summary>A message that waits for the player to come home.</summary>
    public static OvMessage? pendingServerMessage { get => arrival.Value.Message; set => arrival.Value.Message = value; }

    /// <summary>The menu of a chosen room, crew member or module is open; a touch beside it closes it.</summary>
    public static bool selectionMenuOpened { get => arrival.Value.HasSelectionMenu; set => arrival.Value.HasSelectionMenu = value; }

    bool IScenePart.IsInCharge => currentMainSceneState == MainSceneState.Default;

    public SceneObject? GetMenuPanel() => uiManager.menuPanel;
    public SceneObject? GetUICanvas() => uiCanvas.Object;

    public void LoadNextScene(string scene, string message, SceneLoad? operation = null)
    {
        Pending.Note();
        SharedManager.Instance.GoToSceneAsync(scene, message, operation: operation);
    }

    public View? GetCamera(CameraType cameraType) => cameraType switch
    {
        CameraType.Ui => uiCanvas,
        CameraType.Scene => focusCamera,
        _ => null,
    };

    /// <summary>A second thought of the server: the player has to show that they are human.</summary>
    public void TriggerAlarm() => Pending.Note();

    /// <summary>The galaxy map has taken the scene over.</summary>
    public void TransitionedToGalaxyScene() => Pending.Note();

    /// <summary>The galaxy map has handed the scene back.</summary>
    public void TransitionedFromGalaxyScene() => Pending.Note();

    /// <summary>Finds out anew which crew members make each other better.</summary>
    public void CheckCharacterCollections() => Pending.Note();

    /// <summary>Adds a cell for a stack to the inventory bar.</summary>
    public void CreateEquipment(OvMainItem item) => Pending.Note();

    private sealed class Arrival
    {
        public bool FromMission, FromLeague, WithoutWarp, HasSelectionMenu;
        public OvMessage? Message;
    }
}
