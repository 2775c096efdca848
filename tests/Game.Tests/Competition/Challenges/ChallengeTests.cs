using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Challenges;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition.Challenges;

/// <summary>The challenge of the week, from the fee to the prizes.</summary>
public sealed class ChallengeTests
{
    private HomeVisit Visit => field ??= new(shipLevel: 5);

    private Bench Game => Visit.Game;

    [Fact]
    public void The_first_entry_is_free_and_the_next_one_is_paid_on_both_sides()
    {
        ChallengeDesign challenge = Visit.Ask(static () => ChallengeManager.Instance.CurrentChallenge!);
        int before = Visit.Player.Get<OvUser>().Credits;
        Game.ShowPanel("ChallengeMenuPanel");
        Game.Click("joinButton");
        Game.Settle(0.5f);
        Assert.Equal((challenge.ChallengeDesignId, before),
            (Visit.Player.Get<OvUser>().ChallengeDesignId, Visit.Player.Get<OvUser>().Credits));

        Leave();
        Game.Click("joinButton");
        Game.Settle();
        Assert.Equal(before - challenge.EntryFee, Visit.Player.Get<OvUser>().Credits);
        Assert.Equal(before - challenge.EntryFee, Visit.Ridudiv);
        Assert.True(Game.IsShown("matchButton"));
    }

    [Fact]
    public void A_player_whose_ship_is_too_small_for_a_challenge_reads_which_level_it_takes()
    {
        HomeVisit newcomer = new(shipLevel: 3);
        newcomer.Do(static () => ChallengeManager.Instance.CurrentChallenge!.RequirementString = "shiplevel>=4");
        newcomer.Game.ShowPanel("ChallengeMenuPanel");
        newcomer.Game.Click("joinButton");
        newcomer.Game.Settle();
        Assert.Equal((0, true), (newcomer.Player.Get<OvUser>().ChallengeDesignId, newcomer.Game.TextOf("joinInfoText").Contains('4')));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void All_prizes_are_opened_before_the_way_home(int wins)
    {
        Game.ShowPanel("ChallengeMenuPanel");
        Game.Click("joinButton");
        Game.Settle();
        Set(user =>
        {
            user.ChallengeWins = wins;
            user.ChallengeLosses = 3;
        });

        Game.Click("collectButton");
        Game.Run(5);
        if (wins > 0)
        {
            Assert.False(Game.IsShown("returnButton"));
            Game.Click("collectButton");
            Game.Run(2);
        }
        Assert.True(Game.IsShown("returnButton"));
        Assert.Equal(0, Visit.Player.Get<OvUser>().ChallengeDesignId);

        Game.Click("returnButton");
        Game.Run(10);
        Assert.Equal("MainScene", Game.Stage.Scenes.Active.Name);
        Assert.Equal(Visit.Player.All<OvMainItem>().Sum(static item => item.Quantity),
            Visit.Ask(static () => My.Ship.OvMainItems.Sum(static item => item.Quantity)));
    }

    [Fact]
    public void The_next_challenge_follows_the_one_that_ends_before_the_player_s_eyes()
    {
        Game.ShowPanel("ChallengeMenuPanel");
        string before = Game.TextOf("subtitleText");
        Game.Skip(TimeSpan.FromDays(7));
        Game.Settle(0.5f);
        Assert.NotEqual(before, Game.TextOf("subtitleText"));
        Assert.True(Game.IsShown("joinButton"));
    }

    [Fact]
    public void The_missions_lead_to_the_prizes_of_a_challenge_that_has_ended()
    {
        Bench game = Join(ChallengeType.ShipChallenge).Game;
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.Run(1);
        game.Skip(TimeSpan.FromDays(7));
        game.ShowPanel("MissionsMenuPanel");
        game.Settle(1);
        game.Click("challengeButton");
        game.Run(1);
        Assert.True(game.IsShown("collectButton"));
    }

    [Fact]
    public void What_a_challenge_brought_stays_ticked_once_it_is_won_for_good()
    {
        Bench game = Join(ChallengeType.ShipChallenge).Game;
        game.Do(static () => (My.User.ChallengeWins, My.User.ChallengeDesignId) = (5, 0));
        game.Run(0.5f);
        Assert.Equal("You have completed this challenge!", game.TextOf("joinInfoText"));
        Assert.All(game.Stage.FindAll<ShipChallengeProgress>().ToArray(), static step => Assert.True(step.Record.IsClaimed));
    }

    /// <summary>Each week has another kind. On the map there are no battles to ask for.</summary>
    [Theory]
    [InlineData(ChallengeType.AI, "BattleScene")]
    [InlineData(ChallengeType.ShipChallenge, "InspectScene")]
    public void The_next_battle_begins_where_its_kind_is_fought(ChallengeType kind, string scene)
    {
        (Player player, Bench game) = Join(kind);
        bool isReady = false;
        game.Do(() =>
        {
            PusherManager.Instance.SetupPusher();
            MessageManager.newMessageDelegate += (message, _) => isReady |= message.ActivityType == ActivityType.BattleLoadProgress;
        });
        Fight(game);
        // The same opponent may also be pushed, before or after the reply that brings them.
        Assert.True(SpinWait.SpinUntil(() => player.All<OvBattle>().Count > 0, Bench.LongestAnswer));
        int battle = player.All<OvBattle>()[0].BattleId;
        game.Do(() =>
            MessageManager.Instance.AddNewMessage(new() { ActivityType = ActivityType.BattleMatched, ActivityArgument = $"{battle}" },
                isPusher: true));
        if (kind == ChallengeType.AI) game.Await(() => isReady);
        game.Settle(8);
        Assert.Equal(scene, game.Stage.Scenes.Active.Name);
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);
        if (scene != "InspectScene") return;
        game.Do(() =>
        {
            My.User.LeagueType = LeagueType.Legendary;
            StakesPanel stakes = game.Named("targetStatsPanel").Get<StakesPanel>()!;
            stakes.ShowDefaultMatchInfo(BattleManager.Instance.currentBattle!);
            Assert.True(stakes.IsEmpty);
        });
    }

    [Fact]
    public void A_challenge_on_the_map_leads_there()
    {
        Bench game = Join(ChallengeType.GalaxyMap).Game;
        game.Run(2);
        Assert.True(game.IsShown("returnToShipButton"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_opponent_who_never_gets_ready_costs_nothing(bool isPatient)
    {
        (Player player, Bench game) = Join(ChallengeType.AI);
        Fight(game);
        game.Settle();
        int battle = OffersOf(player).Single().BattleId;
        if (isPatient) game.Run(61);
        else game.Click("ChallengeMenuPanel(Clone)/closeButton");
        game.Settle();
        // What was under way when they left reaches nobody.
        game.Do(() =>
            MessageManager.Instance.AddNewMessage(new() { ActivityType = ActivityType.BattleMatched, ActivityArgument = $"{battle}" },
                isPusher: true));
        game.Settle(1);
        Assert.Empty(OffersOf(player));
        Assert.Equal((0, 0), (player.Get<OvUser>().ChallengeWins, player.Get<OvUser>().ChallengeLosses));
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        Assert.Equal(isPatient,
            game.Stage.FindAll<Text>().ToArray().Any(static text => text.Value.StartsWith("Session timed out.", StringComparison.Ordinal)));
    }

    [Fact]
    public void An_opponent_who_comes_after_the_search_was_called_off_is_not_met()
    {
        (Player player, Bench game) = Join(ChallengeType.AI);
        game.WaitsForAnswers = false;
        using (player.HoldAnswers())
        {
            Fight(game);
            game.Click("cancelButton");
        }
        game.WaitsForAnswers = true;
        game.Settle(1);
        Assert.Empty(OffersOf(player));
        Assert.Null(game.Ask(static () => BattleManager.Instance.currentBattle));
    }

    private static IEnumerable<OvBattle> OffersOf(Player player) =>
        player.All<OvBattle>().Where(static battle => battle.OutcomeType == OutcomeType.Waiting);

    private static (Player Player, Bench Game) Join(ChallengeType kind)
    {
        Player player = Player.AtHome(shipLevel: 5);
        while (player.See(own =>
            own.World.Tables.All<ChallengeDesign>().First(design => design.StartDate <= own.Now && own.Now < design.EndDate).ChallengeType)
            != kind)
            player.Clock.Move(TimeSpan.FromDays(7));
        player.Change<OvShip>(ship => (ship.Hp, ship.UpdateDate) = (1, player.Now));
        Bench game = new HomeVisit(player).Game;
        game.ShowPanel("ChallengeMenuPanel");
        game.PutGiftAside();
        game.Run(1);
        game.Click("joinButton");
        game.Settle(0.5f);
        return (player, game);
    }

    private static void Fight(Bench game)
    {
        game.Click("matchButton");
        game.Run(0.5f);
        Assert.StartsWith("Your ship is under repair.", game.TextOf("OptionPanel(Clone)/content"));
        game.Click("OptionPanel(Clone)/okButton");
        game.Run(0.1f);
    }

    private void Leave() => Set(static user => user.ChallengeDesignId = 0);

    /// <summary>On both sides.</summary>
    private void Set(Action<OvUser> change)
    {
        OvUser user = Visit.Player.Get<OvUser>();
        change(user);
        Visit.Player.Save(user);
        Visit.Do(() => change(My.User));
        Game.Run(0.1f);
    }
}
