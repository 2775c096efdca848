using System.Text.Json;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>Brings the messages that the server pushes. A channel is joined for as long as a screen shows what it tells.</summary>
public sealed partial class PusherManager : SingletonManager<PusherManager>
{
    /// <summary>Hears of each pushed message, on the main thread.</summary>
    public Action<PusherMessageObject>? eventReceivedDelegate;

    /// <summary>The name of the events to hear, by channel.</summary>
    private readonly Dictionary<string, string> _channels = [];

    private RealtimeClient? _pusher;

    public event Action<PusherConnectionState>? eventPusherStateChanged;

    public bool IsPusherInitialized => _pusher != null;
    public PusherConnectionState ConnectionState => _pusher?.State ?? PusherConnectionState.Uninitialized;

    /// <summary>True when the server lets the player hear the channel.</summary>
    public bool IsSubscribed(string channelName) => _pusher?.Hears(channelName) == true;

    /// <summary>Connects and joins what every player hears: public chat, own messages, notices, fleet.</summary>
    public void SetupPusher()
    {
        if (_pusher == null)
        {
            UriBuilder address = new($"{Configuration.Instance.SSLServerURL}/realtime");
            address.Scheme = address.Scheme == Uri.UriSchemeHttps ? Uri.UriSchemeWss : Uri.UriSchemeWs;
            _pusher = new(address.Uri, new(Configuration.Instance.ServerUrl, static () => UserManager.Instance.userLogin.accessToken))
            {
                Received = frame => ThreadHelper.SendToMainThread(() => Receive(frame)),
                Joined = static channel => ThreadHelper.SendToMainThread(() =>
                {
                    // Of what was told here until now the game knows nothing, whatever it has heard elsewhere.
                    ChangeManager.Instance.Doubt();
                    MessageManager.Instance.CatchUp(channel);
                }),
                StateChanged = state => ThreadHelper.SendToMainThread(() => eventPusherStateChanged?.Invoke(state)),
            };
            foreach (string channel in _channels.Keys) _pusher.Join(channel);
            _pusher.Connect();
        }
        SubscribeToPrimaryChannels();
    }

    public void SubscribeToPrimaryChannels()
    {
        // At the helm of the starbase players are another account. Each hears its own channel alone.
        if (!_channels.ContainsKey(ChannelNames.OfUser(My.User.Id))) UnsubscribeFromChannel(PusherChannelType.User);
        SubscribeToChannel(PusherChannelType.Public);
        SubscribeToChannel(PusherChannelType.User);
        SubscribeToChannel(PusherChannelType.Inbox);
        SubscribeToChannel(PusherChannelType.Alliance);
    }

    /// <summary>The argument tells which one, where a kind stands for many channels.</summary>
    public void SubscribeToChannel(PusherChannelType channelType, string eventName = "message", string? channelArgument = null)
    {
        foreach (string channel in NamesOf(channelType, channelArgument)) SubscribeToChannel(channel, eventName);
    }

    /// <summary>However often a channel is joined, each of its events is heard once.</summary>
    public void SubscribeToChannel(string channelName, string eventName = "message")
    {
        if (_channels.TryAdd(channelName, eventName)) _pusher?.Join(channelName);
    }

    /// <summary>Leaves the channel, or all of them when many are of that kind.</summary>
    public void UnsubscribeFromChannel(PusherChannelType channelType)
    {
        string? beginning = channelType switch
        {
            PusherChannelType.Alliance => ChannelNames.Fleet,
            PusherChannelType.User => ChannelNames.User,
            PusherChannelType.Battle => ChannelNames.Battle,
            _ => null,
        };
        IEnumerable<string> left = beginning == null
            ? NamesOf(channelType, null) : _channels.Keys.Where(name => name.Contains(beginning, StringComparison.Ordinal));
        foreach (string channel in left.ToArray()) UnsubscribeFromChannel(channel);
    }

    public void UnsubscribeFromChannel(string channelName)
    {
        if (_channels.Remove(channelName)) _pusher?.Leave(channelName);
    }

    public void UnSubscribeFromAllChannels()
    {
        foreach (string channel in _channels.Keys.ToArray()) UnsubscribeFromChannel(channel);
    }

    /// <summary>Disconnects; the next set-up makes a new connection.</summary>
    public void ResetPusher()
    {
        _pusher?.Disconnect();
        _pusher = null;
    }

    protected override void onDestroySingleton()
    {
        UnSubscribeFromAllChannels();
        ResetPusher();
    }

    private static IEnumerable<string> NamesOf(PusherChannelType type, string? argument) => type switch
    {
        PusherChannelType.Public => [Configuration.Instance.PublicChatChannelName, Configuration.Instance.GlobalChatChannel],
        PusherChannelType.Alliance => My.User.IsMember() ? [ChannelNames.OfFleet(My.User.AllianceId)] : [],
        PusherChannelType.Market => [ChannelNames.Market],
        PusherChannelType.User => [ChannelNames.OfUser(My.User.Id)],
        PusherChannelType.Inbox => ["system"],
        PusherChannelType.Battle => [ChannelNames.Battle + argument],
        PusherChannelType.Catalog => [ChannelNames.Catalog],
        PusherChannelType.Task => [ChannelNames.Tasks],
        _ => [],
    };

    /// <summary>A text that can't be read is nobody's message, and one that was under way when its channel was left isn't either.</summary>
    private void Receive(RealtimeClient.Frame frame)
    {
        if (_channels.GetValueOrDefault(frame.channel) != frame.@event) return;
        PusherMessageObject? message;
        try
        {
            message = PusherMessageObject.Read(frame.data);
        }
        catch (JsonException error)
        {
            OvsDebug.LogWarning($"A message on {frame.channel} can't be read. {error.Message}");
            return;
        }
        if (message == null) return;
        message.Changes = ChangeSpan.Parse(frame.changes);
        eventReceivedDelegate?.Invoke(message);
    }
}
