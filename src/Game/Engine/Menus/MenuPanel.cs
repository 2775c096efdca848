namespace Orvane.Game.Engine.Menus;

/// <summary>The base of every menu: how it opens, gains and loses the focus, and closes. Its template says how it looks.</summary>
public abstract class MenuPanel : Component, HierarchyableInterface
{
    public enum AnimationMode { SlideUp = 0, ScaleMiddle = 1, Instant = 2 }

    /// <summary>Keeps the proportions of the parent, and slides in from below.</summary>
    public bool shouldAutoResize;

    /// <summary>The template has an animator for opening and closing, as the kit's Window does.</summary>
    public bool shouldUseEngineAnimator = true;

    /// <summary>The scene behind the panel is not greyed out.</summary>
    public bool disableUIBlocker;

    /// <summary>The player can still move the scene's camera.</summary>
    public bool allowCameraInput;

    public bool shouldHideInventory = true;
    public AnimationMode animationMode;
    public SceneObject? mainBackground, subBackground, closeButton, backButton, titlePanel;
    public Text? titleText;

    /// <summary>The panel's own object.</summary>
    protected SceneObject? thisMenu;

    private bool _isFocused;

    /// <summary>From being shown until it begins to close.</summary>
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

    public virtual void RemovedFromHierarchy()
    {
        if (isShown) HandleClose();
    }

    public virtual bool IsValid() => this.Exists();

    public virtual void UpdateMenu() => Pending.Note();

    /// <summary>The panel above this one has closed.</summary>
    public virtual void MenuReturnedCallback() { }

    public virtual void ShowMenu() => Pending.Note();

    /// <summary>The back button.</summary>
    public virtual void BackButtonPressed() => MenuPanelController.GoBack();

    public virtual void OpenAnimationFinished() { }

    /// <summary>The close button: on a panel that offers a way back it closes the whole stack.</summary>
    public virtual void HandleClose() => Pending.Note();

    public virtual void CloseMenu() => Pending.Note();

    /// <summary>Another panel was opened above this one, or it is on top again.</summary>
    public virtual void OnMenuPanelFocus(bool isFocused) { }

    /// <summary>The action runs once the panel has left the screen.</summary>
    public virtual void CloseMenu(Action? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public virtual void DestroyMenu(Action? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public virtual void DDRefreshCurrentView() { }

    public bool IsBackButtonEnabled() => backButton is { Active: true };

    public void ToggleBackButton(bool shouldShow)
    {
        if (backButton != null) backButton.Active = shouldShow;
        else OvsDebug.LogError($"{Object.Name} has no back button.");
    }

    protected override void Awake() => thisMenu = Object;

    protected override void Update() => UpdateMenu();
}
