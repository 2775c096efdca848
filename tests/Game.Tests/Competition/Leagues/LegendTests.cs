using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition.Leagues;

/// <summary>A captain of the highest league.</summary>
public sealed class LegendTests
{
    private readonly HomeVisit visit = new(shipLevel: 3, prepare: static player =>
    {
        OvUser user = player.Get<OvUser>();
        user.Trophy = 5200;
        user.LeagueType = LeagueType.Legendary;
        user.RewardsCollectableAmount = 4;
        player.Save(user);
        player.Change<OvShip>(static ship => ship.Hp = 100);
    });

    private Bench Game => visit.Game;

    [Fact]
    public void The_points_of_the_day_before_are_collected_and_a_battle_begins_at_a_click()
    {
        visit.Do(static () => LegendaryPvPMenuPanel.Open());
        Game.Run(1);
        Game.Click("closeInfoButton");
        // A double click shows the rules again.
        Game.Click("infoButton");
        Game.Click("infoButton");
        Game.Click("closeInfoButton");
        Assert.False(Game.IsShown("matchButton"));
        Game.Click("collectButton");
        Game.Run(0.6f);
        Assert.Equal("+4", Game.TextOf("quantityText"));
        Game.Run(1);
        Assert.Equal((4, 4),
            (visit.Player.Get<OvUser>().TournamentRewardPoints, visit.Ask(static () => My.User.TournamentRewardPoints)));
        // A new day may begin meanwhile.
        visit.Do(static () => My.User.RewardsCollectableAmount = 1);
        Assert.True(Game.Named("collectButton").Get<Button>()!.Interactable);
        visit.Do(static () => My.User.RewardsCollectableAmount = 0);

        Game.Click("matchButton");
        Game.RunUntilFight();
        Assert.Equal(LeagueType.Legendary, visit.Player.All<OvBattle>().Single().LeagueType);
        Assert.Equal(1, visit.Player.Get<OvUser>().ServerDailyPVPAttacks);
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Whoever_could_begin_a_battle_reads_that_it_ends_their_immunity_for_as_long_as_that_lasts()
    {
        visit.Do(static () =>
        {
            My.Ship.ImmunityDate = My.Now.AddHours(1);
            LegendaryPvPMenuPanel.Open();
        });
        Game.Run(1);
        Assert.Equal("", Game.TextOf("bonusText"));
        visit.Do(static () => My.User.RewardsCollectableAmount = 0);
        Game.Run(0.3f);
        Assert.Equal("This attack ends your immunity. Empty aboard your ship: Rocket Rack", Game.TextOf("bonusText"));
        Game.Skip(TimeSpan.FromHours(1));
        Game.Run(0.3f);
        Assert.Equal("Empty aboard your ship: Rocket Rack", Game.TextOf("bonusText"));
    }

    [Fact]
    public void The_seven_days_before_can_be_looked_at()
    {
        visit.Do(static () =>
        {
            BattleManager.Instance.pvpBattles.Add(new OvBattle
            {
                LeagueType = LeagueType.Legendary, BattleDate = My.Now.AddDays(-7),
                AttackingUserId = My.User.Id, AttackingShipId = My.Ship.ShipId,
            });
            LegendaryPvPMenuPanel.Open();
        });
        Game.Run(1);
        Game.Click("closeInfoButton");
        Assert.Equal("No legendary attack of yours yet today.", Game.TextOf("noAttacksText"));
        int days = 0;
        for (; Game.IsShown("previousDayButton"); days++)
        {
            Game.Click("previousDayButton");
            Game.Run(0.2f);
        }
        Assert.Equal((7, false), (days, Game.IsShown("noAttacksText")));
    }

    [Fact]
    public void A_defeat_keeps_what_it_brought_and_costs_trophies_in_the_sum()
    {
        visit.Do(static () =>
        {
            BattleManager.Instance.pvpBattles.Add(new OvBattle
            {
                LeagueType = LeagueType.Legendary, OutcomeType = OutcomeType.DefenderWon, WinTrophyResult = -2, BattleDate = My.Now,
                AttackingUserId = My.User.Id, AttackingShipId = My.Ship.ShipId,
            });
            LegendaryPvPMenuPanel.Open();
        });
        Game.Run(1);
        Assert.Equal(("-2", false), (Game.TextOf("totalTrophiesWonText"), Game.IsShown("attackStarlogContainer/trophyText")));
    }
}
