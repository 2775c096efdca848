/*
 * Checks what befalls a player's arena and points while they are away. Each test builds its own
 * regional server with a BattleJudge, saves a campaign, moves the clock and calls Play, then reads
 * what the server has recorded. No game client is started.
 */
using Orvane.Game.Battle.Service;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Regional.League;

public sealed class ChallengerTests
{
    /// <summary>The better the arena, the better are those who come for it.</summary>
    [Theory]
    [InlineData(10, 10, true)]
    [InlineData(3, 1, false)]
    public void An_arena_is_fought_for_while_its_holder_is_away(int shipLevel, int arena, bool isHeld)
    {
        using RestartingServer server = new(isRegional: true, judge: new BattleJudge());
        Player holder = Player.AtHome(shipLevel, server);
        int season = holder.Now.Year * 100 + holder.Now.Month;
        holder.Save(new Campaign { GameType = ChinaLeagueGameType.LeagueGame, Season = season, JoinDate = holder.Now });
        holder.HoldArena(arena, TimeSpan.Zero);
        // Play is called before the clock moves and again after it, so the 20 hours lie between
        // two visits.
        holder.Play();
        holder.Clock.Move(TimeSpan.FromHours(20));
        holder.Play();

        Campaign campaign = Assert.Single(holder.All<Campaign>());
        // The first value keeps the test from passing when nobody came: 0 defenses with 0 wins
        // would otherwise look like an arena that was held.
        Assert.Equal((true, isHeld), (campaign.DefendCount > 0, campaign.DefendCount == campaign.DefendWinCount));
        Assert.Equal(isHeld, Assert.Single(holder.All<ArenaStay>()).End > holder.Now);
        // Nobody comes for an arena that is lost already.
        Assert.Equal(campaign.DefendCount, holder.All<Defence>().Count(defence =>
            holder.See(owner => owner.World.Get<OvBattle>(defence.DefenceId)).BattleType == BattleType.NewLeague));
    }

    [Fact]
    public void Captains_come_for_points_too_and_whoever_defends_loses_none()
    {
        using RestartingServer server = new(isRegional: true, judge: new BattleJudge());
        Player player = Player.AtHome(5, server);
        // Leads to the fourth day of the next month. The five days added later end on the ninth,
        // so everything happens within one season.
        player.Clock.Move(new DateTime(player.Now.Year, player.Now.Month, 1).AddMonths(1).AddDays(3) - player.Now);
        player.Play();
        player.Save(new Campaign
        {
            GameType = ChinaLeagueGameType.BrawlGame,
            Season = player.Now.Year * 100 + player.Now.Month,
            JoinDate = player.Now,
            Score = 1000,
        });
        player.Clock.Move(TimeSpan.FromDays(5));
        player.Play();
        Campaign campaign = Assert.Single(player.All<Campaign>());
        Assert.Equal(3, campaign.DefendCount);
        Assert.True(campaign.Score >= 1000);
    }
}
