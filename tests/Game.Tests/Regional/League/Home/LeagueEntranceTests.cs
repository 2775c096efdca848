/*
 * Tests the step from home into the league when it breaks off or when a season ends around it. The
 * first test uses a game from the shared fixture; the others build a regional server and sign the
 * player up, because they refuse requests or skip past the end of a season. They call the handlers
 * of the entrance and of the league's menus, let the game settle, and read scene, ship and season
 * from the running client.
 */
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Entrance;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.League.Home;

public sealed class LeagueEntranceTests(SharedGame shared) : IClassFixture<SharedGame>
{
    /// <summary>
    /// With None the way ends without a word, while the two real games raise an alert that has to
    /// be closed before anything else can be clicked.
    /// </summary>
    [Theory]
    [InlineData(ChinaLeagueGameType.None, false)]
    [InlineData(ChinaLeagueGameType.LeagueGame, true)]
    [InlineData(ChinaLeagueGameType.BrawlGame, true)]
    public void A_way_into_the_league_that_ends_early_leaves_the_player_at_home_and_able_to_act(ChinaLeagueGameType game, bool isTold)
    {
        HomeVisit visit = shared.ComeHome();
        Bench home = visit.Game;
        home.Do(() => LeagueEntrance.Instance!.LoadShipList(game));
        home.Run(1);
        Assert.Equal(isTold, visit.Ask(() => AlertController.IsAnyAlertOpen));
        if (isTold) home.Press(Key.Escape);
        home.Run(1);
        // That the options still open shows that nothing left over from the broken way keeps the
        // player from clicking.
        home.Click("optionsButton");
        home.Run(1);
        Assert.True(visit.Ask(() => MenuPanelController.IsMenuPanelOpen));
    }

    [Fact]
    public void Wherever_the_way_ends_the_player_is_still_aboard_their_own_ship()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        // Remembered before the first attempt, because a way that breaks off halfway must not
        // leave the league's ship in My.Ship.
        int own = visit.Ask(static () => My.Ship.ShipId);
        Assert.All(["GetShipList", "GetShipByUserId", "GetDailySuppliesSetting"], request =>
        {
            // Each pass refuses another request, so the way ends at a different step. The
            // assignment replaces the rule of the pass before, and ComeBack at the end of a pass
            // prepares the visit for the next one.
            server.Refuses = path => path.EndsWith(request, StringComparison.Ordinal);
            visit.Do(static () => LeagueEntrance.Instance!.LoadShipList(ChinaLeagueGameType.LeagueGame));
            visit.Game.Run(5);
            Assert.Equal(("MainScene", own, true),
                visit.Ask(() => (visit.Game.Stage.Scenes.Active.Name, My.Ship.ShipId, AlertController.IsAnyAlertOpen)));
            visit.ComeBack();
        });
    }

    [Fact]
    public void Whoever_stays_at_home_past_the_end_of_a_season_finds_the_next_one()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        int season = visit.Ask(static () => ChinaLeagueManager.Instance.chinaLeagueDataList[0].Season);
        visit.Game.Skip(TimeSpan.FromDays(30));
        visit.Do(static () => LeagueEntrance.Instance!.OnClickGotoLeagueSceneButton(1));
        visit.Game.Settle();
        // The list holds two games, and both have to be in the new season.
        Assert.Equal([season + 1, season + 1],
            visit.Ask(static () => ChinaLeagueManager.Instance.chinaLeagueDataList.ConvertAll(static game => game.Season)));
    }

    [Fact]
    public void Whoever_stands_at_the_entrance_when_a_season_ends_sees_the_next_one_come()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        visit.Do(static () => LeagueEntrance.Instance!.OnClickGotoLeagueSceneButton(1));
        visit.Game.Settle();
        (int season, TimeSpan left) = visit.Ask(static () =>
            ChinaLeagueManager.Instance.chinaLeagueDataList[0] is var game ? (game.Season, game.EndTimeDate - My.Now) : default);
        // Into its last second.
        visit.Game.Skip(left);
        // Five rounds give the client 2.5 seconds to pass the end of the season, each followed by
        // settling so that the new list can arrive.
        for (int i = 0; i < 5; i++)
        {
            visit.Game.Run(0.5f);
            visit.Game.Settle();
        }
        // Seasons run from 1 to 12 here: 3 is followed by 4, and 12 by 12 % 12 + 1 = 1.
        Assert.Equal(season % 12 + 1, visit.Ask(static () => ChinaLeagueManager.Instance.chinaLeagueDataList[0].Season));
    }

    [Theory]
    [InlineData(ChinaLeagueGameType.LeagueGame, false)]
    [InlineData(ChinaLeagueGameType.LeagueGame, true)]
    [InlineData(ChinaLeagueGameType.BrawlGame, false)]
    public void Whoever_stays_in_the_league_past_the_end_of_a_season_is_shown_the_way_into_the_next(
        ChinaLeagueGameType kind, bool looksAtArenas)
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(server: server);
        visit.Player.JoinLeague(visit.Game);
        visit.Game.GoToLeague(kind);
        // The arenas are opened either before the season ends, so that the panel on screen is out
        // of date, or only afterwards. The challenge has to notice the new season both ways.
        if (looksAtArenas) OpenArenas();
        visit.Game.Skip(TimeSpan.FromDays(30));
        if (kind == ChinaLeagueGameType.LeagueGame)
        {
            if (!looksAtArenas) OpenArenas();
            visit.Game.Click("challengeButton");
        }
        else visit.Do(static () => LeagueChallenges.Instance!.OnClickBrawlBattle());
        visit.Game.Settle();
        Assert.StartsWith("A new season has begun.", visit.Game.TextOf("OptionPanel(Clone)/content"));
        // Agreeing has to lead all the way to the panel where the player can join the next season,
        // not just close the question.
        visit.Game.Click("okButton");
        visit.Game.Settle(8);
        Assert.NotNull(visit.Game.Stage.Find<ChinaLeagueNewMainPanel>());

        void OpenArenas()
        {
            visit.Do(static () => LeagueChallenges.Instance!.OnClickRankMenu());
            visit.Game.Settle();
        }
    }
}
