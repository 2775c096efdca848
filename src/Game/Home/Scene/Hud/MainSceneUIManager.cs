namespace Orvane.Game.Home.Scene.Hud;

/// <summary>
/// The display over the player's ship, and everything that a finger can do to the ship. The one of the regional league's home
/// derives from it.
/// </summary>
public partial class MainSceneUIManager : TempSingleton<MainSceneUIManager>, UIManagerInterface
{
    private static readonly PerRun<Touch> touch = new(() => new());

    /// <summary>Where the scene's menu panels are opened.</summary>
    public SceneObject menuPanel = null!;

    /// <summary>Keeps the player from choosing anything while an action runs.</summary>
    public SceneObject selectionBlocker = null!;

    public ResourcePanel resourcePanel = null!;
    public SceneObject rebuildAmmoButton = null!;

    /// <summary>The chosen room, crew member, module or item.</summary>
    public SceneObject? selectedObject;

    /// <summary>The room that was chosen last.</summary>
    public static RoomMainEntity? selectedRoom { get => touch.Value.Room; set => touch.Value.Room = value; }

    /// <summary>Something else than the camera follows the pointer: the camera stands still.</summary>
    public static bool mouseDragging { get => touch.Value.IsDragging; set => touch.Value.IsDragging = value; }

    /// <summary>How many collected things are on their way to the resource bar, which is not refreshed meanwhile.</summary>
    public static int animatingResources { get => touch.Value.Flying; set => touch.Value.Flying = value; }

    bool IScenePart.IsInCharge => MainSceneController.Instance is { currentMainSceneState: MainSceneController.MainSceneState.Default };

    public void UpdateUI() => Pending.Note();

    /// <summary>Opens a menu panel and gives up what was chosen.</summary>
    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Noted<SceneObject?>(null);

    public void OpenChinaMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Note();
    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) => Pending.Note();

    public ServerLoadIcon? GetServerLoadIcon() => Pending.Noted<ServerLoadIcon?>(null);
    public void HandleEscapeButtonPress() => Pending.Note();
    public void HandleEnterButtonPress() { }
    public void HandleBackspaceButtonPress() { }
    public void HandleTabButtonPress() { }

    /// <summary>Lets the display move and hear of the pointer, or not.</summary>
    public void SetUIState(bool state) => Pending.Note();

    /// <summary>The view has changed: the display hears of the pointer if the tutorial allows it.</summary>
    public void CheckUILayerEnable() => Pending.Note();

    /// <summary>A menu or a visitor gives the scene back to the player.</summary>
    public void AllowMainSceneUpdate() => Pending.Note();

    /// <summary>Shows or hides all that isn't a menu.</summary>
    public void SetNonMenuPanelUIState(bool show) => Pending.Note();

    private sealed class Touch
    {
        public RoomMainEntity? Room;
        public bool IsDragging, HasNewItems, HasNewRooms, HasNewCharacters;
        public int Flying;
    }
}
