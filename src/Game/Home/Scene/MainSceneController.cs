using Orvane.Game.Galaxy;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Scene;

/// <summary>The player's ship at home: its camera, its sky and all that passes by. The regional league's home derives from it.</summary>
public partial class MainSceneController : TempSingleton<MainSceneController>, SceneControllerInterface, IAbout<Homecoming>
{
    public enum MainSceneState
    {
        Default = 0,

        /// <summary>The galaxy map, which is shown in the same scene and has a controller of its own.</summary>
        GalaxyMap = 1,
    }

    private static readonly PerRun<bool> isBackOnMap = new();
    private static readonly PerRun<OvMessage?> serverMessage = new();

    private Homecoming? way;

    public SceneObject mainSceneContainer = null!;

    /// <summary>All of the galaxy map. The league has none.</summary>
    public SceneObject? galaxyMapContainer;

    public MainSceneUIManager uiManager = null!;

    /// <summary>The display, and what lies even above it.</summary>
    public Canvas uiCanvas = null!, foreCanvas = null!;

    public Camera focusCamera = null!;

    /// <summary>Holds the player's ship; the view port decides whether it hears of the pointer.</summary>
    public SceneObject viewPort = null!, shipLayer = null!;

    /// <summary>Lies behind the ship. A touch on it ends what the player has begun there.</summary>
    public SceneObject selectionMenuDeselector = null!;

    /// <summary>Follows the pointer through the ship's space.</summary>
    public SceneObject mouseTracker = null!;

    public SceneObject? globalLight;

    public MainSceneState currentMainSceneState;

    /// <summary>The scene has finished its start, and the player may act.</summary>
    public bool gameReady;

    /// <summary>The player drags the camera, or it moves by itself.</summary>
    public bool mouseDragging;

    /// <summary>The next step of a drag does not count.</summary>
    public bool ignorePanning;

    /// <summary>Null until the ship is on the screen.</summary>
    public ShipMainEntity? playerShipEntity;

    /// <summary>The player left from the galaxy map and comes back to it.</summary>
    public static bool returningFromMission { get => isBackOnMap.Value; set => isBackOnMap.Value = value; }

    /// <summary>Home leads on to the map.</summary>
    public static bool IsWayToMap => returningFromMission && Configuration.Instance.GalaxyMapIsEnabled && !TutorialManager.tutorialing;

    /// <summary>A message that waits for the player to come home.</summary>
    public static OvMessage? pendingServerMessage { get => serverMessage.Value; set => serverMessage.Value = value; }

    /// <summary>Leads into the menu from which the player left.</summary>
    internal Action? wayBack { get; private set; }

    /// <summary>How the player has come here.</summary>
    internal Homecoming Homecoming => way ?? My.Place.Arrival;

    bool IScenePart.IsInCharge => currentMainSceneState == MainSceneState.Default;

    /// <summary>The scene that this is the controller of. Late steps of the arrival end when it was left.</summary>
    protected virtual GameSceneName SceneName => GameSceneName.MainScene;

    protected virtual string Music => My.DeviceTime.Month == 12 ? "MainSceneChristmas" : "MainScene";

    private bool IsCurrentScene => Stage.Scenes.Active.Name == SceneName.ToString();

    /// <summary>Plays the scene's music again after a screen that had its own.</summary>
    public void PlaySceneMusic() =>
        SoundManager.Instance.PlayMusic(currentMainSceneState == MainSceneState.GalaxyMap ? GalaxySceneController.Music : Music);

    public void Take(Homecoming way) => this.way = way;

    public void CloseSelectionMenu() => uiManager.CloseSelectionMenu();

    public SceneObject? GetMenuPanel() => uiManager.menuPanel;
    public SceneObject? GetUICanvas() => uiCanvas.Object;

    public View? GetCamera(CameraType cameraType) => cameraType switch
    {
        CameraType.Ui => uiCanvas,
        CameraType.Scene => focusCamera,
        _ => null,
    };

    protected override void Update()
    {
        if (Stage.Pointer.WasReleased() || hadFinger && Stage.Pointer.Fingers == 0) mouseReleased = true;
        hadFinger = Stage.Pointer.Fingers == 1;
        playerShipEntity?.Figure?.UpdateWorldObjects();
        FollowScreen();
    }
}
