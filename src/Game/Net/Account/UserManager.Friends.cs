namespace Orvane.Game.Net.Account;

/// <summary>Friends, requests between players, and players who are blocked: all are entries of one list.</summary>
public sealed partial class UserManager
{
    public List<OvFriend> userFriends = [];

    /// <summary>Called when a player was blocked or is blocked no longer.</summary>
    public static Action? blockedFriendsUpdatedDelegate
    {
        get => session.Value.BlockedFriendsUpdated;
        set => session.Value.BlockedFriendsUpdated = value;
    }

    public IEnumerable<OvFriend> BlockedFriends => userFriends.Where(friend => friend.FriendType == FriendType.Ignore);

    public bool IsUserBlocked(int friendUserId) => BlockedFriends.Any(friend => friend.FriendUserId == friendUserId);

    public bool IsCurrentUserFriendsWithUser(int friendUserId) =>
        userFriends.Any(friend => friend.FriendUserId == friendUserId && friend.FriendType != FriendType.Ignore);

    /// <summary>Puts one entry into the list, in place of the one for the same player.</summary>
    public void ParseXMLFriend(string data) => Pending.Note();

    public void ParseXMLFriends(string data) => Pending.Note();

    public void GetFriends(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void AddFriend(int friendUserId) => Pending.Note();
    public void AcceptFriend(int friendUserId) => Pending.Note();
    public void DeclineFriend(int friendUserId) => Pending.Note();

    /// <summary>Takes back the player's own request.</summary>
    public void CancelFriend(int friendUserId) => Pending.Note();

    public void RemoveFriend(int friendUserId) => Pending.Note();

    /// <summary>The message is the one that gave offence.</summary>
    public void ReportUser(int friendUserId, int messageId) => Pending.Note();

    /// <summary>Reports the player too.</summary>
    public void BlockUser(int friendUserId, int messageId, string blockedUserName) => Pending.Note();

    public void UnBlockUser(int friendUserId) => Pending.Note();

    public void SearchUsers(string searchQuery, OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    /// <summary>What the last search found.</summary>
    public List<OvUser> GetUserSearchResults() => Pending.Noted<List<OvUser>>([]);
}
