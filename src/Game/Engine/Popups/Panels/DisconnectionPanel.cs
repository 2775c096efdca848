namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>Tells that the game server is lost. Its one button starts the game again.</summary>
public sealed class DisconnectionPanel : Component
{
    public SceneObject panel = null!, reconnectButton = null!;
    public Text titleText = null!, messageText = null!, reconnectText = null!;

    public bool IsOpen() => panel.Active;
    public void ShowPanel() => panel.Active = true;
    public void ReconnectClicked() => Pending.Note();
}
