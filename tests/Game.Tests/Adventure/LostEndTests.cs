using Orvane.Game.Adventure.Story;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.Game.Tests.Adventure.Fights;

namespace Orvane.Game.Tests.Adventure;

/// <summary>The server is away just when a mission ends that only the game has seen.</summary>
public sealed class LostEndTests : IDisposable
{
    private readonly RestartingServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_won_fight_counts_at_the_next_start_when_the_server_was_away()
    {
        Player player = Player.AtHome(10, server).ReadyFor(EasyFight.Stamp);
        player.Data = new MemoryFiles();
        Bench game = WinUnheard(player);
        int before = Learned(player);
        game = player.Start();
        game.RunUntilShown("AlertPanel(Clone)");
        Assert.Equal("It counts now: the server has heard how it ended.", game.TextOf("AlertPanel(Clone)/message"));
        game.Click("AlertPanel(Clone)/button");
        game.RunUntilHome();
        Assert.Equal(OutcomeType.AttackerWon, player.All<OvBattle>().Single().OutcomeType);
        Assert.True(Learned(player) > before);
        game.Do(() => Assert.Equal(Learned(player), My.Ship.OvMainCharacters.Sum(static member => member.Xp)));

        // Once is enough.
        game = player.Start();
        game.RunUntilHome();
        Assert.False(game.IsShown("AlertPanel(Clone)"));
    }

    [Fact]
    public void A_fight_that_was_given_up_elsewhere_is_said_not_to_count()
    {
        Player player = Player.AtHome(10, server).ReadyFor(EasyFight.Stamp);
        player.Data = new MemoryFiles();
        WinUnheard(player);
        player.Do(static own => own.Delete(own.Get<OvBattle>()));
        Bench game = player.Start();
        game.RunUntilShown("AlertPanel(Clone)");
        Assert.Equal("Your last mission could not be counted. That isn't there any more.", game.TextOf("AlertPanel(Clone)/message"));
        game.Click("AlertPanel(Clone)/button");
        game.RunUntilHome();
    }

    /// <summary>The first time nobody heard it; the second time the server did, and nobody heard its answer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_choice_without_an_answer_is_made_once_and_the_story_goes_on(bool isHeard)
    {
        Player player = Player.AtHome(10, server).ReadyFor(EasyFight.Stamp);
        Bench game = player.PlayAboard();
        game.GoToMission(EasyFight.Stamp);
        if (isHeard) server.Loses = static path => path.Contains("SelectEvent", StringComparison.Ordinal);
        else server.Stop();
        string silence = "DisconnectionPanel(Clone)/panel";
        for (int taps = 0; taps < 80 && !game.IsShown(silence); taps++)
        {
            string next = game.Stage.Find<StorySelection>()?.Object.Name
                ?? (game.IsShown("continueButton") ? "continueButton" : "storyTapButton");
            if (game.IsWithinReach(game.Named(next))) game.Click(next);
            game.Run(1);
        }
        Assert.True(game.IsShown(silence));
        server.Loses = static _ => false;
        server.Restart();
        game.RunUntil(() => !game.IsShown(silence));
        game.Run(5);
        Assert.Equal("InspectScene", game.Stage.Scenes.Active.Name);
        Assert.Single(player.All<OvBattle>(), static battle => !battle.IsExpedition);
    }

    [Fact]
    public void A_fight_that_broke_off_with_the_game_never_was_and_the_player_reads_so_until_they_have()
    {
        Player player = Player.AtHome(10, server).ReadyFor(EasyFight.Stamp);
        EasyFight.Begin(player);
        // The first start ends before anybody is home.
        player.ComeBack();
        player.Ask("/MessageService/ListImportantMessagesForUser");
        Assert.Empty(player.All<OvBattle>());
        Bench game = player.Start();
        game.RunUntilHome();
        game.RunUntil(() => game.Stage.FindAll<InboxChatCell>().Any(static note => note.Record.MessageString.Contains("broke off")), 20);
        game.Settle(1);
        Assert.False(Assert.Single(player.All<OvMessage>(), IsAboutFight).IsUnread);

        static bool IsAboutFight(OvMessage letter) => letter.MessageString.Contains("broke off", StringComparison.Ordinal);
    }

    [Fact]
    public void What_the_server_has_heard_is_not_told_again_even_if_the_game_breaks_off_then()
    {
        Player player = Player.AtHome(10, server).ReadyFor(EasyFight.Stamp);
        player.Data = new MemoryFiles();
        Bench game = EasyFight.Begin(player);
        game.Click("autoBattleButton");
        game.RunUntil(() => player.All<OvBattle>().Single().OutcomeType == OutcomeType.AttackerWon);
        game.Run(1);

        game = player.Start();
        game.RunUntilHome();
        Assert.False(game.IsShown("AlertPanel(Clone)"));
    }

    private Bench WinUnheard(Player player)
    {
        Bench game = EasyFight.Begin(player);
        server.Stop();
        game.Click("autoBattleButton");
        game.RunUntilShown("DisconnectionPanel(Clone)/panel");
        server.Restart();
        return game;
    }

    private static int Learned(Player player) => player.All<OvMainCharacter>().Sum(static member => member.Xp);
}
