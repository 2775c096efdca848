/*
 * Reports the channels by the keys of _channels, and disconnects the pusher if there is one.
 */
namespace Orvane.Game.Net.Transport.Realtime;

public sealed partial class PusherManager
{
    public int ChannelCount => _channels.Count;
    public IReadOnlyCollection<string> Channels => _channels.Keys;

    public void DisconnectPusher() => _pusher?.Disconnect();
}
