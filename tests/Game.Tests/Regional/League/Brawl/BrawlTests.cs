/*
 * Plays the brawl, the league's game for points: its ranks and log, the choice of a stake,
 * surrender, buying a new life, the change of season and a fight cut off midway. The server comes
 * from the class fixture and is shared, while the constructor makes a new visit for each test and
 * has its player fight and sign up. Tests that need a certain score or number of attacks change
 * the server's Campaign record and save it before they enter the league. Afterwards they compare
 * what the screen says with that record.
 */
using System.Globalization;
using Orvane.Game.Regional.League;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Tests.Regional.League.Brawl;

public sealed class BrawlTests : IClassFixture<SharedRegion>
{
    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public BrawlTests(SharedRegion region)
    {
        // The fixture owns the server, so this class uses it without disposing of it.
        server = region.Server;
        visit = new(4, server: server);
        // The counts that the log tests expect, such as two attacks and two defenses today, rest
        // on what these two calls leave behind.
        visit.Player.FightInLeague().JoinLeague(Home);
    }

    private Bench Home => visit.Game;

    /// <summary>As the server knows it.</summary>
    private LocalServer.Campaign Campaign =>
        visit.Player.All<LocalServer.Campaign>().Single(static campaign => campaign.GameType == ChinaLeagueGameType.BrawlGame);

    [Fact]
    public void The_ranks_lead_to_what_each_battle_of_a_day_has_brought()
    {
        Home.Do(static () => LeagueMenus.OpenBrawlRanks());
        Home.Settle(1);
        Assert.Equal("You: Unranked", Home.TextOf("myRankText"));
        Home.Click("pointLogButton");
        Home.Settle(1);
        // The total is the sum of both sides: 0 points from attacks and 300 from defenses.
        Assert.Equal(("Today: 300 points", "Attacks: 2   Points: 0", "Defenses: 2   Points: 300"),
            (Home.TextOf("totalPointText"), Home.TextOf("attackPointText"), Home.TextOf("defendPointText")));
        Assert.Equal("<color=#00CFD7>Won:</color> <color=yellow>300</color> points", Home.TextOf("attackItemTrans/pointText"));
        Home.Click("lastDayButton");
        Home.Run(0.1f);
        Assert.Equal(("That day: 0 points", "Attacks: 1   Points: 0"), (Home.TextOf("totalPointText"), Home.TextOf("attackPointText")));
        Assert.False(Home.IsShown("lastDayButton"));
    }

    [Fact]
    public void Today_is_the_day_on_the_players_own_calendar()
    {
        // It is past midnight aboard, but not where the days are counted.
        Home.Skip(TimeSpan.FromHours(8));
        // Without the skip the log calls these 300 points today's. Eight hours later the player's
        // date has changed, so the same points have to appear under a past day.
        Home.Do(LeagueMenus.OpenBrawlLog);
        Home.Settle(1);
        Assert.Equal("That day: 300 points", Home.TextOf("totalPointText"));
    }

    [Fact]
    public void The_chosen_stake_goes_round_and_is_still_there_after_the_next_visit()
    {
        Home.GoToLeague(ChinaLeagueGameType.BrawlGame);
        Assert.Equal("0/5 battles to be ranked", Home.TextOf("battleCountPanel"));
        Home.Click("lessButton");
        // At a stake of 500 the lesser neighbor is 300 and the greater one wraps round to 100. Two
        // clicks on more therefore go from 500 to 100 and on to 300, the stake expected after the
        // scene is shown again.
        Assert.Equal((new(500, 3), "300", "100"), (Stake(), Home.TextOf("lessButton"), Home.TextOf("moreButton")));
        Home.Click("moreButton");
        Home.Click("moreButton");
        Home.Show("LeagueMainScene");
        Assert.Equal(new(300, 2), Stake());

        BrawlScoreItem Stake() =>
            visit.Ask(static () => ChinaLeagueManager.Instance.ChinaLeagueMainData!.BrawlSetting!.currentBrawlScoreItem);
    }

    [Fact]
    public void Whoever_surrenders_has_fought_and_lost_the_stake_or_all_they_had_and_is_at_once_back_in_the_league()
    {
        LocalServer.Campaign campaign = Campaign;
        // Four attacks are one short of the five needed for a rank, so the surrender has to count
        // as the fifth for a rank to appear. The 60 points are fewer than the stake, so the player
        // loses just those 60 and ends at 0.
        campaign.AttackCount = 4;
        campaign.Score = 60;
        visit.Player.Save(campaign);
        Home.GoToLeague(ChinaLeagueGameType.BrawlGame);
        Assert.Equal(("4/5 battles to be ranked", "Unranked"), (Home.TextOf("battleCountPanel"), Home.TextOf("rankText")));
        Home.Click("brawlButton");
        Home.RunUntilShown("escapeButton");
        Home.Run(5);
        Home.Click("escapeButton");
        Home.Run(1);
        Home.Click("okButton");
        Home.Run(8);
        Assert.Contains("keeps <color=#FFFF00>60</color> of your points. You have <color=#FFFF00>0</color> left.",
            Home.TextOf("messageText"), StringComparison.Ordinal);
        Home.Click("gameOverButton");
        Home.Run(3);
        // The property Campaign reads the record afresh from the server; the local variable of
        // nearly the same name still holds the 60 points from before.
        Assert.Contains($"{Campaign.Score}", Home.TextOf("scoreText"), StringComparison.Ordinal);
        Assert.StartsWith("Rank ", Home.TextOf("rankText"), StringComparison.Ordinal);
        Assert.False(Home.IsShown("warpEffect"));
    }

    [Fact]
    public void Whoever_is_still_there_when_the_next_season_begins_hears_when_it_is_fought_and_can_go_and_sign_up()
    {
        Home.GoToLeague(ChinaLeagueGameType.BrawlGame);
        DateTime now = visit.Ask(static () => My.Now);
        // Leads to one o'clock on the first day of the next month, whatever the day is now. The
        // old season is over by then, but the new brawl can't be fought yet.
        Home.Skip(new DateTime(now.Year, now.Month, 1, 1, 0, 0).AddMonths(1) - now);
        Home.Click("brawlButton");
        Home.Settle(1);
        Assert.StartsWith("The brawl hasn't begun.", Home.TextOf("message"), StringComparison.Ordinal);
        Home.Press(Key.Escape);
        // A day later the same button gives another answer: instead of the news that the brawl
        // hasn't begun it offers the new season.
        Home.Skip(TimeSpan.FromDays(1));
        Home.Click("brawlButton");
        Home.Settle(1);
        Assert.StartsWith("A new season has begun.", Home.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
    }

    [Fact]
    public void Without_points_the_player_buys_a_new_life_and_sees_what_it_has_cost()
    {
        LocalServer.Campaign campaign = Campaign;
        // The score is emptied on the server before the league is entered, so the client loads a
        // player with nothing to stake and the brawl button leads to the purchase.
        campaign.Score = 0;
        visit.Player.Save(campaign);
        Home.GoToLeague(ChinaLeagueGameType.BrawlGame);
        int diamonds = Diamonds();
        Home.Click("brawlButton");
        Home.Run(1);
        Home.Click("okButton");
        Home.Settle();
        ChinaLeagueBrawlData brawl = visit.Ask(static () => ChinaLeagueManager.Instance.ChinaLeagueMainData!.BrawlSetting!);
        // Price and new score are taken from the brawl settings that the client has loaded, so the
        // test holds for other numbers too.
        Assert.Equal((brawl.RebornAddBrawlScore, diamonds - brawl.RebornStarDiamond),
            (visit.Ask(static () => ChinaLeagueManager.Instance.ChinaLeagueBrawlUserInfo!.UserInfo!.BrawlScore), Diamonds()));

        int Diamonds() => int.Parse(Home.TextOf("starDrillText"), CultureInfo.InvariantCulture);
    }

    [Fact]
    public void A_brawl_that_was_left_in_the_middle_ends_at_the_next_start_and_counts_once()
    {
        Home.GoToLeague(ChinaLeagueGameType.BrawlGame);
        double hull = Hull();
        // The fight begins once, although its first answer gets lost.
        int lost = 0;
        // The counter rises with every request to create a battle, and only the first one, at
        // count 1, loses its answer. That lost later exceeds 1 shows that the client has asked
        // again.
        server.Loses = path => path.Contains("BattleService/Create", StringComparison.Ordinal) && Interlocked.Increment(ref lost) == 1;
        Home.Click("brawlButton");
        Home.Run(15);
        Assert.True(lost > 1);
        Assert.Equal("BattleScene", Home.Stage.Scenes.Active.Name);
        // Single also proves that the repeated request has not begun a second battle.
        OvBattle battle = visit.Player.All<OvBattle>().Single(static battle => battle.OutcomeType == OutcomeType.Playing);
        // Starts another game for the same player while the battle is still open, as if the first
        // game had been closed in the middle of the fight.
        Bench game = visit.Player.Start();
        game.RunUntilShown("gameOverButton");
        game.Run(1);
        Assert.Contains($"{Campaign.Score}", game.TextOf("messageText"), StringComparison.Ordinal);
        game.Click("gameOverButton");
        game.Run(10);
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        // The battle is read again by its ID, because the object from before still has the old
        // outcome.
        Assert.NotEqual(OutcomeType.Playing, visit.Player.Get<OvBattle>(battle.BattleId).OutcomeType);
        Assert.Equal(1, Campaign.AttackCount);
        Assert.True(Hull() >= hull);
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);

        double Hull() => visit.Player.See(static player => player.Ship.Hp);
    }
}
