using System.Collections;

namespace Orvane.Game.Engine.Menus;

/// <summary>The base of every menu: how it opens, gains and loses the focus, and closes. Its template says how it looks.</summary>
public abstract class MenuPanel : Component, HierarchyableInterface
{
    public enum AnimationMode { SlideUp = 0, ScaleMiddle = 1, Instant = 2 }

    /// <summary>Keeps the proportions of the parent, and slides in from below.</summary>
    public bool shouldAutoResize;

    /// <summary>The template has an animator for opening and closing, as the kit's Window does.</summary>
    public bool shouldUseEngineAnimator = true;

    /// <summary>The scene behind the panel is not grayed out.</summary>
    public bool disableUIBlocker;

    /// <summary>The player can still move the scene's camera.</summary>
    public bool allowCameraInput;

    public bool shouldHideInventory = true;
    public AnimationMode animationMode;
    public SceneObject? mainBackground, closeButton, backButton, titlePanel;
    public Text? titleText;

    /// <summary>The light that falls from the title into the window.</summary>
    public Image? frameGradient;

    private const float ClosingSeconds = 0.5f;

    /// <summary>The flags that open the panel, by animation mode.</summary>
    private static readonly string[] openFlags = ["PanelOpen", "PanelOpen-ScaleMiddle", "PanelOpenInstant"];

    private bool _isFocused, isClosing;
    private Action? afterClosing;
    private float lastParentAspectRatio;

    /// <summary>True from being shown until the panel begins to close.</summary>
    public bool isShown { get; protected set; }

    public virtual bool isFocused
    {
        get => _isFocused;
        set
        {
            _isFocused = value;
            OnMenuPanelFocus(value);
        }
    }

    /// <summary>Going back is another thing than closing the panel.</summary>
    protected internal virtual bool LeadsBack => IsBackButtonEnabled();

    protected virtual string OpeningSound => "menuOpen.ogg";

    /// <summary>The player has changed something here that the server is still to hear of.</summary>
    protected internal virtual bool HoldsChanges => false;

    private static UIManagerInterface? UIManager => GameController.CurrentUIManager;

    private Animator? PanelAnimator => shouldUseEngineAnimator ? Object.Get<Animator>() : null;

    public virtual void RemovedFromHierarchy()
    {
        if (isShown) HandleClose();
    }

    public virtual bool IsValid() => this.Exists();

    public virtual void UpdateMenu()
    {
        if (shouldAutoResize && GameController.CurrentSceneController?.GetUICanvas() is { } canvas
            && AspectOf(canvas) != lastParentAspectRatio)
            ResizePanel();
        DDRefreshCurrentView();
    }

    /// <summary>The panel above this one has closed.</summary>
    public virtual void MenuReturnedCallback() { }

    public virtual void ShowMenu()
    {
        Object.Active = true;
        GameHooks.Current.MenuOpens();
        Stage.Selection.Select(null);
        ResizePanel();
        isShown = true;
        SoundManager.Instance.PlaySound(OpeningSound);
        UIManager?.UIMenuVisible(isVisible: true, UIMenuEvent.Opened, this);
        if (PanelAnimator is not { } animator || openFlags.ElementAtOrDefault((int)animationMode) is not { } flag) return;
        animator[flag] = true;
        Run(FinishOpening(animator));
    }

    /// <summary>The back button. What lies open in the panel goes first.</summary>
    public virtual void BackButtonPressed()
    {
        if (!BackKey.Press(Object)) MenuPanelController.ReturnToPreviousPanel();
    }

    public virtual void OpenAnimationFinished() { }

    /// <summary>The close button: on a panel that offers a way back it closes the whole stack.</summary>
    public virtual void HandleClose()
    {
        if (isClosing) return;
        if (IsBackButtonEnabled() && MenuPanelController.IsChildMenuPanel(this)) MenuPanelController.CloseAllMenuPanels();
        else CloseMenu();
    }

    public virtual void CloseMenu()
    {
        GameHooks.Current.MenuCloses();
        CloseMenu(null);
    }

    /// <summary>Another panel was opened above this one, or this one is on top again.</summary>
    public virtual void OnMenuPanelFocus(bool isFocused) { }

    /// <summary>The action runs once the panel has left the screen.</summary>
    public virtual void CloseMenu(Action? endAction)
    {
        isShown = false;
        if (!this.Exists())
        {
            endAction?.Invoke();
            return;
        }
        afterClosing += endAction;
        if (isClosing) return;
        isClosing = true;
        SoundManager.Click();
        // Whoever is told may fail, but the panel does not stay in the player's way.
        ActionExtensions.TryInvoke(LeaveHierarchy);
        if (PanelAnimator is not { } animator || animationMode == AnimationMode.Instant || !Object.IsShown)
        {
            DestroyMenu(afterClosing);
            return;
        }
        foreach (string flag in openFlags) animator[flag] = false;
        RefuseInput();
        SharedManager.Instance.DelayAction(() => DestroyMenu(afterClosing), ClosingSeconds);
    }

    public virtual void DestroyMenu(Action? endAction)
    {
        isShown = false;
        // It may have gone with its scene while it was closing.
        if (!this.Exists()) return;
        if (UIManager is { } manager)
        {
            manager.DestroyMenu(Object, endAction);
            return;
        }
        Object.Destroy();
        endAction?.Invoke();
    }

    public virtual void DDRefreshCurrentView() { }

    public bool IsBackButtonEnabled() => backButton is { Active: true };

    public void ToggleBackButton(bool shouldShow)
    {
        if (backButton != null) backButton.Active = shouldShow;
        else GameRun.Current.Log.Error($"'{Object}' has no back button.");
    }

    /// <summary>Chooses what is shown for a picture or a test.</summary>
    protected internal virtual void TakeSample() { }

    /// <summary>Titles the panel with a thing, in the light of its rarity.</summary>
    protected void ShowName(string name, Rarity rarity)
    {
        titleText?.Value = name;
        titleText?.Color = rarity.RarityColor();
        frameGradient?.Color = rarity.GradientColor();
    }

    /// <summary>Goes at once, without the animation and the sound.</summary>
    protected internal void Leave()
    {
        isShown = false;
        LeaveHierarchy();
        Object.Destroy();
    }

    protected override void Awake()
    {
        if (shouldUseEngineAnimator && Object.Get<Animator>() == null) Report(nameof(Animator), nameof(shouldUseEngineAnimator));
        if (shouldAutoResize && Object.Get<AspectFit>() == null) Report(nameof(AspectFit), nameof(shouldAutoResize));
    }

    protected override void Update() => UpdateMenu();

    /// <summary>The scene hears of the last panel's close twice.</summary>
    protected void LeaveHierarchy()
    {
        if (MenuPanelController.IsLastMenuPanel) UIManager?.UIMenuVisible(isVisible: false, UIMenuEvent.Closed, this);
        UIHierarchyController.RemoveFromHierarchy(this);
        MenuPanel? top = MenuPanelController.GetVisibleMenuPanel();
        UIManager?.UIMenuVisible(top != null, UIMenuEvent.Closed, top ?? this);
    }

    private IEnumerator FinishOpening(Animator animator)
    {
        while (animator.IsPlaying) yield return null;
        if (isShown) OpenAnimationFinished();
    }

    /// <summary>What the player still presses on the leaving panel is for nobody.</summary>
    private void RefuseInput()
    {
        SceneObject shield = Stage.Create("shield", Object);
        shield.Add<LayoutElement>().IgnoresLayout = true;
        shield.Box.AnchorMin = Vector2.Zero;
        shield.Box.AnchorMax = Vector2.One;
        shield.Add<HitArea>();
        // Until the panel has gone: one that has faded is no longer touched.
        shield.FadesAlone = true;
        shield.Add<EventTrigger>();
    }

    private void ResizePanel()
    {
        if (!shouldAutoResize || Object.Parent is not { } parent) return;
        lastParentAspectRatio = AspectOf(parent);
        if (Object.Get<AspectFit>() is { } fit)
        {
            fit.Mode = AspectMode.WidthDecides;
            fit.Ratio = lastParentAspectRatio;
        }
    }

    private static float AspectOf(SceneObject item) => item.Box.Size is { Y: > 0 } size ? size.X / size.Y : 1;

    private void Report(string missing, string option) =>
        GameRun.Current.Log.Error($"MenuPanel: No {missing} on '{Object}'. Disable {option} or add the component.");
}
