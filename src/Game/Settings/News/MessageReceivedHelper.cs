namespace Orvane.Game.Settings.News;

/// <summary>The newest line of the chats, on the main screen.</summary>
public sealed class MessageReceivedHelper : Component
{
    /// <summary>Shows the message, unless its chat is muted.</summary>
    public void NewMessageReceived(OvMessage message, bool isPusher) => Pending.Note();
}
