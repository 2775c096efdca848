namespace Orvane.Game.Settings.Account;

public sealed partial class WebLoginPanel
{
    /// <summary>For the browser: the player is signed in, or has given up.</summary>
    public static void LoginCompleted(bool closePanel = true)
    {
        if (WebLoginPanel.Shown is not { } panel) return;
        panel.Object.Find("brower_Obj")!.Interactable = true;
        if (closePanel) panel.HandleClose();
    }
}
