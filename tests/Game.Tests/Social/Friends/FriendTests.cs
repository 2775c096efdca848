/*
 * Plays two clients, game for pim and other for pam, and checks that what one does with a
 * friendship shows on both sides. Each step goes through Do, which runs it on a client's
 * FriendManager and settles, so the next step finds its outcome. FriendsOf fetches the list anew
 * before it is compared, so it shows what the server holds and not what the client expects. Two
 * tests break this rhythm on purpose, to let answers come late or in the wrong order.
 */
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Tests.Social.Friends;

public sealed class FriendTests
{
    private const int BeatrixMoss = 1;

    private readonly Player pim = Player.AtHome(), pam = Player.AtHome();
    private readonly Bench game, other;

    public FriendTests()
    {
        game = pim.Play();
        other = pam.Play();
    }

    [Fact]
    public void Two_players_become_friends_when_both_want_it()
    {
        Do(game, friends => friends.AddFriend(pam.Id));
        // One request gives two views: the one who asks has an Invited, the one who is asked an
        // Approval.
        Assert.Equal([(pam.Id, FriendType.Invited)], FriendsOf(game));
        Assert.Equal([(pim.Id, FriendType.Approval)], FriendsOf(other));
        Assert.Equal(1, other.Ask(static () => MessageManager.Instance.GetPrivateMessages()));
        Do(other, friends => friends.AcceptFriend(pim.Id));
        // The open request counted as one private message, and answering it must take that away.
        Assert.Equal(0, other.Ask(static () => MessageManager.Instance.GetPrivateMessages()));
        Assert.Equal([(pam.Id, FriendType.Friend)], FriendsOf(game));
        Assert.Equal([(pim.Id, FriendType.Friend)], FriendsOf(other));
        Do(game, friends => friends.RemoveFriend(pam.Id));
        Assert.Empty(FriendsOf(other));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_request_can_be_declined_or_taken_back(bool isDeclined)
    {
        Do(game, friends => friends.AddFriend(pam.Id));
        if (isDeclined) Do(other, friends => friends.DeclineFriend(pim.Id));
        else Do(game, friends => friends.CancelFriend(pam.Id));
        // Declining and taking back start from different sides but must both leave nothing on
        // either.
        Assert.Empty(FriendsOf(game));
        Assert.Empty(FriendsOf(other));
    }

    [Fact]
    public void A_blocked_player_is_gone_at_once_and_can_not_ask_again()
    {
        Do(game, friends => friends.AddFriend(pam.Id));
        Do(other, friends => friends.AcceptFriend(pim.Id));
        game.Do(() =>
        {
            FriendManager.Instance.BlockUser(pam.Id, 7, "Pam");
            // Checked in the same Do as the block, before anything settles, so the client has to
            // know it without waiting for an answer.
            Assert.True(FriendManager.Instance.IsUserBlocked(pam.Id));
        });
        game.Settle();
        Assert.Empty(FriendsOf(other));
        Do(other, friends => friends.AddFriend(pim.Id));
        // The new request must not replace the Ignore with an Approval.
        Assert.Equal([(pam.Id, FriendType.Ignore)], FriendsOf(game));
        Do(game, friends => friends.UnBlockUser(pam.Id));
        // Lifting the block doesn't bring the old friendship back.
        Assert.Empty(FriendsOf(game));
    }

    [Fact]
    public void Nobody_answers_a_request_that_was_never_made()
    {
        Do(game, friends => friends.AcceptFriend(pam.Id));
        // Reads the stored records of both players, since an empty list on screen wouldn't prove
        // that nothing was written.
        Assert.Empty(pim.All<OvFriend>());
        Assert.Empty(pam.All<OvFriend>());
    }

    /// <summary>The list shows at once what the player has answered, but not for good.</summary>
    [Fact]
    public void An_answer_that_comes_too_late_changes_nothing()
    {
        Do(game, friends => friends.AddFriend(pam.Id));
        Do(other, friends => friends.GetFriends(null));
        // Withdraws the request by the service, so that the other client still lists it when it
        // answers.
        pim.Ask("/UserService/CancelFriendRequest", ("friendUserId", pam.Id));
        Do(other, friends =>
        {
            // Puts the list in the state it shows right after an answer. When the acceptance
            // fails, this entry has to go again.
            friends.userFriends.Single().FriendType = FriendType.Friend;
            friends.AcceptFriend(pim.Id);
        });
        Do(other, static friends => Assert.Empty(friends.userFriends));
    }

    [Fact]
    public void Nobody_comes_back_with_a_list_that_was_asked_for_before_they_were_turned_down()
    {
        using RestartingServer server = new();
        using ManualResetEventSlim arrives = new();
        Player own = Player.AtHome(server: server), asking = Player.AtHome(server: server);
        asking.Ask("/UserService/AddFriend2", ("friendUserId", own.Id));
        Bench slow = own.Play();
        int lists = 0;
        // Holds back the first request for the list until arrives is set, and lets later ones
        // through. It returns false in each case, so no request is lost, only late.
        server.Loses = path =>
        {
            if (path.EndsWith("/ListFriends", StringComparison.Ordinal) && Interlocked.Increment(ref lists) == 1) arrives.Wait();
            return false;
        };
        // The held request can't be answered yet, so the bench must not wait for it, or the test
        // would stand still here.
        slow.WaitsForAnswers = false;
        slow.Do(static () => FriendManager.Instance.GetFriends(null));
        slow.Await(() => Volatile.Read(ref lists) == 1);
        slow.Do(() => FriendManager.Instance.DeclineFriend(asking.Id));
        // The refusal has to be stored before the old list is let go; otherwise the two wouldn't
        // cross.
        slow.Await(() => own.All<OvFriend>().Count == 0);
        bool isBack = false;
        // Remembers whether a friend was listed at any update, even if a later one removes them
        // again.
        slow.Do(() => FriendManager.Instance.blockedFriendsUpdatedDelegate = () => isBack |= FriendManager.Instance.userFriends.Count > 0);
        arrives.Set();
        slow.WaitsForAnswers = true;
        slow.Settle();
        Assert.False(isBack);
    }

    [Fact]
    public void Neighbors_can_be_found_and_are_polite()
    {
        List<OvUser> found = [];
        // The name is typed in lower case and with an ideographic space, and must still find
        // "Beatrix Moss".
        Do(game, friends => friends.SearchUsers("beatrix\u3000moss", _ => found = friends.GetUserSearchResults()));
        Assert.Equal((BeatrixMoss, "Beatrix Moss", ""), found.Select(user => (user.Id, user.Name, user.Email)).Single());
        Do(game, friends => friends.AddFriend(BeatrixMoss));
        // A neighbor accepts at once, so there is no Invited in between.
        Assert.Equal([(BeatrixMoss, FriendType.Friend)], FriendsOf(game));
    }

    /// <summary>
    /// The list is filled in the callback, which has run by the time Do has settled, so found may
    /// be returned right after it.
    /// </summary>
    private static List<(int, FriendType)> FriendsOf(Bench bench)
    {
        List<(int, FriendType)> found = [];
        Do(bench, friends =>
            friends.GetFriends(_ => found = [.. friends.userFriends.Select(friend => (friend.FriendUserId, friend.FriendType))]));
        return found;
    }

    private static void Do(Bench bench, Action<FriendManager> action)
    {
        bench.Do(() => action(FriendManager.Instance));
        bench.Settle();
    }
}
