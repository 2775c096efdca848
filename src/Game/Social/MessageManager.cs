namespace Orvane.Game.Social;

/// <summary>All messages that the game knows of, pushed or fetched, by their ids and in the order in which they came.</summary>
public sealed partial class MessageManager : SingletonManager<MessageManager>
{
    private static readonly PerRun<Action<OvMessage, bool>?> listeners = new();

    private readonly HashSet<ChatChannel> loadedChannels = [];

    /// <summary>Goes up whenever something came, changed or went: chats show what there is then.</summary>
    public int Version { get; private set; }

    private readonly Queue<OvMessage> inboxMessageNotificationQueue = new();

    /// <summary>System messages and results.</summary>
    public readonly Dictionary<int, OvMessage> inboxMessageDict = [];

    /// <summary>Results of tournaments and missions, which have a scene of their own.</summary>
    public readonly Dictionary<int, OvMessage> importantMessageDict = [];

    public readonly Dictionary<int, OvMessage> publicMessageDict = [], globalMessageDict = [], allianceMessageDict = [],
        privateMessageDict = [], marketMessageDict = [];

    /// <summary>Hears of each message that is new or has changed, and whether it was pushed.</summary>
    public static Action<OvMessage, bool>? newMessageDelegate { get => listeners.Value; set => listeners.Value = value; }

    /// <summary>No notes about new inbox messages, while a scene shows rewards for example.</summary>
    public bool BlockInboxAlertMessages { get; set; }

    /// <summary>Adds a listener that is not there yet.</summary>
    public void SafeRegisterNewMessageDelegate(Action<OvMessage, bool> registerDel)
    {
        if (newMessageDelegate?.GetInvocationList().Contains(registerDel) != true) newMessageDelegate += registerDel;
    }

    public void RemoveMessage(Dictionary<int, OvMessage> dict, int messageId)
    {
        if (dict.Remove(messageId)) Version++;
    }

    /// <summary>The message is gone, wherever it was.</summary>
    public void Forget(int messageId)
    {
        foreach (Dictionary<int, OvMessage> place in (Dictionary<int, OvMessage>[])
            [inboxMessageDict, importantMessageDict, privateMessageDict, allianceMessageDict])
            RemoveMessage(place, messageId);
    }

    /// <summary>True once for each channel: its messages are then to be fetched.</summary>
    public bool shouldLoadMessagesForChatChannel(ChatChannel channel) => Enum.IsDefined(channel) && loadedChannels.Add(channel);

    /// <summary>Call it when the player listens to another language.</summary>
    public void ForgetPublicChat()
    {
        publicMessageDict.Clear();
        Version++;
    }

    /// <summary>The next fleet has other things to say, which are fetched anew.</summary>
    public void ForgetFleet()
    {
        allianceMessageDict.Clear();
        loadedChannels.Remove(ChatChannel.Alliance);
        Version++;
    }

    /// <summary>What is for sale grows old while nobody looks: the next look fetches it anew.</summary>
    public void ForgetMarket()
    {
        marketMessageDict.Clear();
        loadedChannels.Remove(ChatChannel.Market);
        Version++;
    }

    /// <summary>Forgets the notes that wait to be shown.</summary>
    public void ResetInboxNotificationQueue() => inboxMessageNotificationQueue.Clear();
}
