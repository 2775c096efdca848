/*
 * Takes a panel from opening to destruction. ShowMenu fits it to its parent, tells the scene's UI
 * controller and sets the animator flag of its mode. The ways to close meet in
 * CloseMenuWithGoBack, which leaves the stack, updates culling and the UI controller, and destroys
 * the object at once or after the closing animation. MenuPanelController creates the panels and
 * sets the flag for going back before it closes one.
 */
using System.Collections;
using Orvane.Game.Engine.Layer.Scenes;

namespace Orvane.Game.Engine.Layer.Menus;

/// <summary>The engine layer's own menu, for screens that are no part of the game's. The game's panels have a base of their own.</summary>
public abstract class MenuPanel : Component, HierarchyableInterface
{
    /// <summary>
    /// Custom opens with the same flag as SlideUp, but closing then leaves the scale and instant
    /// flags untouched.
    /// </summary>
    public enum AnimationMode { SlideUp = 0, ScaleMiddle = 1, Instant = 2, Custom = 3 }

    /// <summary>
    /// The time between clearing the animator's flags and destroying the panel; a longer closing
    /// animation would be cut off.
    /// </summary>
    private const float ClosingSeconds = 0.5f;
    private const string SlideFlag = "PanelOpen", ScaleFlag = "PanelOpen-ScaleMiddle", InstantFlag = "PanelOpenInstant";
    private static readonly PerRun<GeneralSoundInterface?> generalSound = new();

    /// <summary>The panel is made inside a container of its own that keeps within the safe area.</summary>
    public bool shouldRespectSafeArea = true;

    /// <summary>Keeps the proportions of its parent.</summary>
    public bool shouldAutoResize;

    /// <summary>
    /// When false, no flag is set on opening and closing destroys the panel at once.
    /// </summary>
    public bool shouldUseEngineAnimator;

    /// <summary>Panels beneath this one are not seen.</summary>
    public bool shouldTriggerCull;

    /// <summary>Opens over another panel and hides it.</summary>
    public bool SubMenuPanel;

    public AnimationMode animationMode;

    /// <summary>
    /// The ratio last applied; Update compares with it to notice that the parent has changed shape.
    /// </summary>
    private float lastParentAspectRatio;
    private bool hasFocus;

    public static GeneralSoundInterface? sound { get => generalSound.Value; set => generalSound.Value = value; }

    /// <summary>What keeps the panel within the safe area; it goes with the panel.</summary>
    internal SceneObject? ParentContainer { get; set; }

    /// <summary>
    /// Set by MenuPanelController.GoBack before it calls CloseMenu, which hands it on. It keeps a
    /// sub menu from closing the panels beneath it.
    /// </summary>
    public bool IsPanelClosedByGoBackFlag { get; set; }
    public bool IsShown { get; private set; }

    /// <summary>Runs after each close.</summary>
    public Action? CloseAction { get; set; }

    public virtual bool isFocused
    {
        get => hasFocus;
        set
        {
            hasFocus = value;
            OnMenuPanelFocus(value);
        }
    }

    private static UIControllerInterface? UI => GameSceneController.CurrentUIController;
    /// <summary>
    /// Gives 0 without a parent or with one of no height, which avoids a division by zero; 1600 by
    /// 800 gives 2.
    /// </summary>
    private float ParentAspectRatio => Object.Parent?.Box.Size is { Y: > 0 } around ? around.X / around.Y : 0;

    public virtual bool IsValid() => this.Exists();

    /// <summary>
    /// Closing clears IsShown first, so a call that comes during it does not start a second close.
    /// </summary>
    public virtual void RemovedFromHierarchy()
    {
        if (IsShown) HandleClose();
    }

    public virtual void OnMenuPanelFocus(bool isFocused) { }

    public virtual void ShowMenu()
    {
        ResizePanel();
        IsShown = true;
        UI?.UIMenuVisible(true, UIEvent.Opened, this);
        if (shouldUseEngineAnimator && Object.Get<Animator>() is { } animator)
            animator[animationMode switch { AnimationMode.ScaleMiddle => ScaleFlag, AnimationMode.Instant => InstantFlag, _ => SlideFlag }] = true;
    }

    /// <summary>For an event of the opening animation.</summary>
    public virtual void OpenAnimationFinished()
    {
        if (shouldTriggerCull) MenuPanelController.CalculateCulling(this);
    }

    public virtual void HandleClose()
    {
        CloseMenu();
        sound?.PlayMenuDismissSound();
    }

    public virtual void CloseMenu() => CloseMenuWithGoBack(IsPanelClosedByGoBackFlag);

    /// <summary>
    /// An error while closing is logged and not passed on, so CloseAction still runs. It also runs
    /// when the object is already gone, and with a closing animation it runs before the panel is
    /// destroyed.
    /// </summary>
    public virtual void CloseMenuWithGoBack(bool byGoBack)
    {
        IsShown = false;
        try
        {
            if (this.Exists()) Close(byGoBack);
        }
        catch (Exception error)
        {
            Stage.Run.Log.Error(error);
        }
        CloseAction?.Invoke();
    }

    /// <summary>
    /// Does not touch the stack; Close has taken the panel out before it comes here. The container
    /// is destroyed separately because the panel is its child, not its parent.
    /// </summary>
    public virtual void DestroyMenu(Action? endAction)
    {
        IsShown = false;
        Object.Destroy();
        if (ParentContainer.Exists()) ParentContainer.Destroy();
        ParentContainer = null;
        endAction?.Invoke();
    }

    protected override void Awake()
    {
        if (shouldUseEngineAnimator && Object.Get<Animator>() == null) Stage.Run.Log.Error($"'{Object}' has no animator to open it.");
        if (shouldAutoResize && Object.Get<AspectFit>() == null) Stage.Run.Log.Error($"'{Object}' has no aspect fit to resize it.");
    }

    protected override void Update()
    {
        if (ParentAspectRatio != lastParentAspectRatio) ResizePanel();
    }

    private void ResizePanel()
    {
        if (!shouldAutoResize) return;
        lastParentAspectRatio = ParentAspectRatio;
        if (Object.Get<AspectFit>() is { } fit)
        {
            fit.Mode = AspectMode.WidthDecides;
            fit.Ratio = lastParentAspectRatio;
        }
    }

    private void Close(bool byGoBack)
    {
        // Asked while this panel is still in the stack, so a count of one means that it is the
        // last.
        if (MenuPanelController.IsLastMenuPanel) UI?.UIMenuVisible(false, UIEvent.Closed, this);
        HierarchyController.RemoveFromHierarchy(this);
        MenuPanelController.CalculateCulling(this);
        // The panel has left the stack by now, so this is the one beneath it, or null when nothing
        // remains.
        MenuPanel? visible = MenuPanelController.GetVisibleMenuPanel();
        UI?.UIMenuVisible(visible != null, visible != null ? UIEvent.Opened : UIEvent.Closed, visible ?? this);
        // A sub menu that closes by other means than going back takes the rest of the stack with
        // it. This panel is no longer among them, so it is not closed again from here.
        if (SubMenuPanel && !byGoBack) MenuPanelController.CloseAllMenuPanels(AnimationMode.Instant);
        // Without an animation that could be seen there is nothing to wait for.
        if (!shouldUseEngineAnimator || animationMode == AnimationMode.Instant || !Object.IsShown || Object.Get<Animator>() is not { } animator)
        {
            DestroyMenu(null);
            return;
        }
        animator[SlideFlag] = false;
        if (animationMode != AnimationMode.Custom) animator[InstantFlag] = animator[ScaleFlag] = false;
        Run(DestroyLater());
    }

    private IEnumerator DestroyLater()
    {
        yield return Yielders.Get(ClosingSeconds);
        DestroyMenu(null);
    }
}
