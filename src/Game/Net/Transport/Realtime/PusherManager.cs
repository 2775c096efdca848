namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>Brings the messages that the server pushes. A channel is joined for as long as a screen shows what it tells.</summary>
public sealed class PusherManager : SingletonManager<PusherManager>
{
    /// <summary>Hears of each pushed message, on the main thread.</summary>
    public Action<PusherMessageObject>? eventReceivedDelegate;

    public event Action<PusherConnectionState>? eventPusherStateChanged;

    /// <summary>Connects and joins what every player hears: public chat, own messages, notices, fleet.</summary>
    public void SetupPusher()
    {
        Pending.Note();
        eventPusherStateChanged?.Invoke(PusherConnectionState.Disconnected);
    }

    /// <summary>The argument tells which one, where a kind stands for many channels.</summary>
    public void SubscribeToChannel(PusherChannelType channelType, string eventName = "message", string? channelArgument = null) => Pending.Note();

    public void UnsubscribeFromChannel(PusherChannelType channelType) => Pending.Note();
    public void UnSubscribeFromAllChannels() => Pending.Note();

    /// <summary>Disconnects; the next set-up makes a new connection.</summary>
    public void ResetPusher() => Pending.Note();
}
