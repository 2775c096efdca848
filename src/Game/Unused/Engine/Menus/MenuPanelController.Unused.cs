namespace Orvane.Game.Engine.Menus;

public static partial class MenuPanelController
{
    /// <summary>The lowest panel of the type.</summary>
    public static MenuPanel? GetOpenMenuPanelOfType<T>() where T : class =>
        UIHierarchyController.GetHierarchyElements<T>().FirstOrDefault() as MenuPanel;

    /// <summary>Makes a part of another panel, which never enters the stack.</summary>
    public static void OpenChinaMenuChildPanel(string templateName, SceneObject? parentTransform, Action<SceneObject?>? objAction) =>
        Load(templateName, parentTransform, objAction, static part => part);

    /// <summary>Makes a panel for the action to fill and show.</summary>
    public static void CreateChinaMenuPanel(string templateName, SceneObject? parentTransform, Action<SceneObject?>? objAction)
    {
        if (AllowMenuPanelOpening) Load(templateName, parentTransform, objAction, AddToStack);
        else objAction?.Invoke(null);
    }

    /// <summary>Closes all other panels first.</summary>
    public static SceneObject? ReplaceWithMenuPanel(string templateName, SceneObject? parentTransform, bool allowDuplicate = false)
    {
        if (!AllowMenuPanelOpening) return null;
        foreach (MenuPanel panel in Stack()) panel.CloseMenu();
        return OpenMenuPanel(templateName, parentTransform, allowDuplicate);
    }

    /// <summary>
    /// Loads the template in the background: what follows the call runs before the panel is there. Null while panels may not open,
    /// or without such a template.
    /// </summary>
    public static void OpenChinaMenuPanel(string templateName, SceneObject? parentTransform, Action<SceneObject?>? objAction,
        bool allowDuplicate = false)
    {
        if (MayOpen(templateName, allowDuplicate)) Load(templateName, parentTransform, objAction, static item => Show(AddToStack(item)));
        else objAction?.Invoke(null);
    }

    private static void Load(string templateName, SceneObject? parent, Action<SceneObject?>? done, Func<SceneObject, SceneObject?> use)
    {
        if (Exists(templateName))
            GameRun.Current.Stage.Templates.CreateLater(templateName, parent, item => done?.Invoke(item == null ? null : use(item)));
        else GameRun.Current.MainThread.Post(() => done?.Invoke(null));
    }
}
