namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>Covers the screen while the game waits for an answer.</summary>
public sealed partial class WaitPanel : Component
{
    public Text messageText = null!;
    public SceneObject loadIcon = null!;

    public void ShowWaitPanel(string message, bool showLoadIcon = true)
    {
        messageText.Value = message;
        Object.Active = true;
        loadIcon.Active = showLoadIcon;
    }

    public void HideWaitPanel() => Object.Active = false;
}
