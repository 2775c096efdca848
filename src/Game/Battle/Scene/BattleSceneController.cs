using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Battle.Scene;

/// <summary>
/// Brings two ships together, starts their battle and leads the player home. The battle itself is a closed box: the scene lets
/// time pass in it, shows what has become of it, and gives it the player's commands.
/// </summary>
public sealed partial class BattleSceneController : TempSingleton<BattleSceneController>, SceneControllerInterface
{
    public Camera gameCamera = null!;
    public Canvas uiCanvas = null!;

    /// <summary>The space behind the ships, and what the player drags to look elsewhere.</summary>
    public SceneObject battleBackground = null!;

    public ViewColliderManager ground = null!;

    /// <summary>The sky behind the ships, which follows the camera's zoom.</summary>
    public BackgroundZoomController sky = null!;

    public Image space = null!;

    /// <summary>
    /// All that is in the field, from the back to the front, and what lies
    /// under the pointer there. The last takes what flies and bursts.
    /// </summary>
    public SceneObject viewPortNew = null!, mouseTrackerNew = null!, stationLayerNew = null!, shipLayerNew = null!, frontLayerNew = null!;

    /// <summary>The display of the battle, and menus over it.</summary>
    public SceneObject hudLayer = null!, menuPanel = null!;

    /// <summary>Red at the rim of the screen, while the player's hull fails.</summary>
    public Image lowHealth = null!;

    /// <summary>How many pictures a second are drawn, for those who try the game out.</summary>
    public SceneObject frameRate = null!;

    /// <summary>The player can move the view.</summary>
    public bool allowInput;

    private readonly WayOut wayOut = new();

    /// <summary>Players there help to find faults.</summary>
    internal static bool IsOnTestServer => !Configuration.Instance.IsProdEnvironment && FeatureManager.showTestServerNotification;

    /// <summary>Null before both ships stand.</summary>
    public BattleFrameController? Frames { get; private set; }

    public ShipBattleEntity? attackingShipEntity => Frames?.attackingShipEntity;
    public ShipBattleEntity? defendingShipEntity => Frames?.defendingShipEntity;

    private static OvBattle? Battle => BattleManager.Instance.currentBattle;

    public SceneObject? GetMenuPanel() => menuPanel;
    public SceneObject? GetUICanvas() => uiCanvas.Object;
    public View? GetCamera(CameraType cameraType) => cameraType == CameraType.Scene ? gameCamera : uiCanvas.Camera;

    public void PanCameraToTarget(SceneObject obj) => SetFocusTargetNew(obj, animate: true, FocusSeconds, zeroY: false);

    protected override void OnDestroy() => BattleController.Instance = null;
}
