using System.Xml.Linq;
using Orvane.Game.SeasonPass;
using Orvane.Game.Settings.News;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Chat.Fleet;
using Orvane.Game.Social.Friends;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Social.Chat.Fleet;

/// <summary>In a fleet of neighbors, who bring a gift each week.</summary>
public sealed class FleetChatTests
{
    private const int BorrowedLadders = 4;

    private readonly HomeVisit visit = new(prepare: static player => Join(player, AllianceMembership.Commander));

    private Bench Game => visit.Game;

    public FleetChatTests()
    {
        visit.Do(static () => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Alliance, playSound: false));
        Game.Run(1);
    }

    [Fact]
    public void A_member_takes_one_share_of_a_gift_and_leaves_the_rest_to_others()
    {
        AllianceChatCell line = Cells().Single(static cell => cell.Record.ActivityType == ActivityType.Gift);
        OvMessage gift = visit.Ask(() => line.Record);
        int design = gift.ActivityArgumentResourceGroup[0].resourceId;
        // Members whom other tests play may have had theirs.
        (int left, int all) = (gift.GetCurrentFleetGiftQuantity(), gift.GetMaxFleetGiftQuantity());
        int owned = Owned(design);
        // Whoever comes home reads of it, whatever was said last.
        foreach (bool isShown in new[] { false, true }) visit.Do(() => Game.Named("stardateText").Active = isShown);
        Assert.Contains("gifts", Game.TextOf("stardateText"), StringComparison.Ordinal);
        Game.Click("fleetGiftButton");
        Game.Run(0.6f);
        Assert.True(Game.IsShown("BPItemInfoPanel(Clone)"));
        visit.Do(static () => BPItemInfoPanel.Shown!.HandleClose());
        visit.Do(() => line.Pick());
        Game.Run(0.6f);
        Game.Click("collectGiftButton");
        Game.Settle();
        Game.Run(0.1f);
        Assert.True(Game.IsShown("Notice"));
        Game.Run(1.2f);
        Assert.Equal((owned + 1, owned + 1), (Owned(design), visit.Aboard(design)));
        Assert.True(visit.Ask(() => My.Ship.OvMainItems.Single(item => item.ItemDesignId == design).IsNewThisSession));
        Assert.Equal("COLLECTED", Game.TextOf("collectedButtonText"));
        Assert.DoesNotContain("gifts", Game.TextOf("stardateText"), StringComparison.Ordinal);
        Assert.NotNull(visit.Player.Ask("/MessageService/CollectGiftReward", ("messageId", gift.MessageId)).Refusal());

        Player other = Player.AtHome();
        Join(other, AllianceMembership.Ensign);
        XElement reply = other.Ask("/MessageService/CollectGiftReward", ("messageId", gift.MessageId));
        OvMessage seen = OvObject.Deserialize<OvMessage>($"{reply.Element("Message")}")!;
        Assert.Equal((left - 2, all), (seen.GetCurrentFleetGiftQuantity(), seen.GetMaxFleetGiftQuantity()));
    }

    [Fact]
    public void An_open_gift_shows_what_others_take_meanwhile()
    {
        const int Gift = 1_300_000_000;
        Hear("item:5x1", "");
        visit.Do(() => Cells().Single(static cell => cell.Record.MessageId == Gift).Pick());
        Game.Run(0.6f);
        Assert.True(Game.Named("collectGiftButton").Get<Button>()!.IsUsable);
        Hear("item:5x0", "Pam");
        Assert.Equal(("<color=yellow>0</color>/1 left", false), (Game.TextOf("ChatAllianceGiftMenuPanel(Clone)/giftLeftText"),
            Game.Named("collectGiftButton").Get<Button>()!.IsUsable));

        void Hear(string left, string takers)
        {
            visit.Do(() => MessageManager.Instance.AddNewMessage(new()
            {
                MessageId = Gift, MessageType = MessageType.Alliance, ActivityType = ActivityType.Gift, UserId = 7, UserName = "Pim",
                ActivityArgument = left, MessageString = takers, MessageDate = My.Now,
            }, isPusher: true));
            Game.Run(0.5f);
        }
    }

    [Theory]
    [InlineData(AllianceMembership.Commander, "Pim has been approved")]
    [InlineData(AllianceMembership.Major, "Pim would like to join.")]
    public void Those_who_decide_about_applicants_read_what_came_of_it(AllianceMembership rank, string line)
    {
        const int First = 1_300_000_000;
        visit.Do(() => My.User.AllianceMembership = rank);
        Hear(First, ActivityType.Application, new() { UserId = 7, UserName = "Pim", MessageString = "Pim would like to join." });
        Assert.Equal(rank > AllianceMembership.Major, Game.IsShown("acceptMemberButton"));
        Hear(First + 1, ActivityType.MembershipChanged, new() { ToUserId = 7, ActivityArgument = "Ensign", MessageString = "Welcome." });
        Assert.Equal((line, false),
            (Cells().Single(static cell => cell.Record.MessageId == First).messageText.Value, Game.IsShown("acceptMemberButton")));

        void Hear(int id, ActivityType type, OvMessage message)
        {
            (message.MessageId, message.MessageType, message.ActivityType) = (id, MessageType.Alliance, type);
            visit.Do(() =>
            {
                message.MessageDate = My.Now;
                MessageManager.Instance.AddNewMessage(message, isPusher: true);
            });
            Game.Run(0.5f);
        }
    }

    [Fact]
    public void An_applicant_whom_the_officer_has_blocked_is_neither_shown_nor_counted()
    {
        const int Pim = 7;
        visit.Do(static () => FriendManager.Instance.BlockUser(Pim, 0, "Pim"));
        Game.Settle();
        Assert.Equal((0, 1), (Knock(Pim), Knock(Pim + 1)));

        int Knock(int captain) => visit.Ask(() =>
        {
            int before = MessageManager.Instance.GetAnnouncementMessages();
            MessageManager.Instance.AddNewMessage(new()
            {
                MessageId = 1_300_000_000 + captain, MessageType = MessageType.Alliance, ActivityType = ActivityType.Application,
                UserId = captain, MessageString = "Somebody would like to join.", MessageDate = new(2040, 1, captain),
            }, isPusher: true);
            return MessageManager.Instance.GetAnnouncementMessages() - before;
        });
    }

    [Fact]
    public void A_starbase_that_tells_of_a_raid_is_looked_at_but_neither_befriended_nor_blocked()
    {
        const int First = 1_300_000_000;
        visit.Do(static () => MessageManager.Instance.AddNewMessage(new()
        {
            MessageId = First, MessageType = MessageType.Alliance, UserId = My.Fleet!.AllianceShipUserId, UserName = "Borrowed Ladders",
            MessageString = "Pim has attacked our starbase. It stood its ground.", MessageDate = My.Now,
        }, isPusher: true));
        Game.Run(0.5f);
        visit.Do(() => Cells().Single(static cell => cell.Record.MessageId == First).Pick());
        Game.Run(0.5f);
        Assert.Equal(["viewShipButton"], new[] { "friendButton", "blockButton", "reportButton", "viewShipButton" }
            .Where(name => Game.Named(name).Get<Button>()!.IsUsable));
    }

    [Fact]
    public void An_applicant_is_answered_once()
    {
        visit.Do(static () => MessageManager.Instance.AddNewMessage(new()
        {
            MessageId = 1_300_000_000, MessageType = MessageType.Alliance, ActivityType = ActivityType.Application, UserId = 7,
            UserName = "Pim", MessageString = "Pim would like to join.", MessageDate = My.Now,
        }, isPusher: true));
        Game.Run(0.5f);
        Game.WaitsForAnswers = false;
        using (visit.Player.HoldAnswers())
        {
            Game.Click("acceptMemberButton");
            Game.Run(0.5f);
            Assert.False(Game.Named("acceptMemberButton").Get<Button>()!.IsUsable);
        }
        Game.WaitsForAnswers = true;
        Game.Settle();
    }

    [Fact]
    public void What_lies_open_beside_a_line_stays_when_somebody_talks_but_goes_with_the_wheel()
    {
        const int First = 1_300_000_000;
        for (int i = 0; i < 15; i++) Hear(i);
        visit.Do(() => Cells().First(static cell => cell.Record.UserId == 7).Pick());
        Game.Run(0.5f);
        Hear(30);
        Game.Run(0.5f);
        Assert.True(Game.IsShown("senderText"));
        visit.Do(() => Game.Stage.Find<AllianceChatTab>()!.chatList.Scroll -= new System.Numerics.Vector2(0, 32));
        Game.Run(0.5f);
        Assert.False(Game.IsShown("senderText"));

        void Hear(int line)
        {
            visit.Do(() => MessageManager.Instance.AddNewMessage(new()
            {
                MessageId = First + line, MessageType = MessageType.Alliance, MessageString = $"Line {line}", UserName = "Pim", UserId = 7,
                MessageDate = My.Now.AddMinutes(line),
            }, isPusher: true));
            Game.Run(0.1f);
        }
    }

    [Fact]
    public void Gifts_stay_below_the_talk_also_from_somebody_who_is_blocked_until_they_are_over()
    {
        const int Stranger = 7, First = 1_300_000_000, Waiting = First + 5, Over = First + 6;
        visit.Do(static () =>
        {
            FriendManager.Instance.userFriends.Add(new() { FriendUserId = Stranger, FriendType = FriendType.Ignore });
            int player = My.User.Id;
            (int, string, int)[] gifts = [(First, "", 0), (First + 1, $"{player}", 6), (Waiting, "", 8), (Over, $"{player}", 8)];
            foreach ((int id, string taken, int days) in gifts)
                MessageManager.Instance.AddNewMessage(new()
                {
                    MessageId = id, MessageType = MessageType.Alliance, ActivityType = ActivityType.Gift, UserId = Stranger,
                    ActivityArgument = "item:5x3", Argument = taken, MessageDate = My.Now.AddDays(-days),
                }, isPusher: false);
            MessageManager.Instance.AddNewMessage(new()
            {
                MessageId = First + 2, MessageType = MessageType.Alliance, MessageString = "Kettle?", MessageDate = My.Now.AddMinutes(1),
            }, isPusher: false);
            foreach ((int id, ActivityType kind) in new[] { (3, ActivityType.None), (4, ActivityType.MembershipChanged) })
                MessageManager.Instance.AddNewMessage(new()
                {
                    MessageId = First + id, MessageType = MessageType.Alliance, ActivityType = kind, UserId = Stranger,
                    MessageString = "Pim is the Fleet Admiral now.", MessageDate = My.Now,
                }, isPusher: false);
        });
        Game.Run(1);
        int[] order = visit.Ask(() => Cells().OrderByDescending(static cell => cell.Object.Box.WorldPosition.Y)
            .Select(static cell => cell.Record.MessageId).ToArray());
        Assert.All([First, First + 1, Waiting], gift => Assert.True(Array.IndexOf(order, First + 2) < Array.IndexOf(order, gift)));
        Assert.DoesNotContain(Over, order);
        Assert.DoesNotContain(First + 3, order);
        Assert.DoesNotContain(First + 4, order);
    }

    [Fact]
    public void The_last_line_says_who_speaks_until_the_chat_is_muted()
    {
        (MessageType Type, string Words)[] all =
            [(MessageType.Alliance, "Has left the fleet."), (MessageType.Alliance, "Pimento?"), (MessageType.Private, "Pim is tired.")];
        Assert.Equal(["Pim: Has left the fleet.", "Pim: Pimento?", "Pim: Pim is tired."], all.Select(line =>
        {
            visit.Do(() => Game.Stage.Find<MessageReceivedHelper>()!
                .NewMessageReceived(new() { MessageType = line.Type, UserName = "Pim", MessageString = line.Words }, isPusher: true));
            return Game.TextOf("stardateText");
        }));
        visit.Do(static () => My.User.UserStatus |= (int)UserStatus.MutePublicChat);
        Game.Run(0.1f);
        Assert.StartsWith("Stardate", Game.TextOf("stardateText"));
    }

    [Fact]
    public void The_last_line_goes_once_its_speaker_is_blocked()
    {
        const int Pim = 7;
        visit.Do(static () => MessageManager.Instance.AddNewMessage(new()
        {
            MessageId = 7, MessageType = MessageType.Public, UserId = Pim, UserName = "Pim", MessageString = "Hello!", MessageDate = My.Now,
        }, isPusher: true));
        Assert.Equal("Pim: Hello!", Game.TextOf("stardateText"));
        visit.Do(static () => FriendManager.Instance.BlockUser(Pim, 7, "Pim"));
        Game.Run(0.1f);
        Assert.DoesNotContain("Pim", Game.TextOf("stardateText"));
    }

    [Fact]
    public void The_fleet_hears_what_somebody_gives_unless_that_is_muted()
    {
        const string deed = "Pim has given the fleet 7 ridudiv.";
        visit.Do(static () =>
            MessageManager.Instance.AddNewMessage(new()
            {
                MessageId = 7,
                MessageType = MessageType.Alliance,
                ActivityType = ActivityType.Donated,
                MessageString = deed,
                MessageDate = My.Now,
            }, isPusher: true));
        Game.Run(1);
        Assert.Contains(Cells(), cell => cell.messageText.Value == deed);
        visit.Do(static () => My.User.UserStatus |= (int)UserStatus.MuteDonation);
        Game.Run(1);
        Assert.DoesNotContain(Cells(), cell => cell.messageText.Value == deed);
    }

    [Fact]
    public void Members_hear_each_other_and_those_at_the_door_hear_nothing()
    {
        Game.Named("chatTextField").Get<TextField>()!.Value = "Kettle is on.";
        Game.Click("chatSendButton");
        Game.Run(1);
        Assert.Contains(Cells(), static cell => cell.messageText.Value == "Kettle is on.");
        Player other = Player.AtHome();
        Join(other, AllianceMembership.Candidate);
        Assert.Equal("This channel is somebody else's.", Listen());
        Join(other, AllianceMembership.Ensign);
        Assert.Null(Listen());

        string? Listen() =>
            other.Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", $"alliance-{BorrowedLadders}")).Refusal();
    }

    private static void Join(Player player, AllianceMembership rank)
    {
        OvUser user = player.Get<OvUser>();
        user.AllianceId = BorrowedLadders;
        user.AllianceMembership = rank;
        player.Save(user);
    }

    private int Owned(int design) =>
        visit.Player.All<OvMainItem>().Where(item => item.ItemDesignId == design).Sum(static item => item.Quantity);

    private AllianceChatCell[] Cells() =>
        visit.Ask(() =>
            Game.Stage.Find<AllianceChatTab>()!.Object.GetAllBelow<AllianceChatCell>().Where(static cell => cell.Object.IsShown).ToArray());
}
