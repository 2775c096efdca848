using Orvane.Model.Rules;

namespace Orvane.Game.Social.Friends;

/// <summary>The player's list holds friends, requests and those who are blocked. Each screen shows some of them.</summary>
internal static class FriendLists
{
    public static IEnumerable<OvFriend> Friends => FriendManager.Instance.userFriends
        .Where(static friend => friend.FriendType is not (FriendType.Ignore or FriendType.Approval or FriendType.Abuse));

    /// <summary>Those who have said yes. The server sends nothing to others.</summary>
    public static IEnumerable<OvFriend> Mutual => Friends.Where(static friend => friend.FriendType != FriendType.Invited);

    /// <summary>Who would like to be a friend of the player.</summary>
    public static IEnumerable<OvFriend> Requests => FriendManager.Instance.userFriends
        .Where(static friend => friend.FriendType == FriendType.Approval).ByName();

    public static IEnumerable<OvFriend> ByName(this IEnumerable<OvFriend> friends) =>
        friends.OrderBy(static friend => Names.SortKey(friend.Name), StringComparer.Ordinal);

    /// <summary>Those whose names hold the text, by name; without a text all of them, as they were.</summary>
    public static IEnumerable<OvFriend> Called(this IEnumerable<OvFriend> friends, string text) => string.IsNullOrWhiteSpace(text) ? friends
        : friends.Where(friend => friend.Name.Contains(Names.Tidy(text), StringComparison.CurrentCultureIgnoreCase)).ByName();

    /// <summary>Stands in place of a list in which nobody is.</summary>
    /// <param name="all">Whom it shows while no name is looked for.</param>
    public static string WhyEmpty(IEnumerable<OvFriend> all) => (all.Any()
        ? "Nobody here by that name." : "No friends yet. Look for captains, or click on somebody in the chat.").Translate();
}
