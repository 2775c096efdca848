/*
 * Decides which panels exist and which of them can be seen, with the order in HierarchyController
 * as the only record of what is open. Opening looks up the template named by the class's
 * attribute, creates the panel hidden, puts it on the stack and then shows it. Closing is left to
 * the panel itself, which calls back into CalculateCulling once it has left the stack. GoBack is
 * the exception in that it first brings back the panel beneath a sub menu.
 */
using System.Reflection;
using Orvane.Game.Engine.Layer.Data;
using Orvane.Game.Engine.Layer.Scenes;

namespace Orvane.Game.Engine.Layer.Menus;

/// <summary>Opens and closes the engine layer's panels, which lie one upon the other.</summary>
public static class MenuPanelController
{
    private static readonly PerRun<bool> isOpeningAllowed = new(() => true);
    private static readonly PerRun<GeneralSoundInterface?> generalSound = new();

    /// <summary>While false, nothing opens.</summary>
    public static bool AllowMenuPanelOpening { get => isOpeningAllowed.Value; set => isOpeningAllowed.Value = value; }

    public static GeneralSoundInterface? sound { get => generalSound.Value; set => generalSound.Value = value; }

    /// <summary>
    /// Panels made by CreateMenuPanel do not count here until they are shown, though they do count
    /// in IsLastMenuPanel.
    /// </summary>
    public static bool IsMenuPanelOpen => Panels.Exists(panel => panel.IsShown);
    /// <summary>
    /// True for an empty stack as well as for a single panel.
    /// </summary>
    public static bool IsLastMenuPanel => Panels.Count < 2;

    private static List<MenuPanel> Panels => HierarchyController.GetHierarchyElements<MenuPanel>();

    public static bool IsChildMenuPanel(MenuPanel menuPanel) => !IsLastMenuPanel && menuPanel != GetRootMenuPanel();
    public static MenuPanel? GetVisibleMenuPanel() => Panels.LastOrDefault();
    public static MenuPanel? GetRootMenuPanel() => Panels.FirstOrDefault();
    public static MenuPanel? GetOpenMenuPanelOfType<T>() where T : MenuPanel => Panels.OfType<T>().FirstOrDefault();

    /// <summary>None when nothing may open, the panel is open already, or nobody knows its template.</summary>
    public static SceneObject? OpenMenuPanel<T>(MenuPanelContainer container, bool allowDuplicate = false) where T : MenuPanel
    {
        if (!AllowMenuPanelOpening) return null;
        // A class may carry several attributes; the last one returned is used.
        if (typeof(T).GetCustomAttributes<MenuPanelAttribute>().LastOrDefault() is not { } mark)
        {
            GameRun.Current.Log.Error($"Tried to present MenuPanel:{typeof(T).Name} without a MenuPanelAttribute defined.");
            return null;
        }
        // The stack is keyed by template, so two classes that name the same template count as
        // duplicates of each other.
        if (!allowDuplicate && HierarchyController.HierarchyContainsKey(mark.RelativeTemplatePath)) return null;
        if (CreateNewMenuPanel(mark.RelativeTemplatePath, container) is not { } panel) return null;
        // The panel was created hidden and has to be active before ShowMenu starts its animation.
        panel.Object.Active = true;
        panel.ShowMenu();
        return panel.Object;
    }

    /// <summary>The same, after all others have closed.</summary>
    public static SceneObject? ReplaceWithMenuPanel<T>(MenuPanelContainer container, bool allowDuplicate = false) where T : MenuPanel
    {
        // Tested before anything closes; otherwise a forbidden replacement would still clear the
        // screen.
        if (!AllowMenuPanelOpening) return null;
        // Closed panels leave the stack at once, even while they still animate, so the same
        // template can be opened again without counting as a duplicate.
        CloseAllMenuPanels();
        return OpenMenuPanel<T>(container, allowDuplicate);
    }

    /// <summary>Makes a panel without showing it.</summary>
    public static SceneObject? CreateMenuPanel(string templateName, MenuPanelContainer container) =>
        AllowMenuPanelOpening ? CreateNewMenuPanel(templateName, container)?.Object : null;

    public static void CloseMenuPanel<T>() where T : MenuPanel
    {
        foreach (T panel in Panels.OfType<T>()) panel.CloseMenu();
    }

    public static void CloseAllMenuPanels()
    {
        // The lowest panel's mode is used for all of them; if it is Instant, none of the others
        // animates.
        if (GetRootMenuPanel() is { } root) CloseAllMenuPanels(root.animationMode);
    }

    public static void CloseAllMenuPanels(MenuPanel.AnimationMode animationMode)
    {
        foreach (MenuPanel panel in Panels)
        {
            // Overwrites the panel's own mode, which Close reads to choose between animating and
            // destroying at once.
            panel.animationMode = animationMode;
            panel.CloseMenu();
        }
    }

    /// <summary>From a panel that lies over another one back to that; otherwise the topmost just closes.</summary>
    public static void GoBack()
    {
        // Splits the stack into the topmost panel and the rest. It fails to match only when the
        // stack is empty, and then the UI controller is just told that no menu is visible.
        if (Panels is not [.. var below, var top])
        {
            GameSceneController.CurrentUIController?.UIMenuVisible(false, UIEvent.Closed, null);
            return;
        }
        // With A below and sub menu B on top, A is shown again and B closes alone. If B were no
        // sub menu, or had nothing beneath it, the flag would be false and B would close in the
        // ordinary way.
        top.IsPanelClosedByGoBackFlag = top.SubMenuPanel && below.Count > 0;
        if (top.IsPanelClosedByGoBackFlag) ShowAgain(below[^1]);
        top.CloseMenu();
        sound?.PlayMenuDismissSound();
    }

    /// <summary>Hides what lies beneath a panel that covers it.</summary>
    public static void CalculateCulling(MenuPanel menuPanel)
    {
        // The last panel has just closed, so there is nothing left to hide or show.
        if (!menuPanel.IsShown && GetVisibleMenuPanel() == null) return;
        bool isCovered = false;
        // Goes from the top down and looks at each panel's own flag only after setting its alpha,
        // so a covering panel stays visible itself. With A, B and C from the bottom up and only B
        // covering, C and B get 1 and A gets 0.
        foreach (MenuPanel panel in Enumerable.Reverse(Panels))
        {
            panel.Object.Alpha = isCovered ? 0 : 1;
            isCovered |= panel.shouldTriggerCull;
        }
    }

    private static void ShowAgain(MenuPanel panel)
    {
        panel.Object.Alpha = 1;
        bool resizes = panel.shouldAutoResize;
        bool animates = panel.shouldUseEngineAnimator;
        // ShowMenu is wanted here for its state and its report to the UI controller, not for
        // resizing or a second opening animation. Both settings are put back afterwards, since
        // closing still needs the animator.
        panel.shouldAutoResize = panel.shouldUseEngineAnimator = false;
        panel.ShowMenu();
        panel.shouldAutoResize = resizes;
        panel.shouldUseEngineAnimator = animates;
    }

    private static MenuPanel? CreateNewMenuPanel(string templateName, MenuPanelContainer container)
    {
        Templates templates = container.Stage.Templates;
        // A missing template gives null without a log entry, and the callers pass that null on.
        if (!templates.Has(TeConfig.MenuPanelTemplateLocation + templateName)) return null;
        // The template must carry a MenuPanel on its top object, as the lines below use it
        // unchecked.
        MenuPanel panel = templates.CreateHidden(TeConfig.MenuPanelTemplateLocation + templateName, container.Object).Get<MenuPanel>()!;
        if (panel.shouldRespectSafeArea && container.safeAreaContainer is { } frame)
        {
            panel.ParentContainer = frame.Create(container.Object);
            // The panel keeps a reference to its container, so that DestroyMenu can remove both.
            panel.Object.MoveTo(panel.ParentContainer);
        }
        // Must come before the panel joins the stack; afterwards the visible panel would be the
        // new one, and it would hide itself.
        if (panel.SubMenuPanel && GetVisibleMenuPanel() is { } covered) covered.Object.Alpha = 0;
        HierarchyController.AddToHierarchy(templateName, panel);
        return panel;
    }
}
