using System.Globalization;
using Orvane.Game.Net.Account;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Social;

/// <summary>Counts and finds messages. Each call looks through what is there now.</summary>
public sealed partial class MessageManager
{
    private const string FleetReadKey = "LastFleetChatReadDate";

    /// <summary>When the player last looked at the fleet's chat; before the first time, when they were here last.</summary>
    private static DateTime LastFleetChatRead =>
        GameRun.Current.Stage.Platform.Prefs.GetText(FleetReadKey) is not { Length: > 0 } stored
            ? UserManager.Instance.userLogin.PreviousLastLoginDate
        : DateTime.TryParse(stored, CultureInfo.InvariantCulture, out DateTime read) ? read : DateTime.MinValue;

    /// <summary>A result that the player has not seen yet, or a visitor whom they have not answered yet.</summary>
    public OvMessage? NextImportantMessage => importantMessageDict.Values.FirstOrDefault(static message =>
        message.ActivityType is not (ActivityType.RewardCollected or ActivityType.Actioned));

    public bool DoesUserHaveImportantMessage() => NextImportantMessage != null;

    /// <summary>The game has sent a reward that waits in the inbox.</summary>
    public bool DoseUserHaveRewardMessages() => inboxMessageDict.Values.Any(message =>
        message is { ActivityType: ActivityType.Reward, MessageType: MessageType.System, UserId: OvMessage.SystemUserId });

    /// <summary>How many letters the inbox lists. Collected rewards do not count.</summary>
    public int GetInboxMessages()
    {
        int count = 0;
        foreach (OvMessage message in inboxMessageDict.Values)
            if (message.ActivityType is not (ActivityType.RewardCollected or ActivityType.AllianceQualified or ActivityType.Actioned))
                count++;
        return count;
    }

    /// <summary>How many of the fleet's announcements are new, and for officers, how many have knocked.</summary>
    public int GetAnnouncementMessages()
    {
        DateTime lastRead = LastFleetChatRead;
        int count = 0;
        foreach (OvMessage message in allianceMessageDict.Values)
            if (message.MessageDate > lastRead && IsForReader(message)) count++;
        return count;
    }

    /// <summary>Remembers how many there are, so that they are old from now on.</summary>
    public void ReadAnnouncements()
    {
        // The game's clock may be a little behind the server's, which has dated them.
        DateTime read = allianceMessageDict.Values.Where(IsForReader).Select(static message => message.MessageDate).Append(My.Now).Max();
        Stage.Platform.Prefs.Set(FleetReadKey, read.ToString(CultureInfo.InvariantCulture));
        PlayerPrefsHelper.Save();
    }

    /// <summary>The first thing that was said about somebody after they had knocked; null as long as they wait.</summary>
    public AllianceMembership? DecisionAbout(OvMessage application) => allianceMessageDict.Values
        .Where(message =>
            message.ActivityType == ActivityType.MembershipChanged && message.ToUserId == application.UserId
            && message.MessageId > application.MessageId)
        .MinBy(static message => message.MessageId) is { } news ? AllianceManager.MembershipStringToEnum(news.ActivityArgument) : null;

    /// <summary>Nobody has to read what was taken back, and the chat hides who is blocked.</summary>
    private bool IsForReader(OvMessage message) => message.ActivityType == ActivityType.AllianceAnnouncement
            && message.MessageString.Length > 0
            && !allianceMessageDict.Values.Any(other => other is { ActivityType: ActivityType.AllianceAnnouncement, MessageString: "" }
                && other.MessageId > message.MessageId)
        || message.ActivityType == ActivityType.Application && message.UserId != My.User.Id && My.User.AlliancePermissions.canApprove
            && !FriendManager.Instance.IsUserBlocked(message.UserId) && DecisionAbout(message) == null;

    /// <summary>How many messages of friends are unread, where they can be read.</summary>
    public int GetPrivateMessages()
    {
        if (My.Place.Standing.HiddenChats.Contains(ChatMenuTab.Friends)) return 0;
        int count = 0;
        foreach (OvFriend friend in FriendManager.Instance.userFriends) count += friend.UnreadMessages;
        return count;
    }

    /// <summary>A gift to the fleet of which the player can still have a share.</summary>
    public bool HasFleetGiftMessage(out OvMessage? giftOvMessage)
    {
        giftOvMessage = null;
        if (!My.Place.Standing.ActsInFleet) return false;
        giftOvMessage = allianceMessageDict.Values.FirstOrDefault(IsGiftForPlayer);
        return giftOvMessage != null;
    }

    /// <summary>The player can still have a share of it, also of a gift from somebody whom they have blocked.</summary>
    public static bool IsGiftForPlayer(OvMessage message) => message.ActivityType == ActivityType.Gift && message.UserId != My.User.Id
        && message.GetCurrentFleetGiftQuantity() > 0 && !message.HasThisUserCollectedGift(My.User.Id);

    /// <summary>The last that was said between both.</summary>
    public OvMessage? GetLastPrivateMessageOfAFriend(int friendId) => privateMessageDict.Values
        .Where(message => (message.ToUserId == friendId || message.UserId == friendId) && message.ActivityType != ActivityType.Unfriended)
        .MaxBy(static message => message.MessageId);

    /// <summary>The newest message of a kind.</summary>
    public OvMessage? GetLatestMessageOfTypes(MessageType messageType, ActivityType activityType) =>
        PlaceOf(messageType, activityType)?.Values.Where(message => message.ActivityType == activityType)
            .MaxBy(message => message.MessageDate);
}
