/*
 * Runs the arena side of the league in a headless game against a local regional server: looking at
 * arenas, holding one, browsing honor ranks and replaying an attack. The constructor builds a
 * server and a visit for every test and signs the player up, so a test begins at home as a member
 * of the league; Open then invokes a menu and gives it time to appear. The replay test also builds
 * a second server with a BattleJudge and a player of its own. The last test needs no game at all
 * and checks how numbers are put into Chinese words.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Arena;
using Orvane.Game.Regional.League.Panels;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.League;

namespace Orvane.Game.Tests.Regional.League;

public sealed class ArenaTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so this server belongs to one case alone
    /// and goes away with it in Dispose.
    /// </summary>
    private readonly RestartingServer server = new(isRegional: true);
    private readonly HomeVisit visit;

    public ArenaTests()
    {
        visit = new(4, server: server);
        visit.Player.JoinLeague(Home);
    }

    private Bench Home => visit.Game;

    public void Dispose() => server.Dispose();

    [Fact]
    public void An_arena_that_is_clicked_comes_to_the_middle_and_whoever_has_no_arcs_is_sent_to_the_shop()
    {
        Open(LeagueDoors.OpenArenas);
        Assert.Equal("Arena 1", Home.TextOf("card/titleText"));
        // Click finds an object by its name, so the row whose ranking is 4 gets a name of its own
        // before it is clicked.
        visit.Ask(() => Home.Stage.FindAll<ChinaLeagueRankNewItem>().First(static row => row.RankDesign.Ranking == 4).Object.Name = "fourthArena");
        Home.Click("fourthArena");
        Home.Run(2);
        Assert.Equal("Arena 4", Home.TextOf("card/titleText"));
        // Somebody may have fought there just now.
        Home.Skip(TimeSpan.FromMinutes(11));
        // The arc is set only in the client's data, without the server being asked. With that
        // single arc the challenge button is expected to open an alert rather than a battle.
        visit.Ask(() => ChinaLeagueManager.Instance.ChinaLeagueMainData!.ElectricArc = 1);
        Home.Click("challengeButton");
        Assert.True(visit.Ask(() => AlertController.IsAnyAlertOpen));
    }

    [Fact]
    public void Whoever_holds_an_arena_gets_honor_at_the_full_hour_and_can_not_challenge_themselves()
    {
        // A season is the year times 100 plus the month, so month 3 of year 2000 would be 200003.
        // The stay began five minutes ago and ends tomorrow, which puts the full hour that is
        // skipped to below well inside it.
        visit.Player.See(static owner => owner.Save(new LocalServer.ArenaStay { Season = (owner.Now.Year * 100) + owner.Now.Month, ArenaId = 1, UserId = owner.Id, Begin = owner.Now.AddMinutes(-5), End = owner.Now.AddDays(1) }));
        Open(LeagueDoors.OpenArenas);
        Assert.True(Home.IsShown("ownText"));
        Assert.Equal("Arena 1", Home.TextOf("theaterRankingText"));
        Home.Skip(TimeSpan.FromHours(1));
        // The honor message is short-lived: it is read half a second after the skip, and three
        // seconds later the same text is expected to show a time in minutes again.
        Home.Run(0.5f);
        Assert.Equal("5 honor for arena 1!", Home.TextOf("dominatingTimeText"));
        Home.Run(3);
        Assert.Contains("min", Home.TextOf("dominatingTimeText"));
    }

    [Fact]
    public void Another_season_is_marked_once_it_is_there_and_captains_can_be_looked_at()
    {
        Open(LeagueDoors.OpenHonorRanks);
        visit.Ask(() => Home.Stage.FindAll<ChinaLeagueMainRankTitleItem>().First(static tab => tab.Record.Season == 2).Object.Name = "secondSeason");
        Home.Click("secondSeason");
        Home.Settle();
        Home.Run(0.1f);
        Assert.True(visit.Ask(() => Home.Named("secondSeason").Get<ChinaLeagueMainRankTitleItem>()!.chosenFrame!.Active));
        Home.Click("recordButton");
        Home.Settle();
        Home.Run(1);
        // The expected captain is read from the rank list that the client holds, so the test does
        // not depend on whom the server puts first.
        string best = visit.Ask(static () => ChinaLeagueManager.Instance.ChinaLeagueHonorRankInfo!.RankList[0].UserName!);
        Assert.Contains(best, Home.TextOf("ChinaLeagueMatchInfoPanel(Clone)/nameText"));
    }

    [Fact]
    public void An_attack_on_the_players_arena_is_watched_from_the_league_and_leads_back_there()
    {
        using RestartingServer quick = new(judge: new BattleJudge(), isRegional: true);
        Player holder = Player.AtHome(4, quick);
        OvUser user = holder.Get<OvUser>();
        user.LastHeartBeatDate = holder.Now;
        holder.Save(user);
        // All of this is saved before the game starts. The stay has 24 hours left and the clock
        // then moves 23, so its term still runs when the holder comes back.
        holder.Save(new LocalServer.ArenaStay { Season = (holder.Now.Year * 100) + holder.Now.Month, ArenaId = 5, UserId = holder.Id, Begin = holder.Now.AddHours(-1), End = holder.Now.AddDays(1) });
        holder.Clock.Move(TimeSpan.FromHours(23));
        Bench game = holder.Start();
        game.Run(20);
        holder.JoinLeague(game);
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        game.Game.Do(LeagueDoors.OpenBattleLog);
        game.Settle();
        game.Run(1);
        // What has come aboard meanwhile is told first.
        if (game.IsShown("RewardsAlertPanel(Clone)")) game.Game.Do(() => game.Named("RewardsAlertPanel(Clone)").Destroy());
        game.Run(0.1f);
        game.Click("replayButton");
        game.Run(15);
        // In the replay the roles are as in the recorded battle: the ship shown as the target has
        // to be the one that attacked. This is compared before the battle is started from the
        // matchmaking scene.
        game.Game.Do(() => Assert.Equal(BattleManager.Instance.currentBattle!.AttackingShipName, game.Stage.Find<MatchmakingController>()!.TargetOvShip!.ShipName));
        game.Click("matchmakingStartBattleButton");
        // Waits at most 60 game seconds, one at a time, and stops as soon as the battle offers its
        // way out.
        for (int i = 0; i < 60 && !game.IsShown("escapeButton"); i++) game.Run(1);
        game.Run(5);
        game.Click("escapeButton");
        game.Run(8);
        Assert.Equal("LeagueMainScene", game.Stage.Scenes.Active.Name);
    }

    /// <summary>
    /// The rows pin down the converter's own habits: 10 alone is 十 but 11 is 一十一, and a gap of
    /// zeros gives one 零, as in 105. The last row, a one with twelve zeros, is answered with an
    /// empty text.
    /// </summary>
    [Theory]
    [InlineData(0, "零")]
    [InlineData(10, "十")]
    [InlineData(11, "一十一")]
    [InlineData(20, "二十")]
    [InlineData(105, "一百零五")]
    [InlineData(110, "一百一十")]
    [InlineData(1010, "一千零一十")]
    [InlineData(1023, "一千零二十三")]
    [InlineData(10010, "一万零十")]
    [InlineData(12345, "一万二千三百四十五")]
    [InlineData(100010, "十万零十")]
    [InlineData(12345678, "一千二百三十四万五千六百七十八")]
    [InlineData(100000001, "一亿零一")]
    [InlineData(123456789, "一亿二千三百四十五万六千七百八十九")]
    [InlineData(1000000000000, "")]
    public void Arenas_are_counted_in_words(long number, string words) => Assert.Equal(words, ChinaLeagueRankPanel.ParseNumberToChinese(number));

    private void Open(Action door)
    {
        Home.Game.Do(door);
        Home.Settle();
        Home.Run(1);
    }
}
