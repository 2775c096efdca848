namespace Orvane.Game.Social.Friends;

/// <summary>The player's list holds friends, requests and those who are blocked. Each screen shows some of them.</summary>
internal static class FriendLists
{
    /// <summary>
    /// The one with whom something happened last comes first. Reading
    /// moves nobody, so the list doesn't jump under the player's finger.
    /// </summary>
    public static IEnumerable<OvFriend> Friends => FriendManager.Instance.userFriends
        .Where(static friend => friend.FriendType is not (FriendType.Ignore or FriendType.Approval or FriendType.Abuse))
        .OrderByDescending(static friend => friend.DateUpdated);

    /// <summary>Who would like to be a friend of the player.</summary>
    public static IEnumerable<OvFriend> Requests => FriendManager.Instance.userFriends
        .Where(static friend => friend.FriendType == FriendType.Approval)
        .OrderBy(static friend => friend.Name, StringComparer.CurrentCulture);

    /// <summary>Those whose names hold the text.</summary>
    public static IEnumerable<OvFriend> Called(this IEnumerable<OvFriend> friends, string text) =>
        friends.Where(friend => friend.Name.Contains(text.Trim(), StringComparison.CurrentCultureIgnoreCase));

    /// <summary>Stands in place of a list in which nobody is.</summary>
    public static string WhyEmpty => (Friends.Any()
        ? "Nobody here by that name." : "No friends yet. Look for captains, or click on somebody in the chat.").Translate();
}
