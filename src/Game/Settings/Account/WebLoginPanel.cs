namespace Orvane.Game.Settings.Account;

/// <summary>Around a login that a browser within the game does. Desktops have no such browser.</summary>
public sealed class WebLoginPanel : MenuPanel
{
    private SceneObject brower_Obj = null!;

    /// <summary>For the browser: the player is signed in, or has given up.</summary>
    public static void LoginCompleted(bool closePanel = true)
    {
        if (WebLoginPanel.Shown is not { } panel) return;
        panel.brower_Obj.Interactable = true;
        if (closePanel) panel.HandleClose();
    }
}
