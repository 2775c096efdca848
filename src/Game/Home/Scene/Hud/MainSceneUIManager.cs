using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Status;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>
/// The display over the player's ship: its canvas with the panels on it, and what is chosen. Its pieces know and do the rest; who needs one
/// asks that one. The display of the regional league's home derives from it.
/// </summary>
public partial class MainSceneUIManager : HomePart, UIManagerInterface
{
    private readonly Dictionary<Type, HomePart> parts = [];

    /// <summary>The whole display, and the layer of it that comes and goes with the scene.</summary>
    public SceneObject uiContainer = null!, uiLayer = null!;

    /// <summary>Lies even above menus: what flies through the airlock, for example.</summary>
    public SceneObject foreLayer = null!;

    /// <summary>Where the scene's menu panels are opened, and the gray behind the topmost one.</summary>
    public SceneObject menuPanel = null!;

    public GreyScreen uiGreyScreen = null!;

    /// <summary>Covers the whole scene when it is faded in.</summary>
    public SceneObject fadePanel = null!;

    /// <summary>Keeps the player from choosing anything while an action runs.</summary>
    public SceneObject selectionBlocker = null!;

    /// <summary>The ship's state, and the corner with the player's messages.</summary>
    public SceneObject statsPanel = null!, topRightUIFrame = null!;

    /// <summary>Only the operator's people see these.</summary>
    public SceneObject? uiDebug, adminPanel;

    public ResourcePanel resourcePanel = null!;
    public ServerLoadIcon serverLoadIcon = null!;

    /// <summary>The chosen room, crew member, module or item.</summary>
    public SceneObject? selectedObject;

    /// <summary>The room that was chosen last.</summary>
    public RoomMainEntity? selectedRoom;

    /// <summary>Something else than the camera follows the pointer: the camera stands still.</summary>
    public bool mouseDragging;

    /// <summary>Something taken from the inventory or the ship hangs on the pointer.</summary>
    public bool mouseAttached;

    /// <summary>How many collected things are on their way to the resource bar, which is not refreshed meanwhile.</summary>
    public int animatingResources;

    /// <summary>Null outside the home scene.</summary>
    public static MainSceneUIManager? Instance => MainSceneController.Instance?.uiManager;

    /// <summary>Where the player sees how many ridudiv they have.</summary>
    internal virtual SceneObject RidudivSign => resourcePanel.ridudivIcon;

    bool IScenePart.IsInCharge => MainSceneController.Instance is { currentMainSceneState: MainSceneController.MainSceneState.Default };

    /// <summary>A piece of the display; null for those that the league's home does without.</summary>
    internal T? Part<T>() where T : HomePart
    {
        if (!parts.TryGetValue(typeof(T), out HomePart? part) && Object.GetBelow<T>() is { } found) parts[typeof(T)] = part = found;
        return (T?)part;
    }
}
