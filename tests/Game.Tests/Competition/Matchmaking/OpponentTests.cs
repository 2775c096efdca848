using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Galaxy;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Competition.Matchmaking;

/// <summary>The way to a fight, by clicks, with searches that cost something.</summary>
[TakesLong]
public sealed class OpponentTests
{
    private const int SearchesToday = 40;

    private readonly HomeVisit visit = new(shipLevel: 3, prepare: static player =>
    {
        player.Change<OvShip>(static ship => ship.Hp = 100);
        OvUser user = player.Get<OvUser>();
        user.UpdateDate = player.Now;
        user.ServerTotalBattleSearches = SearchesToday;
        player.Save(user);
    });

    private Bench Game => visit.Game;

    /// <summary>All that a search goes through; a player can leave after each.</summary>
    public enum Step { Found, Decided, Scanned, LookedOn, FoundAnother }

    [Theory]
    [InlineData(Step.Found, true)]
    [InlineData(Step.Scanned, true)]
    [InlineData(Step.LookedOn, true)]
    [InlineData(Step.Decided, false)]
    [InlineData(Step.LookedOn, false)]
    [InlineData(Step.FoundAnother, false)]
    public void Whoever_leaves_a_search_leaves_nothing_behind(Step last, bool onMap)
    {
        Begin(onMap);
        for (Step step = Step.Found; step <= last; step++) Take(step);
        Game.Click("matchmakingCancelButton");
        WaitForHome(onMap);
        AssertNothingLeft();
        if (onMap) Assert.Null(visit.Ask(static () => GalaxySceneView.Instance!.ChosenStar));
    }

    /// <summary>The hints in the menu of tasks lead there.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_goes_home_during_a_search_leaves_it(bool isFound)
    {
        Begin(onMap: true);
        if (isFound) Take(Step.Found);
        Game.Do(static () => GalaxyTransitionController.AtHome(static () => { }));
        WaitForHome(onMap: false);
        AssertNothingLeft();
    }

    [Fact]
    public void Whoever_looks_for_a_captain_who_has_left_is_told_so_and_comes_home()
    {
        Game.Do(static () => MatchmakingController.Inspect(999_999));
        Game.RunUntilShown("AlertPanel(Clone)");
        Assert.Equal("This captain has left.", Game.TextOf("AlertPanel(Clone)/message"));
        Game.Press(Key.Escape);
        Game.RunUntil(() => Game.Stage.Scenes.Active.Name != "InspectScene");
        Assert.Equal("MainScene", Game.Stage.Scenes.Active.Name);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_message_about_a_search_can_still_be_closed_when_the_game_has_begun_anew(bool isScan)
    {
        Begin(onMap: true);
        Take(Step.Found);
        if (isScan)
        {
            Take(Step.Decided);
            visit.Player.Do(static own => own.Delete(own.All<OvBattle>().Single()));
            Game.Click("scanButton");
        }
        else Game.Do(static () => MatchmakingController.Instance!.InspectSuccess(default));
        Game.RunUntilShown("AlertPanel(Clone)");
        Game.Do(static () => GameController.ReloadGame());
        Game.RunUntil(() => Game.Stage.Scenes.Active.Name == "LoadingScene");
        Game.Do(static () => AlertController.ShowAlert("", "Tea is ready."));
        Game.Press(Key.Escape);
        Assert.Equal("Tea is ready.", Game.TextOf("AlertPanel(Clone)/message"));
        Game.Press(Key.Escape);
        Game.RunUntil(() => Game.Stage.Scenes.Active.Name == "MainScene");
    }

    [Fact]
    public void Whoever_leaves_before_an_opponent_is_found_pays_nothing()
    {
        int before = visit.Player.See(static own => own.Ship.TotalMinerals);
        Approach();
        using (visit.Player.HoldAnswers())
        {
            Search();
            Game.Click("matchmakingCancelButton");
        }
        WaitForHome(onMap: true);
        AssertNothingLeft();
        Assert.Equal(before, visit.Player.See(static own => own.Ship.TotalMinerals));
    }

    [Fact]
    public void Whoever_searches_again_before_the_server_has_answered_the_first_time_finds_somebody()
    {
        Approach();
        using (visit.Player.HoldAnswers())
        {
            Search();
            Game.Click("matchmakingCancelButton");
            Game.Run(2);
            Search();
            Game.Run(2);
        }
        Take(Step.Found);
        Assert.True(Game.IsShown("targetInfoPanel"));
        Game.Click("matchmakingCancelButton");
        WaitForHome(onMap: true);
        AssertNothingLeft();
    }

    [Fact]
    public void Escape_leads_home_also_while_a_ship_or_a_past_battle_is_still_fetched()
    {
        Game.Do(static () => SettingsManager.Instance.DownloadSettings(null));
        Assert.All([new BattlePlan { inspectedUserId = 7 }, new BattlePlan { replayId = 7 }], plan =>
        {
            Game.Settle();
            using (visit.Player.HoldAnswers())
            {
                Game.WaitsForAnswers = false;
                Game.Do(() => InspectSceneController.Enter(plan));
                Game.Run(2);
                Game.Await(() => Game.Stage.Scenes.Active.Name == nameof(GameSceneName.InspectScene));
                Game.Run(1);
                Game.Press(Key.Escape);
            }
            WaitForHome(onMap: false);
        });
    }

    [Fact]
    public void An_opponent_is_found_looked_into_and_fought_and_the_captain_comes_home()
    {
        visit.Player.Change<OvUser>(static user => user.Trophy = 0);
        Begin(onMap: true);
        Take(Step.Found);
        Assert.Equal("(<color=yellow>???</color>)", Game.TextOf("targetFameText"));
        Take(Step.Decided);
        // Who is behind a closed hull is told by the scan alone.
        Assert.Equal((0, false), SeeCrew());
        Take(Step.Scanned);
        Assert.Equal((1, true), SeeCrew());
        OvBattle offer = visit.Player.All<OvBattle>().Single();
        Assert.Equal($"(<color=yellow>{offer.DefendingOvUser!.Trophy}</color>)", Game.TextOf("targetFameText"));
        Assert.Equal(offer.DefendingShipName, Game.TextOf("targetNameText"));
        // Whoever has no trophies reads that they can't lose any.
        Assert.Equal((0, "0"), (offer.LoseTrophyResult, Game.TextOf("trophies/lossText")));
        AssertSameBalances();
        Game.Click("matchmakingStartBattleButton");
        Game.RunUntilFight();
        Assert.Equal(OutcomeType.Playing, visit.Player.Get<OvBattle>(offer.BattleId).OutcomeType);

        Game.RunUntilShown("gameOverButton");
        Game.Run(2);
        Game.Click("gameOverButton");
        Game.RunUntilHome();
        Game.Settle();
        Assert.True(visit.Player.Get<OvBattle>(offer.BattleId).BattleEndDate > offer.BattleDate);
        AssertSameBalances();
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    /// <summary>While a scan runs nothing can be canceled. What lay over the map would lie over home.</summary>
    [Fact]
    public void Escape_during_a_scan_does_not_lead_away_from_the_opponent()
    {
        Begin(onMap: true);
        Take(Step.Found);
        Take(Step.Decided);
        Game.Click("scanButton");
        Game.Press(Key.Escape);
        Game.Run(2);
        Assert.True(Game.IsShown("matchmakingStartBattleButton"));
        Assert.True(Game.Ask(static () => GalaxyTransitionController.Instance!.IsGalaxyMapVisible));
        Game.Press(Key.Escape);
        WaitForHome(onMap: true);
        AssertNothingLeft();
    }

    [Fact]
    public void Whoever_leaves_for_their_tasks_during_a_scan_sees_no_more_of_that_ship()
    {
        Begin(onMap: true);
        Take(Step.Found);
        Take(Step.Decided);
        using (visit.Player.HoldAnswers())
        {
            Game.WaitsForAnswers = false;
            Game.Click("scanButton");
            Game.Click("pvpRewardPanel");
            Game.Run(1);
        }
        Game.WaitsForAnswers = true;
        Game.Settle();
        Game.Run(3);
        AssertNothingLeft();
        Assert.Null(Game.Stage.Find<ShipCamera>());
    }

    [Fact]
    public void A_player_who_cannot_pay_for_a_scan_is_told_so_and_keeps_what_they_have()
    {
        visit.Player.Change<OvUser>(static user => user.Credits = 1);
        Begin(onMap: true);
        Take(Step.Found);
        Take(Step.Decided);
        Assert.Equal(PriceColor.Of(canPay: false), Game.Named("scanButtonText").Get<Text>()!.Color);
        Game.Click("scanButton");
        Game.RunUntilShown("OptionPanel(Clone)");
        Assert.Equal(1, Game.Ask(static () => My.Purse.Ridudiv));
    }

    [Fact]
    public void A_player_who_cannot_pay_for_a_search_reads_its_price_and_is_offered_what_is_missing()
    {
        Game.Do(static () => SettingsManager.Instance.DownloadSettings(null));
        Game.Settle();
        Game.Do(static () => My.Ship.TotalMinerals = 10);
        Game.ShowPanel("MissionsMenuPanel");
        Assert.Equal(Game.Ask(static () => My.User.CurrentBattleSearchCost!.quantity.ToAmountString()), Game.TextOf("pvpCostText"));
        Game.Click("pvpButton");
        if (Game.IsShown("okButton")) Game.Click("okButton");
        Game.RunUntilShown("okPurchaseButton");
        Assert.Empty(visit.Player.All<OvBattle>());
    }

    [Fact]
    public void A_friendly_fight_with_a_fleet_mate_needs_no_scan_in_the_highest_league_either()
    {
        visit.Player.JoinStarbase();
        int fleet = visit.Player.Get<OvUser>().AllianceId;
        int mate = (int)visit.Player.Ask("/AllianceService/ListUsers2", ("allianceId", fleet), ("skip", 0), ("take", 1))
            .Descendants("User").First().Attribute("Id")!;
        Game.Do(() =>
        {
            (My.User.AllianceId, My.User.AllianceMembership, My.User.LeagueType) = (fleet, AllianceMembership.Ensign, LeagueType.Legendary);
            InspectSceneController.Enter(new BattlePlan { battleType = BattleType.Friendly, friendUserId = mate });
        });
        Game.RunUntilShown("matchmakingStartBattleButton");
        Assert.True(Game.Ask(static () => MatchmakingController.Instance!.shipScanned));
        Assert.False(Game.IsShown("scanButton"));
    }

    /// <summary>They were beaten by somebody else, went away or came under immunity.</summary>
    [Fact]
    public void An_opponent_who_leaves_in_the_same_second_makes_room_for_another_one()
    {
        Begin(onMap: true);
        Take(Step.Found);
        Take(Step.Decided);
        OvBattle offer = visit.Player.All<OvBattle>().Single();
        visit.Player.Do(own =>
        {
            own.Delete(own.Get<Recording>(offer.BattleId));
            own.Delete(own.Get<OvBattle>(offer.BattleId));
        });
        Game.Click("matchmakingStartBattleButton");
        Game.RunUntilShown("AlertPanel(Clone)");
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1.5f);
        Take(Step.FoundAnother);
        Assert.NotEqual(offer.BattleId, visit.Player.All<OvBattle>().Single().BattleId);
        AssertSameBalances();
    }

    [Fact]
    public void A_search_whose_opponent_has_left_before_the_attack_costs_nothing()
    {
        int before = visit.Player.See(static own => own.Ship.TotalMinerals);
        Begin(onMap: true);
        Take(Step.Found);
        Take(Step.Decided);
        OvBattle offer = visit.Player.All<OvBattle>().Single();
        offer.BattleDate = offer.BattleDate.AddHours(-1);
        visit.Player.Save(offer);
        Game.Click("matchmakingStartBattleButton");
        Game.RunUntilShown("AlertPanel(Clone)");
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1.5f);
        Take(Step.FoundAnother);
        int next = visit.Player.All<OvBattle>().Single().BattleId;
        int paid = visit.Player.See(own => OvResourceGroup.ParseRewardStrings(own.Get<Recording>(next).SearchPrice).Single().quantity);
        Assert.Equal(before - paid, visit.Player.See(static own => own.Ship.TotalMinerals));
        AssertSameBalances();
    }

    [Fact]
    public void An_attack_that_is_pressed_a_moment_too_late_sends_nobody_home()
    {
        Begin(onMap: true);
        Take(Step.Found);
        Take(Step.Decided);
        Vector2 attack = Game.PixelOf(Game.Named("matchmakingStartBattleButton"));
        Game.StepUntil(() => visit.Ask(static () => BattleManager.Instance.currentBattle == null));
        foreach (bool isDown in new[] { false, true, false })
        {
            Game.Stage.Pointer.Set(attack, isDown);
            Game.Run(0.1f);
        }
        WaitForHome(onMap: true);
    }

    [Fact]
    public void The_player_can_look_at_a_ship_from_nearby_and_from_all_sides()
    {
        Begin(onMap: true);
        Take(Step.Found);
        Take(Step.Decided);
        Box camera = Game.Stage.Find<ShipCamera>()!.Box;
        Vector2 place = camera.Position;
        float depth = camera.Depth;
        Game.Drag("shipLayer", new(-60, 0));
        Assert.True(camera.Position.X > place.X);
        Game.Stage.Pointer.Set(Game.Stage.Pointer.Pixel, isDown: false, wheelTurn: 1);
        Game.Run(0.1f);
        Assert.NotEqual(depth, camera.Depth);
    }

    private (float Alpha, bool IsOpen) SeeCrew() => Game.Ask(static () =>
    {
        SceneObject crew = MatchmakingController.Instance!.targetShipEntity!.Figure!.characterLayer!;
        return (crew.Alpha, crew.AcceptsPointer);
    });

    private void Begin(bool onMap)
    {
        if (onMap)
        {
            Approach();
            Search();
            return;
        }
        Game.Do(static () => SettingsManager.Instance.DownloadSettings(null));
        Game.Settle();
        Game.Do(static () => InspectSceneController.Enter(new BattlePlan()));
        for (int i = 0; i < 600 && !Game.IsShown("matchmakingCancelButton"); i++) Game.Run(1 / 60f);
        Game.WaitsForAnswers = false;
    }

    private void Approach()
    {
        Game.Do(static () => SettingsManager.Instance.DownloadSettings(null));
        Game.Settle();
        Game.Click("mapButton");
        Game.Run(2);
    }

    private void Search()
    {
        Game.WaitsForAnswers = false;
        Game.Click("pvpButton");
        if (Game.IsShown("okButton")) Game.Click("okButton");
    }

    private void Take(Step step)
    {
        Game.WaitsForAnswers = true;
        switch (step)
        {
            case Step.Found or Step.FoundAnother:
                for (int i = 0; i < 600 && !Game.IsShown("targetInfoPanel"); i++) Game.Run(1 / 60f);
                Game.Run(0.2f);
                break;
            case Step.Decided: Game.Run(2.5f); break;
            case Step.Scanned:
                Game.Click("scanButton");
                Game.Run(1);
                break;
            case Step.LookedOn:
                Game.Click("matchmakingKeepLookingButton");
                Game.Run(0.3f);
                break;
        }
    }

    private void WaitForHome(bool onMap)
    {
        Game.WaitsForAnswers = true;
        if (!onMap) Game.RunUntilHome();
        Game.Run(3);
        Game.Settle();
        Assert.True(Game.IsShown(onMap ? "pvpButton" : "galaxyButton"));
        Assert.False(Game.IsShown("matchmakingCancelButton"));
    }

    private void AssertNothingLeft()
    {
        Assert.Null(visit.Ask(static () => BattleManager.Instance.currentBattle));
        Assert.Empty(visit.Player.All<OvBattle>());
        AssertSameBalances();
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    private void AssertSameBalances() => Assert.Equal(
        visit.Player.See(static own => (own.Get<OvUser>().Credits, own.Ship.TotalMinerals, own.Ship.TotalGas)),
        visit.Ask(static () =>
            (My.User.Credits, My.Ship.TotalMinerals, My.Ship.TotalGas)));
}
