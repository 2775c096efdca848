using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Competition.Tournaments;

/// <summary>A year of tournaments, as a captain hears of them.</summary>
public sealed class MonthEndTests
{
    [Fact]
    public void Each_month_that_a_captain_was_there_for_brings_one_prize_and_brings_it_once()
    {
        Player player = Player.AtHome(shipLevel: 3);
        for (int month = 0; month <= 12; month++)
        {
            player.Ask("/MessageService/ListImportantMessagesForUser");
            player.Ask("/MessageService/ListImportantMessagesForUser");
            List<OvMessage> results = player.All<OvMessage>().FindAll(static message => message.MessageType == MessageType.Tournament);
            Assert.Equal(month, results.Count);
            foreach (OvMessage result in results) Assert.NotEmpty(result.ActivityArgument);
            // The clock may also have been wrong for a while.
            player.Clock.Move(player.Now.AddMonths(-1) - player.Now);
            player.Ask("/MessageService/ListImportantMessagesForUser");
            player.Clock.Move(player.Now.AddMonths(2) - player.Now);
        }

        int id = player.All<OvMessage>().First(static message => message.MessageType == MessageType.Tournament).MessageId;
        int before = player.Get<OvUser>().Points;
        player.Ask("/MessageService/ActionMessage", ("messageId", id));
        int after = player.Get<OvUser>().Points;
        player.Ask("/MessageService/ActionMessage", ("messageId", id));
        Assert.True(after > before);
        Assert.Equal(after, player.Get<OvUser>().Points);
    }

    [Fact]
    public void The_result_is_shown_before_the_captain_comes_home_to_a_new_month()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(3, server);
        player.Ask("/MessageService/ListImportantMessagesForUser");
        OvUser best = player.Get<OvUser>();
        // Twenty others have more, so this is the best of the second division.
        best.Trophy = 2000;
        best.AllianceScore = 12;
        player.Save(best);
        player.Clock.Move(TimeSpan.FromDays(40));
        Bench game = player.Start();
        game.Run(20);
        Assert.Equal(("TournamentRewardScene", "Ranked #1 in Night Owls"),
            (game.Stage.Scenes.Active.Name, game.TextOf("rewardTopPanelText")));

        // Prizes that nobody hands out just now come as soon as the server is back.
        server.Stop();
        game.Press(Key.Enter);
        game.RunUntilShown("DisconnectionPanel(Clone)/panel");
        server.Restart();
        game.RunUntilHome();
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        int points = 0;
        game.Do(() =>
        {
            OvUser user = My.User;
            points = user.Points;
            Assert.Equal((1750, 0, 12), (user.Trophy, user.AllianceScore, user.ChampionshipScore));
        });
        Assert.Equal(player.Get<OvUser>().Points, points);
        Assert.NotEqual(0, points);
    }

    [Fact]
    public void Whoever_comes_home_to_two_messages_hears_only_the_first_which_names_the_button()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server, RoomType.Council);
        OvMessage second = ResultsOf(player)[^1];
        second.ActivityType = ActivityType.AllianceQualified;
        player.Save(second);
        Bench game = player.Start();
        for (int results = 0; results < 2; results++)
        {
            game.RunUntilShown("continueButton");
            game.Run(1);
            Assert.Equal((results == 1, "Collect"), (game.IsShown("qualifyContainer"), game.TextOf("continueButtonText")));
            Assert.Single(game.Sounds.Played, static sound => sound == "Victory.ogg");
            game.Click("continueButton");
        }
        game.RunUntilHome();
    }

    [Fact]
    public void A_result_shows_no_other_ones_prizes_and_no_note_lies_over_it()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server, RoomType.Council);
        OvMessage[] results = ResultsOf(player);
        for (int i = 0; i < results.Length; i++)
        {
            results[i].ActivityArgument = i == 0 ? "points:30|ridudiv:20" : "points:7";
            player.Save(results[i]);
        }
        player.Do(static own => Inbox.TellAtOnce(own, $"The roof is dry."));
        Bench game = player.Start();
        game.RunUntilShown("continueButton");
        game.Run(0.4f);
        game.Click("continueButton");
        game.Run(4);
        Assert.Equal("7", Assert.Single(game.Stage.Find<TournamentRewardSceneController>()!.rewardItems,
            static item => item.Object.IsShown).Object.GetBelow<Text>()!.Value);
        Assert.Null(game.Stage.Find<InboxChatCell>());
        game.Click("continueButton");
        game.RunUntilHome();
        game.RunUntil(() => game.Stage.Find<InboxChatCell>() != null);
    }

    /// <summary>The letters that somebody has after a while away whose fleet was founded in time.</summary>
    private static OvMessage[] ResultsOf(Player player)
    {
        player.Found("The Wet Paint");
        player.Ask("/MessageService/ListImportantMessagesForUser");
        player.Clock.Move(TimeSpan.FromDays(40));
        player.Ask("/MessageService/ListImportantMessagesForUser");
        return [.. player.All<OvMessage>().Where(static message => message.MessageType == MessageType.Tournament)];
    }
}
