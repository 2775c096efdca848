namespace Orvane.Game.Net.Transport;

public sealed partial class SettingsManager
{
    public static void ServerMessageReceived(OvMessage psMessage, bool isPusher) => Pending.Note();
}
