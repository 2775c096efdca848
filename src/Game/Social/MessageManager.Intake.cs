using System.Collections;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Social;

/// <summary>Every message comes in here: the pushed ones, those that a reply carries, and whole pages of them.</summary>
public sealed partial class MessageManager
{
    /// <summary>Takes up whatever happens on a channel that the game has joined.</summary>
    public void HandlePusherMessage(PusherMessageObject? pusherMessage)
    {
        AddNewMessage(pusherMessage?.pusherMessage, isPusher: true);
        if (pusherMessage?.Changes is { } told) ChangeManager.Instance.Hear(told);
    }

    /// <summary>Keeps a message where it belongs, does what a pushed one asks for, and tells the listeners what is new to them.</summary>
    public void AddNewMessage(OvMessage? ovMessage, bool isPusher)
    {
        if (ovMessage == null) return;
        // What a fleet has said may come when the player has left it.
        if (ovMessage is { MessageType: MessageType.Alliance, AllianceId: not 0 and var fleet } && fleet != My.User.AllianceId) return;
        bool isNews = ovMessage.MessageId < 1 || StoreMessage(ovMessage, isPusher);
        if ((isPusher || ovMessage.IsUnread) && isNews && (ovMessage.ActivityType == ActivityType.Reward
            || ovMessage.ActivityType == ActivityType.None && !string.IsNullOrWhiteSpace(ovMessage.Argument)))
            inboxMessageNotificationQueue.Enqueue(ovMessage);
        // Talk that is open on the screen follows what is stored, not this.
        if (isNews) newMessageDelegate?.Invoke(ovMessage, isPusher);
    }

    protected override void Awake()
    {
        PusherManager.Instance.eventReceivedDelegate += HandlePusherMessage;
        Run(InboxNotificationQueueRoutine());
    }

    /// <summary>
    /// One note after the other: what still waits isn't read. What comes while a scene shows rewards waits until the player is home.
    /// </summary>
    private IEnumerator InboxNotificationQueueRoutine()
    {
        while (true)
        {
            yield return Yielders.Get(1);
            if (BlockInboxAlertMessages || AlertController.ShowsNotes || AlertController.CoversScreen
                || GameController.CurrentScene == GameSceneName.LoadingScene
                || !inboxMessageNotificationQueue.TryDequeue(out OvMessage? next) || IsGone(next)) continue;
            AlertController.ShowNotification(next);
            if (next.IsUnread) MarkAsRead(next);
        }
    }

    /// <summary>True when the listeners are to hear of it.</summary>
    private bool StoreMessage(OvMessage message, bool isPusher)
    {
        if (PlaceOf(message.MessageType, message.ActivityType) is not { } place) return true;
        Version++;
        bool isNew = place.TryAdd(message.MessageId, message);
        switch (message.MessageType)
        {
            case MessageType.Public or MessageType.Global:
                return isNew;
            case MessageType.Tournament or MessageType.Mission when isNew:
                inboxMessageDict[message.MessageId] = message;
                return true;
        }
        // Its readers hold the record.
        if (!isNew) place[message.MessageId].CopyFrom(message);
        if (message.MessageType is MessageType.Tournament or MessageType.Mission) return true;
        if (isNew && isPusher && message.MessageType == MessageType.Private) TakeFriend(message);
        // A gift to the fleet comes again whenever somebody takes a share, and the notice of a new rank counts also when its line was read
        // before. The line alone is no news the second time: the fleet's page, which reads all lines when it hears of one, would never end.
        return isNew || message.MessageType == MessageType.Market
            || message is { MessageType: MessageType.Alliance, ActivityType: ActivityType.Gift }
            || isPusher && message is { MessageType: MessageType.Alliance, ActivityType: ActivityType.MembershipChanged };
    }

    /// <summary>Null for messages that are only passed on.</summary>
    private Dictionary<int, OvMessage>? PlaceOf(MessageType type, ActivityType activity) => type switch
    {
        MessageType.Public => publicMessageDict,
        MessageType.Global => globalMessageDict,
        MessageType.Private => privateMessageDict,
        MessageType.System when activity is not (ActivityType.DeviceLogin or ActivityType.ModelUpdate) => inboxMessageDict,
        MessageType.Alliance => allianceMessageDict,
        MessageType.Market => marketMessageDict,
        MessageType.Tournament or MessageType.Mission => importantMessageDict,
        _ => null,
    };

    /// <summary>What the sender did to their friendship with the player, and that there is something to read.</summary>
    private static void TakeFriend(OvMessage message)
    {
        OvFriend? sender = FriendManager.Instance.userFriends.Find(friend => friend.FriendUserId == message.UserId);
        switch (message.ActivityType)
        {
            case ActivityType.Invited when message.ActivityArgument.Length > 0:
                FriendManager.Instance.ParseXMLFriend(message.ActivityArgument);
                break;
            // Nobody can accept any more what was taken back.
            case ActivityType.Unfriended or ActivityType.FriendRequestDecline or ActivityType.FriendRequestCancel when sender != null:
                FriendManager.Instance.userFriends.Remove(sender);
                break;
            case ActivityType.FriendRequestAccept when sender != null:
                sender.FriendType = FriendType.Friend;
                break;
        }
        if (message.ToUserId != My.User.Id) return;
        foreach (OvFriend friend in FriendManager.Instance.userFriends.Where(friend => friend.FriendUserId == message.UserId))
        {
            friend.UnreadMessages++;
            friend.DateUpdated = message.MessageDate;
        }
    }
}
