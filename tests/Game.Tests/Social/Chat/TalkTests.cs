using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Tests.Social.Chat;

/// <summary>Two players on one server.</summary>
public sealed class TalkTests
{
    private const string English = "public-en";

    private readonly Player pim = Player.AtHome(), pam = Player.AtHome();
    private readonly Bench game, other;

    public TalkTests()
    {
        game = Listen(pim);
        other = Listen(pam);
    }

    [Fact]
    public void What_one_says_to_all_others_hear_once_and_can_read_later()
    {
        Say(game, "Is  anybody\nthere?", English);
        Hears(other, static store => store.publicMessageDict, "Is anybody there?");
        Hears(game, static store => store.publicMessageDict, "Is anybody there?");
        Do(other, static () => MessageManager.Instance.Retire());
        Do(other, static () => MessageManager.Instance.ListMessagesInChannelFromServer(English, null));
        Hears(other, static store => store.publicMessageDict, "Is anybody there?");
        Assert.DoesNotContain(other.Ask(static () => MessageManager.Instance.globalMessageDict.Values.ToArray()),
            static line => line.MessageString == "Is anybody there?");
    }

    [Fact]
    public void Each_reads_the_name_of_a_neighbors_fleet_in_their_own_language()
    {
        pim.Change<OvUser>(static user =>
            (user.AllianceId, user.AllianceName, user.AllianceMembership) = (1, "Knitting Circle", AllianceMembership.Ensign));
        pam.Change<OvUser>(static user => user.LanguageKey = "de");
        Say(game, "Has anybody seen my needle?", English);
        Assert.Equal(("Knitting Circle", "Strickkränzchen"), (FleetIn(game), FleetIn(other)));

        static string FleetIn(Bench listener)
        {
            Hears(listener, static store => store.publicMessageDict, "Has anybody seen my needle?");
            return listener.Ask(static () => MessageManager.Instance.publicMessageDict.Values
                .Single(static line => line.MessageString == "Has anybody seen my needle?").AllianceName);
        }
    }

    [Fact]
    public void Friends_write_to_each_other_and_know_what_is_unread()
    {
        BecomeFriends();
        Do(game, () => MessageManager.Instance.sendPrivateMessage("Tea?", pam.Id));
        Hears(other, static store => store.privateMessageDict, "Tea?");
        // A list of friends that was under way may have counted the line before its notice came.
        other.Await(() => other.Ask(static () => MessageManager.Instance.GetPrivateMessages()) == 1);
        Assert.Equal(1, pam.All<OvFriend>().Single().UnreadMessages);
        Do(other, () => MessageManager.Instance.CheckUnreadPrivateMessage(pim.Id));
        Assert.Equal((0, 0),
            (other.Ask(static () => MessageManager.Instance.GetPrivateMessages()), pam.All<OvFriend>().Single().UnreadMessages));
        Do(game, static () =>
        {
            MessageManager.Instance.Retire();
            MessageManager.Instance.ListPrivateMessagesFromServer();
        });
        Hears(game, static store => store.privateMessageDict, "Tea?");
    }

    [Fact]
    public void What_friends_write_while_the_line_is_down_is_there_when_it_is_up_again()
    {
        BecomeFriends();
        Do(other, static () => PusherManager.Instance.ResetPusher());
        Do(game, () => MessageManager.Instance.sendPrivateMessage("Anybody there?", pam.Id));
        Do(other, static () => PusherManager.Instance.SetupPusher());
        Hears(other, static store => store.privateMessageDict, "Anybody there?");
        other.Await(() => other.Ask(static () => MessageManager.Instance.GetPrivateMessages()) == 1);
    }

    [Fact]
    public void A_battle_that_is_sent_to_a_friend_stands_in_the_talk_even_if_no_notice_comes()
    {
        BecomeFriends();
        int battle = pim.Save(new OvBattle { AttackingUserId = pim.Id }).BattleId;
        Do(game, static () => PusherManager.Instance.eventReceivedDelegate = null);
        Do(game, () => MessageManager.Instance.ShareFriendReplay(pam.Id, "Mine VS Yours", battle, null));
        Hears(game, static store => store.privateMessageDict, "Mine VS Yours");
    }

    [Fact]
    public void Somebody_who_is_blocked_is_no_friend_any_more_and_writes_no_letters()
    {
        BecomeFriends();
        Do(other, () => FriendManager.Instance.BlockUser(pim.Id, 0, "Pim"));
        Do(game, () => MessageManager.Instance.sendPrivateMessage("Spoons?", pam.Id));
        Do(other, static () =>
            {
                MessageManager.Instance.Retire();
                MessageManager.Instance.ListPrivateMessagesFromServer();
            });
        Assert.DoesNotContain(other.Ask(static () => MessageManager.Instance.privateMessageDict.Values.ToArray()),
            static line => line.MessageString == "Spoons?");
        Assert.Empty(game.Ask(static () => FriendManager.Instance.userFriends.ToArray()));
    }

    /// <summary>A friend request shows at once on the other side, and so does its end.</summary>
    [Fact]
    public void Requests_come_and_go_while_both_play()
    {
        Do(game, () => FriendManager.Instance.AddFriend(pam.Id));
        other.Await(() => TypesOf(other) is [FriendType.Approval]);
        Do(game, () => FriendManager.Instance.CancelFriend(pam.Id));
        other.Await(() => TypesOf(other) is []);
        BecomeFriends();
        game.Await(() => TypesOf(game) is [FriendType.Friend]);
        Do(other, () => FriendManager.Instance.RemoveFriend(pim.Id));
        game.Await(() => TypesOf(game) is []);
    }

    [Fact]
    public void Neighbors_say_the_same_to_everybody_and_go_on_with_time()
    {
        (int, string)[] before = Heard(game);
        Assert.True(before.Length > 20);
        // Somebody may say something between both questions.
        Assert.True(before.Intersect(Heard(other)).Count() >= before.Length - 2);
        pim.Clock.Move(TimeSpan.FromHours(1));
        Do(game, static () => HeartbeatManager.Instance.CheckHeartbeat(null));
        Assert.True(Lines(game).Length > before.Length);
        (int, string)[] pushed = Lines(game);
        Do(game, static () => MessageManager.Instance.Retire());
        Assert.Subset(new HashSet<(int, string)>(Heard(game)), new HashSet<(int, string)>(pushed.Except(before)));
    }

    private static FriendType[] TypesOf(Bench bench) =>
        bench.Ask(static () => FriendManager.Instance.userFriends.Select(static friend => friend.FriendType).ToArray());

    private static (int, string)[] Heard(Bench bench)
    {
        Do(bench, static () => MessageManager.Instance.ListMessagesInChannelFromServer(English, null));
        return Lines(bench);
    }

    /// <summary>Those of neighbors.</summary>
    private static (int, string)[] Lines(Bench bench) => bench.Ask(static () => MessageManager.Instance.publicMessageDict.Values
        .Where(static line => line.UserId < 100).Select(static line => (line.MessageId, line.MessageString)).ToArray());

    private static Bench Listen(Player player)
    {
        Bench bench = player.PlayAboard();
        Do(bench, static () =>
        {
            _ = MessageManager.Instance;
            PusherManager.Instance.SetupPusher();
        });
        bench.Await(() =>
            bench.Ask(() =>
                PusherManager.Instance.IsSubscribed($"private-user-{player.Id}") && PusherManager.Instance.IsSubscribed(English)));
        return bench;
    }

    private void BecomeFriends()
    {
        Do(game, () => FriendManager.Instance.AddFriend(pam.Id));
        Do(other, () => FriendManager.Instance.AcceptFriend(pim.Id));
    }

    private static void Say(Bench bench, string text, string channel) =>
        Do(bench, () => MessageManager.Instance.sendMessageToChannel(channel, text));

    private static void Hears(Bench bench, Func<MessageManager, Dictionary<int, OvMessage>> store, string text)
    {
        bench.Await(() => bench.Ask(() => store(MessageManager.Instance).Values.Any(line => line.MessageString == text)));
        Assert.Equal(1, bench.Ask(() => store(MessageManager.Instance).Values.Count(line => line.MessageString == text)));
    }

    private static void Do(Bench bench, Action action)
    {
        bench.Do(action);
        bench.Settle();
    }
}
