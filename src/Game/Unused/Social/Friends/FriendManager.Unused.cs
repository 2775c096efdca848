namespace Orvane.Game.Social.Friends;

public sealed partial class FriendManager
{
    private const int MostPlatformFriends = 120;

    public bool IsCurrentUserFriendsWithUser(int friendUserId) =>
        userFriends.Any(friend => friend.FriendUserId == friendUserId && friend.FriendType != FriendType.Ignore);

    /// <summary>Friends of a platform on which the player is signed in. The server is only asked when their number has changed.</summary>
    public void GameCenterAddFriends(IReadOnlyList<string>? friends)
    {
        string[] ids = [.. (friends ?? []).Take(MostPlatformFriends)];
        if (ids.Length == 0 || ids.Length == My.User.GameCenterFriendCount) return;
        Send(Request.Get("/UserService/AddGamecenterFriends").With("gamecenterFriendIds", string.Join(',', ids)).Authorized());
    }

    /// <summary>Adds captains to those whom the last search has found.</summary>
    public void ParseUserSearch(string xml) => userSearchResults.AddRange(new Reply(xml).All<OvUser>());

    public void ParseXMLFriends(string data)
    {
        userFriends = new Reply(data).All<OvFriend>();
        Sort();
        blockedFriendsUpdatedDelegate?.Invoke();
    }
}
