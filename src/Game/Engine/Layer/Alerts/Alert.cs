/*
 * Carries one popup through being filled, shown, hidden and emptied. AddElement and its generic
 * forms put pieces into the two containers and note them in Elements. ShowAlert starts a new
 * round; DismissAlert is the player's way out and ends in HideAlert, which code may also call
 * directly. HideAlert runs the callbacks and then Cleanup, after which AlertController can hand
 * the same object out again.
 */
using Orvane.Game.Engine.Layer.Scenes;

namespace Orvane.Game.Engine.Layer.Alerts;

/// <summary>A popup of the engine layer. It is filled each time it is shown, and empty again when it hides.</summary>
public class Alert : Component
{
    public SceneObject contentContainer = null!, actionsContainer = null!;
    /// <summary>
    /// Let each way out run once per showing. They are set before the callbacks run, so a
    /// CloseAction that calls HideAlert again does nothing; ShowAlert resets them.
    /// </summary>
    private bool _hasInvokedDismiss, _hasInvokedHide;

    /// <summary>Hears when the alert is shown and hidden.</summary>
    public Action<bool>? visibilityDelegate { get; set; }

    public bool IsShown { get; private set; }
    public List<SceneObject> Elements { get; } = [];

    /// <summary>Runs when the alert hides.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Runs when the player sends it away.</summary>
    public Action? DismissAction { get; set; }

    /// <summary>
    /// False stops DismissAlert only; HideAlert still works. Cleanup sets it back to true, so an
    /// alert that must stay has to say so each time it is filled.
    /// </summary>
    public bool UserDismissible { get; set; } = true;

    public virtual void ShowAlert()
    {
        IsShown = true;
        _hasInvokedDismiss = _hasInvokedHide = false;
        visibilityDelegate?.Invoke(true);
        Object.Active = true;
    }

    /// <summary>
    /// The template must carry a T, because the element is told its alert right after it is made.
    /// </summary>
    public T AddElement<T>(Template template) where T : Component, IAlertElement
    {
        T element = AddElement(template, contentContainer).Get<T>()!;
        element.Alert = this;
        return element;
    }

    public T AddActionElement<T>(Template template) where T : Component, IAlertActionElement => AddElement(template, actionsContainer).Get<T>()!;

    /// <summary>
    /// Only what is listed in Elements is destroyed by Cleanup. A piece put into a container by
    /// other means would still be there at the next showing.
    /// </summary>
    public SceneObject AddElement(Template template, SceneObject container)
    {
        SceneObject element = template.Create(container);
        Elements.Add(element);
        return element;
    }

    /// <summary>
    /// DismissAction runs before CloseAction. If it hides the alert itself, the HideAlert that
    /// follows returns at once.
    /// </summary>
    public virtual void DismissAlert()
    {
        if (!UserDismissible || _hasInvokedDismiss) return;
        _hasInvokedDismiss = true;
        DismissAction?.Invoke();
        HideAlert();
    }

    public virtual void HideAlert()
    {
        if (_hasInvokedHide) return;
        _hasInvokedHide = true;
        // Must come before the callbacks: AlertController's handler asks whether any alert is
        // still shown, and this one may no longer count.
        IsShown = false;
        CloseAction?.Invoke();
        visibilityDelegate?.Invoke(false);
        // Told only when the last alert has gone, though each opening is reported: two alerts
        // opened and closed give two calls with true and one with false.
        if (!AlertController.Instance.IsAlertShown) GameSceneController.CurrentUIController?.UIAlertVisible(false, UIEvent.Closed, this);
        Object.Active = false;
        // Comes last, since it clears the callbacks that were used above. Without it the handler
        // that AlertController adds at each showing would pile up on a reused alert.
        Cleanup();
    }

    public virtual void Cleanup()
    {
        visibilityDelegate = null;
        CloseAction = null;
        DismissAction = null;
        UserDismissible = true;
        foreach (SceneObject element in Elements) element.Destroy();
        Elements.Clear();
    }

    /// <summary>For an event of the opening animation.</summary>
    public virtual void OpenAnimationFinished() { }
}
