/*
 * Plays the arenas and honor ranks of the league against a local server, as a player who has
 * joined the league in the constructor. Open runs one of the LeagueMenus actions and lets the
 * screen settle. Skip moves time on to get past an arena's rest, a full hour or most of a season.
 * Tests also change the server's records or the client's data directly, to bring about a rival's
 * fight or a lack of arcs.
 */
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Arena;
using Orvane.Game.Regional.League.Ranks;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.League.Arena;

public sealed class ArenaTests : IClassFixture<SharedRegion>
{
    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public ArenaTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(4, server: server);
        visit.Player.JoinLeague(Home);
    }

    private Bench Home => visit.Game;

    [Fact]
    public void An_arena_that_is_clicked_grows_and_whoever_has_no_arcs_is_sent_to_the_shop()
    {
        Open(LeagueMenus.OpenArenas);
        Assert.Equal("10. After You", Home.TextOf("card/titleText"));
        // Gives the row of rank 8 a name of its own, because a click finds its target by name.
        visit.Ask(() =>
            Home.Stage.FindAll<ChinaLeagueRankNewItem>().First(static row => row.RankDesign.Ranking == 8).Object.Name = "otherArena");
        Home.Click("otherArena");
        Home.Run(2);
        Assert.Equal("8. Nice View", Home.TextOf("card/titleText"));
        // Somebody may have fought there just now.
        Home.Skip(TimeSpan.FromMinutes(11));
        // Lowered only in the client's data, which is enough for the challenge to end in an alert.
        visit.Do(() => ChinaLeagueManager.Instance.ChinaLeagueMainData!.ElectricArc = 1);
        Home.Click("challengeButton");
        Assert.True(visit.Ask(() => AlertController.IsAnyAlertOpen));
    }

    [Fact]
    public void The_arenas_open_without_their_honors()
    {
        // Only the request for ranks is refused, and the arenas have to open all the same. The
        // server is shared with the other tests of the class, so the refusal is lifted right after
        // opening.
        server.Refuses = static path => path.EndsWith("/LeagueService/GetRank", StringComparison.Ordinal);
        Open(LeagueMenus.OpenArenas);
        server.Refuses = static _ => false;
        Assert.True(Home.IsShown("ChinaLeagueRankPanel(Clone)"));
    }

    [Fact]
    public void Whoever_comes_too_late_for_an_arena_sees_how_it_stands_now()
    {
        Home.GoToLeague(ChinaLeagueGameType.LeagueGame);
        Open(LeagueMenus.OpenArenas);
        Home.Skip(TimeSpan.FromMinutes(11));
        Home.Run(0.1f);
        // Puts a fight for arena 10 that ends this moment on the server, after the client has
        // loaded its list. The client still believes the arena free and offers the challenge; the
        // server's refusal has to tell of the rest.
        visit.Player.See(static owner =>
            owner.World.Save(new LocalServer.ArenaFight { ArenaFightId = 10, Begin = owner.Now, End = owner.Now }));
        Home.Click("challengeButton");
        Home.Settle(1);
        Assert.Contains("minutes of rest", Home.TextOf("message"));
        Home.Press(Key.Escape);
        Home.Settle(0.5f);
        // The refusal has also refreshed the card, which now shows the time to wait.
        Assert.True(Home.IsShown("coolingTimeText"));
    }

    [Fact]
    public void Whoever_holds_an_arena_gets_honor_at_the_full_hour_and_can_not_challenge_themselves()
    {
        visit.Player.HoldArena(1, TimeSpan.FromMinutes(5));
        Open(LeagueMenus.OpenArenas);
        Assert.True(Home.IsShown("ownText"));
        Assert.Equal("Arena 1", Home.TextOf("theaterRankingText"));
        // An hour ahead is sure to pass a full hour, whatever the time was. The honor is announced
        // briefly, and three seconds later the text tells the time again.
        Home.Skip(TimeSpan.FromHours(1));
        Home.Run(0.5f);
        Assert.Equal("5 honor for arena 1!", Home.TextOf("dominatingTimeText"));
        Home.Run(3);
        Assert.Contains("m ", Home.TextOf("dominatingTimeText"));

        // Nobody holds it longer than the season lasts.
        Assert.StartsWith("Yours until", Home.TextOf("keptUntilText"));
        Assert.DoesNotContain("season", Home.TextOf("keptUntilText"));
        DateTime now = visit.Player.Now;
        // Moves to twelve hours before the first of the next month, when the season ends. From the
        // start of the 10th in a month of 30 days, that is 21 days less 12 hours. An arena won
        // then would be kept beyond the season, so the text has to name the season's end.
        Home.Skip(new DateTime(now.Year, now.Month, 1).AddMonths(1).AddHours(-12) - now);
        visit.Player.HoldArena(1, TimeSpan.FromMinutes(5));
        // The panel is closed and opened again, so that it shows the arena as it is held now.
        Home.Do(MenuPanelController.CloseAllMenuPanels);
        Home.Run(1);
        Open(LeagueMenus.OpenArenas);
        Assert.StartsWith("Yours until the season ends", Home.TextOf("keptUntilText"));
    }

    [Fact]
    public void Another_season_is_marked_once_it_is_there_and_captains_can_be_looked_at()
    {
        Open(LeagueMenus.OpenHonorRanks);
        visit.Ask(() =>
            Home.Stage.FindAll<ChinaLeagueMainRankTitleItem>().First(static tab => tab.Record.Season == 2).Object.Name = "secondSeason");
        Home.Click("secondSeason");
        // Only a short wait: the frame has to mark the chosen season almost at once.
        Home.Settle(0.1f);
        Assert.True(visit.Ask(() => Home.Named("secondSeason").Get<ChinaLeagueMainRankTitleItem>()!.chosenFrame!.Active));
        Home.Click("recordButton");
        Home.Settle(1);
        // Takes the name from the client's rank list, as the leader of that season isn't fixed in
        // the test.
        string best = visit.Ask(static () => ChinaLeagueManager.Instance.ChinaLeagueHonorRankInfo!.RankList[0].UserName!);
        Assert.Contains(best, Home.TextOf("ChinaLeagueMatchInfoPanel(Clone)/nameText"));
    }

    private void Open(Action door)
    {
        Home.Do(door);
        Home.Settle(1);
    }
}
