namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>A popup that its caller puts together from pieces. It is filled each time it is shown, and empty again when it hides.</summary>
public partial class Alert : Component
{
    public SceneObject contentContainer = null!, actionsContainer = null!;

    public bool IsShown { get; private set; }
    public List<SceneObject> Elements { get; } = [];

    /// <summary>Runs when the alert hides.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Runs before that when the player sends it away.</summary>
    public Action? DismissAction { get; set; }

    /// <summary>The player can send it away; otherwise only its caller ends it.</summary>
    public bool UserDismissible { get; set; } = true;

    public virtual void ShowAlert()
    {
        IsShown = true;
        Object.Active = true;
    }

    public void DismissAlert()
    {
        if (!UserDismissible || !IsShown) return;
        Action? dismissed = DismissAction;
        DismissAction = null;
        dismissed?.Invoke();
        HideAlert();
    }

    public virtual void HideAlert()
    {
        if (!IsShown) return;
        IsShown = false;
        CloseAction?.Invoke();
        Object.Active = false;
        CloseAction = DismissAction = null;
        UserDismissible = true;
        foreach (SceneObject element in Elements) element.Destroy();
        Elements.Clear();
    }
}
