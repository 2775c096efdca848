/*
 * Starts the game from the beginning, by way of Start, for a player who has already joined this
 * month's league, and checks that the league data is loaded by the time the main scene is active.
 */
using Orvane.Game.Regional.League;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Regional.League;

public sealed class RegionalStartTests
{
    [Fact]
    public void Whoever_starts_the_regional_edition_finds_the_league_open_and_gets_the_days_arcs()
    {
        using RestartingServer server = new(isRegional: true);
        Player player = Player.AtHome(5, server);
        // Saved before Start, so that the first download finds it. Season is the year times 100
        // plus the month: February 2026 gives 202602.
        player.Save(new Campaign
        {
            GameType = ChinaLeagueGameType.LeagueGame,
            Season = player.Now.Year * 100 + player.Now.Month,
            JoinDate = player.Now,
        });
        Bench game = player.Start();
        game.Run(3);
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        game.Do(() =>
        {
            Assert.Equal(2, ChinaLeagueManager.Instance.chinaLeagueDataList.Count);
            Assert.Equal((1, 5),
                (ChinaLeagueManager.Instance.ChinaLeagueMainData!.LeagueGameJoinState,
                    ChinaLeagueManager.Instance.ChinaLeagueMainData.ElectricArc));
        });
    }
}
