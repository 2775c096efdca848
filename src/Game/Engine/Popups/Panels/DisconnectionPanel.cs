namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>Tells that the game server is lost. Its one button starts the game again.</summary>
public sealed class DisconnectionPanel : Component, IKeyListener
{
    public SceneObject panel = null!, messagePane = null!, reconnectButton = null!;
    public Text titleText = null!, messageText = null!, reconnectText = null!;

    public bool IsOpen() => panel.IsShown;

    public void ShowPanel()
    {
        messagePane.Active = messageText.Value.Length > 0;
        panel.Active = true;
        // Keys are for what appeared last, and a message may have come since the panel was here before.
        Object.Active = false;
        Object.Active = true;
    }

    public void ReconnectClicked()
    {
        SoundManager.Click();
        AlertController.HideDisconnectPanel();
        GameController.ReloadGame();
    }

    public bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.PadEnter) || !IsOpen()) return false;
        AlertController.UpdateInputDelayDate();
        ReconnectClicked();
        return true;
    }
}
