/*
 * Drives the friends tab of the chat menu and checks who is listed, in which order, and what the
 * search and the talk do. Each test gets its own HomeVisit, because xUnit makes a new instance of
 * the class for each test. The tests set up friends through FriendManager or the service, open the
 * tab, let the game run, and read the shown cells from top to bottom with Friends. The order is
 * settled when the tab is shown, so tests that expect a new one leave for the inbox and come back.
 */
using Orvane.Game.Net.Account;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Friends;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Social.Friends;

public sealed class FriendListTests
{
    private readonly HomeVisit visit = new();

    private Bench Game => visit.Game;
    private FriendsChatTab Tab => Game.Stage.Find<FriendsChatTab>()!;

    [Fact]
    public void Whoever_comes_back_and_has_no_friends_left_finds_the_search()
    {
        visit.Do(static () =>
        {
            FriendManager.Instance.userFriends = [new() { Id = 1, FriendUserId = 1, Name = "Friend 1", FriendType = FriendType.Friend }];
            ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Friends, playSound: false);
        });
        Game.Run(0.5f);
        visit.Do(() => Game.Stage.FindAll<FriendCell>().First(static cell => cell.Object.IsShown).Pick());
        // The last friend goes while their talk is open. The search must not push itself in front
        // at that moment, only when the tab is shown again.
        visit.Do(static () => FriendManager.Instance.userFriends = []);
        Game.Run(0.5f);
        Assert.False(visit.Ask(() => Tab.findFriendsPanel.Active));
        // Going to the inbox and back is what makes the tab decide anew what to show.
        foreach (ChatMenuTab tab in new[] { ChatMenuTab.Inbox, ChatMenuTab.Friends })
            visit.Do(() => ChatMenuPanel.Shown!.ShowTab((int)tab, playSound: false));
        Assert.True(visit.Ask(() => Tab.findFriendsPanel.Active));
    }

    [Fact]
    public void A_friend_with_another_name_is_called_by_it()
    {
        Player friend = Player.AtHome();
        friend.Ask("/UserService/AddFriend2", ("friendUserId", visit.Player.Id));
        visit.Do(() => FriendManager.Instance.AcceptFriend(friend.Id));
        Game.Settle(1);
        string name = $"Pim {friend.Id}";
        // The name is changed behind the visitor's client, which keeps the old one until the
        // heartbeat below.
        Assert.Null(friend.Ask("/WebApi/UserService/ChangeUserName", ("userName", name)).Refusal());
        visit.Do(static () => HeartbeatManager.Instance.CheckHeartbeat(null));
        Game.Run(2);
        Game.Settle(1);
        Assert.Equal([name], visit.Ask(static () => FriendManager.Instance.userFriends.Select(static other => other.Name).ToArray()));
    }

    [Fact]
    public void Whoever_was_read_last_stands_last_and_talk_has_its_times()
    {
        DateTime hour = new(2030, 5, 1, 10, 0, 0);
        visit.Do(() =>
        {
            // The data covers each step of the order. Friend 4 has something unread and leads.
            // Friends 2 and 3 were read on the same day, so the later change puts 3 first. Friend
            // 1 was read last and stands last, although it has the latest change of all.
            FriendManager.Instance.userFriends =
            [
                Friend(1, read: 3, unread: 0, changed: 9), Friend(2, read: 2, unread: 0, changed: 1),
                Friend(3, read: 2, unread: 0, changed: 2), Friend(4, read: 2, unread: 1, changed: 0),
            ];
            int id = 1;
            // The offsets 65 and 68 pass the full hour and become 11:05 and 11:08, so their Minute
            // is 5 and 8.
            foreach (int minute in new[] { 1, 5, 58, 65, 68 })
                MessageManager.Instance.AddNewMessage(new()
                {
                    MessageId = id++, MessageType = MessageType.Private, UserId = 4, ToUserId = My.User.Id,
                    MessageString = $"{{Hi}} {{Turns}} {minute}", MessageDate = hour.AddMinutes(minute),
                }, isPusher: false);
            ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Friends, playSound: false);
        });
        Game.Run(1);
        Assert.Equal([4, 3, 2, 1], Friends());
        // The topmost cell is friend 4, whose preview must be the latest message, with the braces
        // in the text shown as they were written.
        Assert.Equal("{Hi} {Turns} 68", visit.Ask(() => Cells().First().lastPrivateMessage.Value));
        visit.Do(() => Game.Stage.FindAll<FriendCell>().Single(static cell => cell.Object.IsShown && cell.Record.FriendUserId == 4).Pick());
        Game.Run(0.5f);
        // Friend 4 has now been picked, but the list keeps its order while it is being looked at.
        Assert.Equal([4, 3, 2, 1], Friends());
        // Of the five messages only two get a time stamp above them. Minutes 58 and 8 get none, so
        // a stamp doesn't come with each message.
        Assert.Equal([1, 5], visit.Ask(() => Game.Stage.FindAll<FriendChatCell>()
            .Where(static cell => cell.Object.IsShown && cell.Record.isTimeStamp).Select(static cell => cell.Record.MessageDate.Minute)
            .Order().ToArray()));
        // The server's records take the place of those that are shown: the chosen friend stays marked.
        visit.Do(static () => FriendManager.Instance.userFriends =
            [.. FriendManager.Instance.userFriends.Select(static friend => friend.Copy())]);
        Game.Run(0.5f);
        Assert.Equal([4], visit.Ask(() => Game.Stage.FindAll<FriendCell>()
            .Where(static cell => cell.Object.IsShown && cell.chosenFrame!.Active)
            .Select(static cell => cell.Record.FriendUserId).ToArray()));
        // Lower case on purpose: the search has to find "Friend 2" all the same.
        visit.Do(() => Tab.searchFriendInputField.Value = "friend 2");
        Game.Run(0.5f);
        Assert.Equal([2], Friends());
        foreach (ChatMenuTab tab in new[] { ChatMenuTab.Inbox, ChatMenuTab.Friends })
            visit.Do(() => ChatMenuPanel.Shown!.ShowTab((int)tab, playSound: false));
        Game.Run(0.5f);
        // Coming back drops the search, so all four are there again, and friend 4, who has been
        // read, no longer leads.
        Assert.Equal([3, 2, 4, 1], Friends());

        // Makes a friend whose read and changed dates are given in days after the common hour, so
        // that only their differences matter.
        OvFriend Friend(int id, int read, int unread, int changed) => new()
        {
            Id = id, FriendUserId = id, Name = $"Friend {id}", FriendType = FriendType.Friend, UnreadMessages = unread,
            lastMessageReadDate = hour.AddDays(read), DateUpdated = hour.AddDays(changed),
        };
    }

    [Fact]
    public void A_new_search_begins_with_the_first_who_is_found()
    {
        visit.Do(() =>
        {
            // The ids run from 100 to 179, enough for the list to be scrolled until the first is
            // out of sight.
            FriendManager.Instance.userFriends = [.. Enumerable.Range(100, 80).Select(static id =>
                new OvFriend { Id = id, FriendUserId = id, Name = $"Friend {id}", FriendType = FriendType.Friend })];
            ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Friends, playSound: false);
        });
        Game.Run(1);
        visit.Do(() => Tab.friendList.JumpTo(60));
        Game.Run(0.5f);
        // Proves the starting point: without it, the last check could pass on a list that had
        // never moved.
        Assert.DoesNotContain(100, Friends());
        // Each of the 80 names contains this text, so the search leaves the list as long as it
        // was. Friend 100 can only be on top again if the new search has gone back to the
        // beginning.
        visit.Do(() => Tab.searchFriendInputField.Value = "friend 1");
        Game.Run(0.5f);
        Assert.Equal(100, Friends()[0]);
    }

    [Fact]
    public void Nobody_moves_who_is_clicked_and_whoever_was_stands_last_the_next_time()
    {
        foreach (int neighbor in new[] { 1, 2, 3 }) visit.Do(() => FriendManager.Instance.AddFriend(neighbor));
        Game.Settle();
        int[] order = Open();
        // The second round is with friends who have written nothing new.
        for (int round = 0; round < 2 * order.Length; round++)
        {
            // Each pick needs a later time than the one before, or the reading times would be
            // equal and couldn't decide the order.
            visit.Player.Clock.Move(TimeSpan.FromMinutes(1));
            visit.Do(() => Cells().First().Pick());
            Game.Settle(1);
            // Right after the pick the list must stand still. Only Open below may show the new
            // order.
            Assert.Equal(order, Friends());
            // Whoever was on top goes to the end: from a, b, c it becomes b, c, a.
            order = [.. order.Skip(1), order[0]];
            Assert.Equal(order, Open());
        }

        // Goes through the inbox so that the friends tab is shown afresh and sorts its list again.
        int[] Open()
        {
            visit.Do(static () => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Inbox, playSound: false));
            visit.Do(static () => ChatMenuPanel.Shown!.ShowTab((int)ChatMenuTab.Friends, playSound: false));
            Game.Run(1);
            return Friends();
        }
    }

    [Fact]
    public void Players_find_themselves_and_whom_they_have_blocked_by_name_but_can_not_be_their_own_friends()
    {
        const int BeatrixMoss = 1;
        visit.Do(static () => FriendManager.Instance.BlockUser(BeatrixMoss, 0, "Beatrix Moss"));
        visit.Do(static () => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Friends, playSound: false));
        Game.Run(1);
        // With no name typed, the suggestions must leave out both the player and whoever is
        // blocked.
        Assert.Empty(Found().Select(static cell => cell.Record.Id).Intersect([visit.Player.Id, BeatrixMoss]));
        visit.Do(() => Game.Stage.Find<FindFriendsPanel>()!.playerNameField.Value = "Beatrix Moss");
        Game.Run(1);
        // Single also proves that the full name finds nobody else. The blocked player is offered
        // like any stranger.
        Assert.Equal("+Add", Assert.Single(Found()).addButtonText.Value);
        visit.Do(() => Game.Stage.Find<FindFriendsPanel>()!.playerNameField.Value = My.User.Name);
        Game.Run(1);
        // The player's own row is found, but its button is switched off.
        Assert.False(Found().Single(cell => cell.Record.Id == visit.Player.Id).addButton.Object.Active);

        AddFriendScrollCellController[] Found() => visit.Ask(() =>
            Game.Stage.FindAll<AddFriendScrollCellController>().Where(static cell => cell.Object.IsShown).ToArray());
    }

    [Fact]
    public void Whoever_looks_for_a_name_sends_nothing_half_written_with_enter()
    {
        visit.Do(static () => FriendManager.Instance.AddFriend(1));
        Game.Settle();
        visit.Do(static () => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Friends, playSound: false));
        Game.Run(1);
        visit.Do(() => Game.Stage.FindAll<FriendCell>().Single(static cell => cell.Object.IsShown).Pick());
        Game.Run(1);
        TextField talk = visit.Ask(() => Game.Stage.Find<FriendsChatTab>()!.chatTextField);
        talk.Value = "I have always";
        // Moves the choice from the talk to the search field while the talk still holds unsent
        // text.
        Game.Click("friendNameField");
        Game.Press(Key.Enter);
        // The text is still there and the talk hasn't taken the choice, so Enter did nothing to
        // it.
        Assert.Equal(("I have always", false), (talk.Value, talk.IsSelected));
        // Nor does it where the talk isn't seen.
        Game.Click("findFriendsButton");
        Game.Run(1);
        Game.Press(Key.Enter);
        Assert.Equal(("I have always", false), (talk.Value, talk.IsSelected));
        // Picking the friend brings the talk back into view, with the half-written text still in
        // it.
        visit.Do(() => Game.Stage.FindAll<FriendCell>().Single(static cell => cell.Object.IsShown).Pick());
        Game.Run(1);
        // With no field chosen, as in the talk's own, it sends.
        Game.Press(Key.Enter);
        // An empty field shows that the text was sent; it is chosen again, ready for the next
        // line.
        Assert.Equal(("", true), (talk.Value, talk.IsSelected));
    }

    [Fact]
    public void Whoever_watches_what_a_friend_has_sent_comes_back_to_their_talk()
    {
        const int BeatrixMoss = 1;
        visit.Do(static () => FriendManager.Instance.AddFriend(BeatrixMoss));
        Game.Settle();
        visit.Do(static () =>
        {
            // The letter carries a replay, which gives the talk the button that is clicked below.
            MessageManager.Instance.AddNewMessage(new()
            {
                MessageId = 1, MessageType = MessageType.Private, UserId = BeatrixMoss, ToUserId = My.User.Id,
                ActivityType = ActivityType.Replay, ActivityArgument = "7", MessageDate = My.Now,
            }, isPusher: false);
            ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Friends, playSound: false);
        });
        Game.Run(1);
        visit.Do(() => Game.Stage.FindAll<FriendCell>().Single(static cell => cell.Object.IsShown).Pick());
        Game.Run(1);
        Game.Click("friendReplayButton");
        Game.Run(5);
        Game.Show("MainScene");
        Game.Run(2);
        // After the way through the replay the talk must be open with the same friend, without
        // another pick.
        Assert.Equal("Beatrix Moss", Game.TextOf("chatFriendChatNameText"));
    }

    /// <summary>
    /// FindAll promises no order here, so the shown cells are sorted by height, the topmost first.
    /// The query is lazy and has to be used up inside Do or Ask.
    /// </summary>
    private IEnumerable<FriendCell> Cells() => Game.Stage.FindAll<FriendCell>().Where(static cell => cell.Object.IsShown)
        .OrderByDescending(static cell => cell.Object.Box.WorldPosition.Y);

    /// <summary>
    /// Makes the array inside Ask, so that the cells are read there and the caller gets plain ids.
    /// </summary>
    private int[] Friends() => visit.Ask(() => Cells().Select(static cell => cell.Record.FriendUserId).ToArray());
}
