using System.Runtime.CompilerServices;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Friends;

/// <summary>Friends, requests between players, and players who are blocked: all are entries of one list.</summary>
public sealed partial class FriendManager : SingletonManager<FriendManager>
{
    public List<OvFriend> userFriends = [];

    private List<OvUser> userSearchResults = [];

    /// <summary>How often something has become of a friendship here. A list that was asked for before that is older.</summary>
    private int deeds;

    /// <summary>Called when a player was blocked or is blocked no longer.</summary>
    public Action? blockedFriendsUpdatedDelegate;

    protected override string ServiceName => nameof(UserManager);

    public IEnumerable<OvFriend> BlockedFriends => userFriends.Where(friend => friend.FriendType == FriendType.Ignore);

    /// <summary>Asked in each frame by whatever falls silent with them, so it takes no memory.</summary>
    public int BlockedCount
    {
        get
        {
            int count = 0;
            foreach (OvFriend friend in userFriends)
                if (friend.FriendType == FriendType.Ignore) count++;
            return count;
        }
    }

    public bool IsUserBlocked(int friendUserId) => BlockedFriends.Any(friend => friend.FriendUserId == friendUserId);

    /// <summary>How somebody stands to the player; null when neither has asked the other.</summary>
    public FriendType? BondWith(int friendUserId) => userFriends.Find(friend => friend.FriendUserId == friendUserId)?.FriendType;

    /// <summary>Puts one entry into the list, in place of the one for the same player.</summary>
    public void ParseXMLFriend(string data)
    {
        if (OvObject.Deserialize<OvFriend>(data) is not { } friend) return;
        SharedManager.Instance.SendTaskToMainThread(() => UpdateFriend(friend));
    }

    public void GetFriends(Action<Outcome>? del)
    {
        int before = deeds;
        Send(Request.Get("/UserService/ListFriends").With("UserId", My.User.Id).Authorized(), del,
            reply =>
            {
                if (reply.IsRefused) return;
                if (before != deeds)
                {
                    GetFriends(null);
                    return;
                }
                List<int> places = userFriends.ConvertAll(static friend => friend.FriendUserId);
                userFriends = reply.All<OvFriend>();
                Sort();
                // Whoever was in the list stays where they are; others come after them.
                userFriends = [.. userFriends.OrderBy(friend => places.IndexOf(friend.FriendUserId) is var place and >= 0
                    ? place : places.Count)];
                blockedFriendsUpdatedDelegate?.Invoke();
            });
    }

    /// <summary>
    /// Whom the player hasn't read for the longest time comes first. It is done when a list opens and when requests come or are answered,
    /// not while friends write: nobody jumps under the player's finger.
    /// </summary>
    public void Sort() => userFriends = [.. userFriends.OrderBy(static friend => friend.lastMessageReadDate)
        .ThenByDescending(static friend => friend.UnreadMessages).ThenByDescending(static friend => friend.DateUpdated)];

    public void AddFriend(int friendUserId, Action<Outcome>? ended = null) => SendFor(friendUserId, "/UserService/AddFriend2", ended);
    public void AcceptFriend(int friendUserId, Action<Outcome>? ended = null) =>
        SendFor(friendUserId, "/UserService/AcceptFriendRequest", ended);
    public void DeclineFriend(int friendUserId) => SendFor(friendUserId, "/UserService/DeclineFriendRequest");

    /// <summary>Takes back the player's own request.</summary>
    public void CancelFriend(int friendUserId) => SendFor(friendUserId, "/UserService/CancelFriendRequest");

    public void RemoveFriend(int friendUserId) =>
        Do(Request.Post("/UserService/RemoveFriend").With("friendUserId", friendUserId), ended =>
        {
            if (!ended.Succeeded)
            {
                AlertController.ShowError(ended.Message);
                return;
            }
            userFriends.RemoveAll(friend => friend.FriendUserId == friendUserId);
        });

    /// <summary>The message is the one that gave offense.</summary>
    public void ReportUser(int friendUserId, int messageId) =>
        Do(Request.Post("/UserService/ReportUser2").With("friendUserId", friendUserId).With("messageId", messageId), TellOfRefusal);

    public void UnIgnoreUser(int friendUserId) => SendFor(friendUserId, "/UserService/UnignoreUser");

    /// <summary>Reports the player too.</summary>
    public void BlockUser(int friendUserId, int messageId, string blockedUserName)
    {
        ReportUser(friendUserId, messageId);
        // The server's entry takes its place when it comes.
        if (userFriends.Find(friend => friend.FriendUserId == friendUserId) is { } known) known.FriendType = FriendType.Ignore;
        else userFriends.Add(new() { Id = -1, FriendUserId = friendUserId, FriendType = FriendType.Ignore, Name = blockedUserName });
        blockedFriendsUpdatedDelegate?.Invoke();
    }

    public void UnBlockUser(int friendUserId)
    {
        UnIgnoreUser(friendUserId);
        if (userFriends.Find(friend => friend.FriendUserId == friendUserId) is { } known) userFriends.Remove(known);
        blockedFriendsUpdatedDelegate?.Invoke();
    }

    public void SearchUsers(string searchQuery, Action<Outcome>? del) =>
        Send(Request.Get("/UserService/SearchUsers").With("searchString", searchQuery), del,
            reply => userSearchResults = reply.All<OvUser>());

    /// <summary>What the last search found.</summary>
    public List<OvUser> GetUserSearchResults() => [.. userSearchResults];

    private void SendFor(int friendUserId, string path, Action<Outcome>? done = null, [CallerMemberName] string name = "") =>
        Do(Request.Post(path).With("friendUserId", friendUserId), ended =>
        {
            TellOfRefusal(ended);
            done?.Invoke(ended);
        }, name);

    private void Do(Request deed, Action<Outcome> ended, [CallerMemberName] string name = "")
    {
        deeds++;
        Send(deed.Authorized(), outcome =>
        {
            deeds++;
            ended(outcome);
        }, static reply => reply.Keep(), name);
    }

    /// <summary>Screens have changed their entries already: the server's list tells how things are.</summary>
    private void TellOfRefusal(Outcome ended)
    {
        if (ended.Succeeded) return;
        AlertController.ShowError(ended.Message);
        GetFriends(null);
    }

    internal void UpdateFriend(OvFriend friend)
    {
        int place = userFriends.FindIndex(other => other.Id == friend.Id);
        if (place < 0) place = userFriends.FindIndex(other => other.FriendUserId == friend.FriendUserId);
        if (place < 0) userFriends.Add(friend);
        else userFriends[place] = friend;
        blockedFriendsUpdatedDelegate?.Invoke();
    }
}
