using Orvane.Game.Settings.Options;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Chat.Public;
using Orvane.Game.Social.Friends;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Social.Chat.Public;

public sealed class ChatWindowTests
{
    private const string Boast = "My ship is <b>fast</b>!";
    private const int SmallestHull = 101;

    /// <summary>Other tests talk in the English channel at the same time.</summary>
    private readonly HomeVisit visit = new(prepare: static player => player.Change<OvUser>(static user => user.LanguageKey = "vi"));

    private Bench Game => visit.Game;

    public ChatWindowTests()
    {
        visit.Do(static () => ChatMenuPanel.Open());
        Game.Run(1);
    }

    [Fact]
    public void What_the_player_types_is_read_below_the_others_as_it_was_typed()
    {
        Game.Named("chatTextField").Get<TextField>()!.Value = Boast;
        Game.Click("chatSendButton");
        Game.Run(1);
        Assert.Equal(Boast.Replace('<', '‹'), Lines()[^1].Text);
        Assert.Equal("", Game.Named("chatTextField").Get<TextField>()!.Value);
    }

    [Fact]
    public void A_line_that_was_refused_stays_in_its_field()
    {
        visit.Player.Change<OvUser>(static user =>
            user.UserStatus |= (int)UserStatus.ManuallyBannedFromChat);
        Game.Named("chatTextField").Get<TextField>()!.Value = Boast;
        Game.Click("chatSendButton");
        Game.Run(1);
        Assert.StartsWith("You can't write to others", Game.TextOf("AlertPanel(Clone)/message"));
        Assert.Equal(Boast, Game.Named("chatTextField").Get<TextField>()!.Value);
    }

    /// <summary>Not even their own words lead them away.</summary>
    [Fact]
    public void Whoever_reads_what_came_before_stays_there_while_others_talk()
    {
        const int First = 1_300_000_000;
        for (int i = 0; i < 50; i++) Hear(i);
        Game.Run(1);
        visit.Do(() => Game.Stage.Find<PublicChatTab>()!.chatList.Share = System.Numerics.Vector2.Zero);
        Game.Run(0.5f);
        string oldest = Lines()[0].Text;
        Hear(50);
        Game.Named("chatTextField").Get<TextField>()!.Value = Boast;
        Game.Click("chatSendButton");
        Game.Run(1);
        Assert.Equal((oldest, "2 new message(s)"), (Lines()[0].Text, Game.TextOf("newMessagesButton")));

        void Hear(int line) => visit.Do(() => MessageManager.Instance.AddNewMessage(new()
        {
            MessageId = First + line, MessageType = MessageType.Public, MessageString = $"Line {line}", UserName = "Pim", UserId = 7,
            MessageDate = My.Now.AddSeconds(line - 50),
        }, isPusher: true));
    }

    [Fact]
    public void The_lines_of_somebody_who_is_blocked_leave_the_chat_and_come_back_at_once()
    {
        string talker = Lines()[^1].Name;
        PickLastLine();
        Assert.Equal(talker, Game.TextOf("senderText"));
        // Who says "No" is where they were.
        Game.ClickThrough("blockButton", "noButton");
        Assert.Equal(talker, Game.TextOf("senderText"));
        Game.Click("blockButton");
        Game.Run(0.5f);
        Game.Click("okButton");
        Game.Run(1);
        Assert.DoesNotContain(Lines(), line => line.Name == talker);
        OvFriend blocked = Assert.Single(visit.Ask(static () => FriendManager.Instance.BlockedFriends.ToArray()));
        // The next game fetches them anew.
        visit.Do(static () =>
        {
            MessageManager.Instance.ForgetPublicChat();
            MessageManager.Instance.ListMessagesInChannelFromServer(Configuration.Instance.PublicChatChannelName, null);
        });
        Game.Settle(1);
        Assert.NotEmpty(Lines());
        Assert.DoesNotContain(Lines(), line => line.Name == talker);
        visit.Do(() => FriendManager.Instance.UnBlockUser(blocked.FriendUserId));
        Game.Settle(1);
        Assert.Contains(Lines(), line => line.Name == talker);
    }

    [Fact]
    public void Escape_closes_what_lies_open_in_the_chat_before_the_chat()
    {
        PickLastLine();
        Assert.True(Game.Named("senderText").IsShown);
        Game.Press(Key.Escape);
        Game.Run(0.5f);
        Assert.False(Game.Named("senderText").IsShown);
        Assert.NotEmpty(Cells());
        PickLastLine();
        Assert.True(Game.Named("senderText").IsShown);
    }

    [Fact]
    public void A_player_who_may_not_report_others_yet_reads_why()
    {
        visit.Do(static () => My.Ship.ShipDesignId = SmallestHull);
        PickLastLine();
        Game.ClickThrough("reportButton", "okButton");
        Assert.Equal("Needs ship level 5", Game.TextOf("AlertPanel(Clone)/message"));
    }

    [Fact]
    public void Another_language_for_the_talk_leaves_whoever_reads_all_players_there()
    {
        visit.Do(() => Game.Stage.Find<PublicChatTab>()!.channelChoice.Value = 1);
        Game.Run(0.2f);
        visit.Do(() => Game.Stage.Find<PublicChatTab>()!.channelChoice.Value = 0);
        Game.Run(0.5f);
        visit.Do(() => Game.Stage.Find<LanguagePanel>()!.Subject.onLanguageSelected("German"));
        Game.Settle(0.5f);
        Assert.Equal((1, "German"), visit.Ask(() => Game.Stage.Find<PublicChatTab>()!.channelChoice is var choice
            ? (choice.Value, choice.Options[2].Label) : default));
    }

    /// <summary>Nor does what was taken back count.</summary>
    [Fact]
    public void The_count_of_announcements_is_shown_once()
    {
        visit.Do(static () => My.User.AllianceId = 4);
        Hear(1, "Tea at four.");
        Assert.Equal("1", Game.TextOf("announcementText"));
        Assert.Equal(0, Waiting());
        Hear(2, "Tea at six.");
        Hear(3, "");
        Assert.Equal(0, Waiting());
        Game.Click("fleetTab");
        Game.Run(0.5f);
        Assert.False(Game.IsShown("announcementIcon"));

        int Waiting() => visit.Ask(static () => MessageManager.Instance.GetAnnouncementMessages());
        void Hear(int id, string text)
        {
            visit.Do(() => MessageManager.Instance.AddNewMessage(new()
            {
                MessageId = id, MessageType = MessageType.Alliance, ActivityType = ActivityType.AllianceAnnouncement,
                MessageString = text, UserId = 5, AllianceId = 4, MessageDate = new(2040, 1, id),
            }, isPusher: true));
            if (id != 2) Game.Run(1);
        }
    }

    private void PickLastLine()
    {
        visit.Do(() => Cells().MaxBy(static cell => cell.Record.MessageDate)!.Pick());
        Game.Run(0.5f);
    }

    private IEnumerable<PublicChatCell> Cells() =>
        Game.Stage.Find<PublicChatTab>()!.Object.GetAllBelow<PublicChatCell>().Where(static cell => cell.Object.IsShown);

    private (string Name, string Text)[] Lines() =>
        visit.Ask(() =>
            Cells().OrderBy(static cell => cell.Record.MessageDate)
                .Select(static cell => (cell.usernameText.Value, cell.messageText.Value)).ToArray());
}
