/*
 * A userFriends entry of type Ignore doesn't make its user a friend.
 */
namespace Orvane.Game.Social.Friends;

public sealed partial class FriendManager
{
    public bool IsCurrentUserFriendsWithUser(int friendUserId) =>
        userFriends.Any(friend => friend.FriendUserId == friendUserId && friend.FriendType != FriendType.Ignore);
}
