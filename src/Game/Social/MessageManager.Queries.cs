using Orvane.Game.Net.Account;

namespace Orvane.Game.Social;

/// <summary>Counts and finds messages. Each call looks through what is there now.</summary>
public sealed partial class MessageManager
{
    /// <summary>The account that sends the game's own messages.</summary>
    private const int SystemUserId = 591;

    /// <summary>A result that the player has not seen yet.</summary>
    public bool DoesUserHaveImportantMessage() =>
        importantMessageDict.Values.Any(message => message.ActivityType is not (ActivityType.RewardCollected or ActivityType.Actioned));

    /// <summary>The game has sent a reward that waits in the inbox.</summary>
    public bool DoseUserHaveRewardMessages() => inboxMessageDict.Values.Any(message =>
        message is { ActivityType: ActivityType.Reward, MessageType: MessageType.System, UserId: SystemUserId });

    /// <summary>How many are in the inbox. Collected rewards do not count.</summary>
    public int GetInboxMessages() => inboxMessageDict.Values.Count(message => message.ActivityType != ActivityType.RewardCollected);

    /// <summary>How many of the fleet's announcements are new.</summary>
    public int GetAnnouncementMessages() => Pending.Noted(0);

    /// <summary>How many messages of friends are unread.</summary>
    public int GetPrivateMessages() => UserManager.Instance.userFriends.Sum(friend => friend.UnreadMessages);

    /// <summary>A gift to the fleet of which the player can still have a share.</summary>
    public bool HasFleetGiftMessage(out OvMessage? giftOvMessage)
    {
        giftOvMessage = null;
        return Pending.Noted(false);
    }

    /// <summary>The newest message of a kind.</summary>
    public OvMessage? GetLatestMessageOfTypes(MessageType messageType, ActivityType activityType) =>
        PlaceOf(messageType, activityType)?.Values.Where(message => message.ActivityType == activityType).MaxBy(message => message.MessageDate);

    /// <summary>The message tells that ridudiv which were paid for have come.</summary>
    public bool IsPurchaseMessages(OvMessage msg) => msg is
    {
        UserName: "tarnwick", ActivityType: ActivityType.Reward, MessageType: MessageType.System, UserId: SystemUserId,
    };
}
