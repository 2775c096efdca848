using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Net.Transport;

/// <summary>What the server tells a game that hasn't asked.</summary>
internal static class Notice
{
    /// <summary>Call it in the game.</summary>
    public static void Tell(string records) => SettingsManager.ServerMessageReceived(
        new() { MessageType = MessageType.System, ActivityType = ActivityType.ModelUpdate, ActivityArgument = records }, isPusher: true);
}
