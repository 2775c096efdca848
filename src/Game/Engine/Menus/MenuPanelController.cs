namespace Orvane.Game.Engine.Menus;

/// <summary>Opens menu panels by the name of their template and closes them again.</summary>
public static partial class MenuPanelController
{
    private static readonly PerRun<bool> allowMenuPanelOpening = new(static () => true);

    /// <summary>While false, no panel is opened, created or replaced.</summary>
    public static bool AllowMenuPanelOpening { get => allowMenuPanelOpening.Value; set => allowMenuPanelOpening.Value = value; }

    public static bool IsMenuPanelOpen => UIHierarchyController.Any<MenuPanel>(static panel => panel.isShown);

    public static bool IsCameraPlayerInputAllowed => Configuration.Instance.HasFocus
        && !UIHierarchyController.Any<MenuPanel>(static panel => panel is { isShown: true, allowCameraInput: false });

    public static bool IsLastMenuPanel => Stack().Count < 2;

    public static bool ShouldHideInventory => UIHierarchyController.Any<MenuPanel>(static panel => panel.shouldHideInventory);

    /// <summary>The panel lies above another one.</summary>
    public static bool IsChildMenuPanel(MenuPanel menuPanel) => Stack() is { Count: > 1 } panels && panels[0] != menuPanel;

    public static MenuPanel? GetVisibleMenuPanel() => Stack().LastOrDefault();
    public static MenuPanel? GetRootMenuPanel() => Stack().FirstOrDefault();

    /// <summary>Null while panels may not open.</summary>
    public static SceneObject? OpenMenuPanel(string templateName, SceneObject? parentTransform, bool allowDuplicate = false) =>
        MayOpen(templateName, allowDuplicate) && Exists(templateName) ? Show(Create(templateName, parentTransform)) : null;

    /// <summary>Makes a panel for the caller to fill; <see cref="MenuPanel.ShowMenu"/> then shows it.</summary>
    public static SceneObject? CreateMenuPanel(string templateName, SceneObject? parentTransform) =>
        AllowMenuPanelOpening && Exists(templateName) ? Create(templateName, parentTransform) : null;

    /// <summary>As the lowest panel would close, all at once.</summary>
    public static void CloseAllMenuPanels()
    {
        if (GetRootMenuPanel() is { } root) CloseAllMenuPanels(root.animationMode);
    }

    public static void CloseAllMenuPanels(MenuPanel.AnimationMode animationMode)
    {
        foreach (MenuPanel panel in Stack())
        {
            panel.animationMode = animationMode;
            panel.CloseMenu();
        }
    }

    /// <summary>One panel back; a keyboard on the screen goes first.</summary>
    public static void GoBack()
    {
        IDevice device = GameRun.Current.Stage.Platform.Device;
        if (device.KeyboardShare > 0) device.HideKeyboard();
        else if (GetVisibleMenuPanel() is not { } top) ReturnToPreviousPanel();
        else if (BackKey.Press(top.Object)) return;
        // Whatever the way leads to: a panel above, or another page of the same one.
        else if (top.IsBackButtonEnabled() && top.backButton!.Get<Button>()?.Click is { } back) back();
        else ReturnToPreviousPanel();
    }

    /// <summary>As the close button does: a panel that lies above others takes them along. What lies open in it goes first.</summary>
    public static void LeaveMenu()
    {
        if (GetVisibleMenuPanel() is { } top && !BackKey.Press(top.Object)) top.HandleClose();
    }

    public static void ReturnToPreviousPanel()
    {
        if (GetVisibleMenuPanel() is not { } top)
            GameController.CurrentUIManager?.UIMenuVisible(isVisible: false, UIMenuEvent.None, null);
        else if (top.LeadsBack) top.CloseMenu();
        // Without a way back it is the close button's part: some panels can't be left at once, or have something to do before.
        else top.HandleClose();
    }

    /// <summary>False when the panel did not want to, or failed: then it does not stay in the player's way.</summary>
    internal static bool Show(MenuPanel panel)
    {
        try
        {
            panel.Object.Active = true;
            panel.ShowMenu();
        }
        catch (Exception error)
        {
            GameRun.Current.Log.Error(error);
            panel.Leave();
        }
        return panel.isShown;
    }

    private static List<MenuPanel> Stack() => UIHierarchyController.GetHierarchyElements<MenuPanel>();

    /// <summary>
    /// A second panel of a template lies above the first: the keys of copies end differently, so only what entered the stack under
    /// a name of its own counts as a duplicate.
    /// </summary>
    private static bool MayOpen(string templateName, bool allowDuplicate) =>
        AllowMenuPanelOpening && (allowDuplicate || !UIHierarchyController.HierarchyContainsKey(templateName));

    /// <summary>The player hears of a panel that doesn't exist.</summary>
    private static bool Exists(string templateName)
    {
        if (GameRun.Current.Stage.Templates.Has(templateName)) return true;
        GameRun.Current.Log.Error($"There is no template '{templateName}'.");
        AlertController.ShowError("There is no door where this should be. We have looked.".Translate());
        return false;
    }

    private static SceneObject Create(string templateName, SceneObject? parent) =>
        AddToStack(GameRun.Current.Stage.Templates.CreateHidden(templateName, parent));

    /// <summary>The panel has the focus from here on, though it neither wakes nor shows yet.</summary>
    private static SceneObject AddToStack(SceneObject item)
    {
        UIHierarchyController.AddToHierarchy(PanelOf(item));
        return item;
    }

    private static SceneObject? Show(SceneObject item) => Show(PanelOf(item)) ? item : null;

    private static MenuPanel PanelOf(SceneObject item) =>
        item.Get<MenuPanel>() ?? throw new InvalidOperationException($"The template of '{item.Name}' has no menu panel on its root.");
}
