using Orvane.Game.Engine.Menus;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Chat.Public;
using Orvane.Game.Social.Friends;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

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

    [Fact]
    public void The_lines_of_somebody_who_is_blocked_leave_the_chat_at_once()
    {
        string talker = Lines()[^1].Name;
        PickLastLine();
        Assert.Equal(talker, Game.TextOf("senderText"));
        Game.Click("blockButton");
        Game.Run(0.5f);
        Game.Click("okButton");
        Game.Run(1);
        Assert.DoesNotContain(Lines(), line => line.Name == talker);
        Assert.Single(visit.Ask(static () => FriendManager.Instance.BlockedFriends.ToArray()));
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
