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
}
