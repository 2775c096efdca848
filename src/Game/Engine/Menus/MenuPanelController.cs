namespace Orvane.Game.Engine.Menus;

/// <summary>Opens menu panels by the name of their template and closes them again.</summary>
public static class MenuPanelController
{
    private static readonly PerRun<bool> allowMenuPanelOpening = new(() => true);

    /// <summary>While false, no panel is opened, created or replaced.</summary>
    public static bool AllowMenuPanelOpening { get => allowMenuPanelOpening.Value; set => allowMenuPanelOpening.Value = value; }

    public static bool IsMenuPanelOpen => Pending.Noted(false);
    public static bool IsCameraPlayerInputAllowed => Pending.Noted(true);
    public static bool IsLastMenuPanel => Pending.Noted(true);
    public static bool ShouldHideInventory => Pending.Noted(false);

    /// <summary>The panel lies above another one.</summary>
    public static bool IsChildMenuPanel(MenuPanel menuPanel) => Pending.Noted(false);

    public static MenuPanel? GetVisibleMenuPanel() => Pending.Noted<MenuPanel?>(null);
    public static MenuPanel? GetRootMenuPanel() => Pending.Noted<MenuPanel?>(null);

    /// <summary>The lowest panel of the type; the argument only names it.</summary>
    public static MenuPanel? GetOpenMenuPanelOfType<T>(T? menuPanel = null) where T : class => Pending.Noted<MenuPanel?>(null);

    /// <summary>None while panels may not open.</summary>
    public static SceneObject? OpenMenuPanel(string templateName, SceneObject? parentTransform, bool allowDuplicate = false) =>
        Pending.Noted<SceneObject?>(null);

    /// <summary>Makes a panel for the caller to fill; <see cref="MenuPanel.ShowMenu"/> then shows it.</summary>
    public static SceneObject? CreateMenuPanel(string templateName, SceneObject? parentTransform, bool allowDuplicate = false) =>
        Pending.Noted<SceneObject?>(null);

    /// <summary>Closes all other panels first.</summary>
    public static SceneObject? ReplaceWithMenuPanel(string templateName, SceneObject? parentTransform, bool allowDuplicate = false) =>
        Pending.Noted<SceneObject?>(null);

    public static void CloseAllMenuPanels() => Pending.Note();
    public static void CloseAllMenuPanels(MenuPanel.AnimationMode animationMode) => Pending.Note();

    public static void GoBack() => Pending.Note();
    public static void ReturnToPreviousPanel() => Pending.Note();

    public static SceneObject? OpenChinaMenuPanel(string templateName, SceneObject? parentTransform, bool allowDuplicate = false) =>
        Pending.Noted<SceneObject?>(null);

    /// <summary>Loads the template in the background: what follows the call runs before the panel is there.</summary>
    public static void OpenChinaMenuPanel(string templateName, SceneObject? parentTransform, Action<SceneObject?>? objAction,
        bool allowDuplicate = false)
    {
        Pending.Note();
        objAction?.Invoke(null);
    }

    /// <summary>Makes a part of another panel, which never enters the stack.</summary>
    public static void OpenChinaMenuChildPanel(string templateName, SceneObject? parentTransform, Action<SceneObject?>? objAction,
        bool allowDuplicate = false)
    {
        Pending.Note();
        objAction?.Invoke(null);
    }

    public static SceneObject? CreateChinaMenuPanel(string templateName, SceneObject? parentTransform, bool allowDuplicate = false) =>
        Pending.Noted<SceneObject?>(null);

    public static void CreateChinaMenuPanel(string templateName, SceneObject? parentTransform, Action<SceneObject?>? objAction,
        bool allowDuplicate = false)
    {
        Pending.Note();
        objAction?.Invoke(null);
    }
}
