namespace Orvane.Game.Settings.News;

/// <summary>The newest line of the chats, on the main screen.</summary>
public sealed class MessageReceivedHelper : Component;
