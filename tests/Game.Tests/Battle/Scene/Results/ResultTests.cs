using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Scene.Report;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Battle.Scene.Results;

public sealed class ResultTests(SharedGame shared) : IClassFixture<SharedGame>
{
    [Theory]
    [InlineData(OutcomeType.AttackerWon, BattleType.PVP, false, true, "victory")]
    [InlineData(OutcomeType.AttackerWon, BattleType.PVP, true, false, "defeat")]
    [InlineData(OutcomeType.DefenderWon, BattleType.Mission, false, false, "defeat")]
    [InlineData(OutcomeType.DefenderWon, BattleType.PVP, true, true, "victory")]
    [InlineData(OutcomeType.Draw, BattleType.PVP, false, false, "timeout")]
    [InlineData(OutcomeType.AttackerRetreated, BattleType.PVP, false, false, "escape")]
    [InlineData(OutcomeType.DefenderWon, BattleType.PVP, false, true, "defeat", LeagueType.Legendary)]
    [InlineData(OutcomeType.Draw, BattleType.PVP, false, true, "timeout", LeagueType.Legendary)]
    [InlineData(OutcomeType.AttackerWon, BattleType.NewLeague, false, true, "winimg.png")]
    [InlineData(OutcomeType.DefenderWon, BattleType.NewLeague, false, false, "lose.png")]
    [InlineData(OutcomeType.Draw, BattleType.NewLeague, false, false, "draw.png")]
    [InlineData(OutcomeType.AttackerRetreated, BattleType.NewLeague, false, false, "escape")]
    public void Each_end_has_its_panel_and_banner(OutcomeType outcome, BattleType type, bool isDefender, bool isGain, string banner,
        LeagueType league = LeagueType.Standard)
    {
        ResultFace face = ResultFace.Of(outcome, new() { BattleType = type, LeagueType = league }, isDefender);
        Assert.Equal(isGain, face.IsGain);
        Assert.EndsWith(banner, face.Banner, StringComparison.Ordinal);
    }

    [Fact]
    public void What_has_decided_a_fight_is_told_to_both_and_not_what_both_have_suffered()
    {
        const int Own = 7;
        Bench game = shared.Aboard;
        BattleReport.ShipReport own = new() { shipId = Own, hullDamage = 100 };
        BattleReport.ShipReport other = new() { hullDamage = 50 };
        BattleReport report = new() { attackingShipReport = own, defendingShipReport = other, lastFrame = 1000 };
        foreach (BattleReport.ShipReport ship in new[] { own, other })
            ship.roomReports[1] = new() { roomCategory = (int)CategoryType.Weapon };
        Expect("Your weapons never fired. They need power, and cannons need charges.", "Their weapons never fired.");
        for (int shot = 1; shot <= 3; shot++)
        {
            own.missileReports[shot] = new();
            other.missileReports[shot] = new();
        }

        Expect("Your weapons chose their targets themselves. AIM them all at one, and it breaks.",
            "Your hull has held out longer.");
        Assert.Equal("They have hit your hull harder than you hit theirs.",
            game.Ask(() => FightCause.Of(report, Own, hasWon: false, couldAim: false)));
        // While the captain is away nobody can aim.
        (report.attackingShipReport, report.defendingShipReport) = (other, own);
        Expect("They have hit your hull harder than you hit theirs.", null);
        (report.attackingShipReport, report.defendingShipReport) = (own, other);
        own.manualCommandCount = 1;
        Expect("They have hit your hull harder than you hit theirs.", null);
        // A damaged ship loses to one that it has hit harder.
        other.hullDamage = 200;
        Expect("Their hull has held out longer.", "You have hit their hull harder than they hit yours.");
        other.hullDamage = 50;
        // Two shots of three were dodged or have met a craft: that makes the third no weaker.
        own.missileReports[1].dealtHp = 100;
        foreach (BattleReport.ShipReport.MissileReport shot in other.missileReports.Values) shot.dealtHp = 60;
        Expect("They have hit your hull harder than you hit theirs.", null);
        own.missileReports[1].dealtHp = 40;
        Expect("Each of their shots did more than yours. Upgraded weapons hit harder.", null);
        // Better weapons would have missed, too.
        own.missileReports[1].dealtHp = 0;
        Expect("They have hit your hull harder than you hit theirs.", null);
        // One shot of three has met a shield and took more from it than the others from the hull.
        other.shieldDamage = 300;
        own.missileReports[1].hitShield = true;
        Expect("They have hit your hull harder than you hit theirs.", null);
        // Both shields have held as many.
        own.missileReports[2].hitShield = other.missileReports[1].hitShield = other.missileReports[2].hitShield = true;
        Expect("They have hit your hull harder than you hit theirs.", null);
        other.missileReports[2].hitShield = false;
        Expect("Their shield has held most of your shots. Rockets fly through it.", null);
        other.missileDodges = 2;
        Expect("They dodged most of your shots. Engines let ships dodge.", null);
        other.roomReports[1].activations = 3;
        Expect("One of your weapons never fired. It needs power, and orders that find a target.", null);
        // Neither power nor orders would have helped what charges for longer than the fight, or was hit before its first shot.
        own.roomReports[1].roomCategory = (int)CategoryType.Superweapon;
        Expect("They dodged most of your shots. Engines let ships dodge.", null);
        own.roomReports[1].roomCategory = (int)CategoryType.Weapon;
        own.roomReports[1].brokenFrames = 1;
        Expect("They dodged most of your shots. Engines let ships dodge.", null);
        own.roomReports[1].brokenFrames = 0;
        // It waits for the yard, not for orders.
        own.roomReports[1].restingFrames = 1000;
        Expect("One of your weapons was under construction. It fires once it is finished.", null);
        (own.roomReports[1].restingFrames, own.roomReports[1].activations) = (0, 3);
        own.roomReports[2] = new() { roomType = (int)RoomType.Shield, roomCategory = (int)CategoryType.Defence, restingFrames = 1000 };
        Expect("One of your shields was under construction. It stops shots once it is finished.", null);
        own.roomReports[2].restingFrames = 0;
        // What lies in store took no part.
        own.roomReports[3] = new() { roomCategory = (int)CategoryType.Weapon, isStored = true };
        own.roomReports[1].brokenFrames = 300;
        Expect("Your weapons were broken too long. Break theirs first: AIM, or order \"Random Enemy Weapon\".", null);
        (own.roomReports[1].brokenFrames, own.roomReports[1].unpoweredFrames) = (0, 300);
        // Whoever has only aimed has left power to the orders.
        Expect("One of your weapons had no power for long. Somebody in a reactor keeps it whole, and upgraded ones make more.", null);
        own.hasMovedPower = true;
        Expect("One of your weapons had no power for long. Give it some in the fight.", null);
        own.roomReports[1].unpoweredFrames = 0;
        other.roomReports[1].brokenFrames = 300;
        Expect("They dodged most of your shots. Engines let ships dodge.", "You have kept their weapons broken.");
        // It began with less than half of its hull.
        (own.maxShipHp, other.maxShipHp) = (1000, 1000);
        Expect("Your hull was damaged before. Repair it first.", null);
        own.roomReports[2] = new() { roomCategory = (int)CategoryType.Weapon, emptyFrames = 300 };
        Expect("One of your weapons was empty. You can fill it at home.", null);
        own.roomReports[2].emptyFrames = 0;
        own.characterReports[1] = new() { isDead = true };
        own.characterReports[2] = new() { isInReserve = true };
        Expect("Your whole crew has fallen.", null);

        void Expect(string ifLost, string? ifWon)
        {
            Assert.Equal(ifLost, game.Ask(() => FightCause.Of(report, Own, hasWon: false)));
            if (ifWon != null) Assert.Equal(ifWon, game.Ask(() => FightCause.Of(report, Own, hasWon: true)));
        }
    }

    [Fact]
    public void The_way_home_is_taken_once_and_losses_are_those_of_the_record()
    {
        Bench game = shared.ComeHome().Game;
        OvBattle battle = new() { AttackerLoseRewardsString = "gas:430" };
        int returns = 0;
        game.Do(() => new BattleEnd(battle, OutcomeType.DefenderWon, IsReplay: false, () => returns++).Show());
        // This press was still meant for the battle.
        game.Do(MenuPanelController.GoBack);
        game.Run(3);
        Assert.Equal("430", game.TextOf("quantityText"));
        game.Click("gameOverButton");
        game.Run(1);
        Assert.Equal(1, returns);
        game.Do(() => Assert.Null(DefeatPanel.Shown));
    }

    [Fact]
    public void The_report_of_a_battle_opens_once_and_nobody_leaves_behind_it()
    {
        Bench game = shared.ComeHome().Game;
        int returns = 0;
        game.Do(() =>
        {
            BattleManager.Instance.currentBattleReport = new() { attackingShipReport = new(), defendingShipReport = new() };
            new BattleEnd(new(), OutcomeType.DefenderWon, IsReplay: false, () => returns++).Show();
        });
        game.Run(3);
        Click("battleReportButton");
        game.Run(1);
        Click("battleReportButton");
        Click("gameOverButton");
        game.Run(1);
        Assert.Equal((1, 0), (game.Stage.FindAll<BattleReportUI>().Count, returns));
        game.Do(MenuPanelController.GoBack);
        game.Run(1);
        game.Click("gameOverButton");
        game.Run(1);
        Assert.Equal(1, returns);
        game.Do(static () => BattleManager.Instance.currentBattleReport = null);

        // At its edge the report leaves it free.
        void Click(string button) => game.Do(() => game.Named(button).Get<Button>()!.TryClick());
    }

    [Fact]
    public void Whoever_watches_how_they_were_robbed_reads_of_what() =>
        Watch(static () => new() { DefendingShipId = My.Ship.ShipId, DefenderLoseRewardsString = "gas:70" }, OutcomeType.AttackerWon,
            static game => Assert.Equal("70", game.TextOf("quantityText")));

    [Fact]
    public void Whoever_watches_a_friends_challenge_reads_nothing_of_their_own() =>
        Watch(static () => new() { ChallengeDesignId = Lookups.Current.ListOf<ChallengeDesign>()[0].ChallengeDesignId },
            OutcomeType.AttackerRetreated,
            static game => Assert.Equal(("They got away.", false), (game.TextOf("messageText"), game.IsShown("challengeResultsPanel"))));

    /// <summary>In the league's home the player has another ship, and watches what friends have sent.</summary>
    [Fact]
    public void Whoever_watches_their_own_flight_aboard_another_ship_reads_that_it_was_theirs() =>
        Watch(static () => new() { AttackingUserId = My.User.Id, AttackingShipId = My.Ship.ShipId + 1 }, OutcomeType.AttackerRetreated,
            static game => Assert.Equal("You got away.", game.TextOf("messageText")));

    /// <summary>In the highest league a defeat has the panel of a victory.</summary>
    [Fact]
    public void Whoever_was_beaten_at_home_has_not_learned_what_the_attackers_have() =>
        Watch(static () => new()
            {
                DefendingShipId = My.Ship.ShipId, LeagueType = LeagueType.Legendary, AttackerWinRewardsString = "xp:300",
            }, OutcomeType.AttackerWon,
            static game => Assert.EndsWith("+0", game.TextOf("ExpText"), StringComparison.Ordinal));

    /// <summary>Looks at the end of an old battle.</summary>
    private void Watch(Func<OvBattle> battle, OutcomeType outcome, Action<Bench> look)
    {
        Bench game = shared.ComeHome().Game;
        game.Do(() => new BattleEnd(battle(), outcome, IsReplay: true, null).Show());
        game.Run(3);
        look(game);
        game.Click("gameOverButton");
        game.Run(1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_victory_names_the_whole_gain_and_below_the_crew_what_they_had_room_for(bool isReplay)
    {
        const int Room = 7;
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Show("MainScene");
        game.Do(() =>
        {
            OvCharacter[] crew = [.. My.Ship.OvMainCharacters];
            foreach (OvCharacter member in crew) member.Xp = member.MaxXP;
            crew[0].Xp -= Room;
            OvBattle battle = new() { AttackingShipId = My.Ship.ShipId, AttackerWinRewardsString = "xp:300" };
            new BattleEnd(battle, OutcomeType.AttackerWon, isReplay, null) { Survivors = crew }.Show();
        });
        game.RunUntilShown("ExpText");
        Assert.Equal("EXP +300", game.TextOf("ExpText"));
        Assert.Equal($"{Room}", game.TextOf("crewRow/LearnedText(Clone)"));
    }

    [Fact]
    public void A_prize_that_waits_elsewhere_is_named_once_the_battle_is_booked()
    {
        Bench game = shared.ComeHome().Game;
        EndPhase end = new(static () => { });
        end.StartFinalizeBattle();
        string prize = game.Ask(() =>
        {
            ChallengeDesign challenge = Lookups.Current.ListOf<ChallengeDesign>()[0];
            new BattleEnd(new() { ChallengeDesignId = challenge.ChallengeDesignId }, OutcomeType.AttackerWon, IsReplay: false, null)
                { Phase = end }.Show();
            return challenge.Rewards[1].GetRewardName();
        });
        game.Run(1);
        Assert.False(game.IsShown("waitingText"));
        game.Do(static () => My.User.ChallengeWins = 2);
        end.SyncEnd();
        game.Run(0.1f);
        Assert.EndsWith(prize, game.TextOf("waitingText"), StringComparison.Ordinal);
    }

    [Fact]
    public void What_a_beaten_stray_ship_has_left_waits_on_the_map()
    {
        Bench game = shared.ComeHome().Game;
        string reward = game.Ask(() =>
        {
            OvSystemMarker marker = Lookups.Current.ListOf<OvSystemMarker>().First(static marker => marker.Rewards.Length > 0);
            marker.CompletionDate = My.Now;
            BattleManager.Plan = new() { battleMarkerId = marker.StarSystemMarkerId };
            new BattleEnd(new() { BattleType = BattleType.PVE }, OutcomeType.AttackerWon, IsReplay: false, null).Show();
            return marker.Rewards[^1].GetRewardName();
        });
        game.Run(1);
        Assert.EndsWith(reward, game.TextOf("waitingText"), StringComparison.Ordinal);
    }

    /// <summary>s the server's answer, p the season's panel closes, t the player's tap.</summary>
    [Theory]
    [InlineData("st", true, 1)]
    [InlineData("ts", true, 1)]
    [InlineData("sttst", true, 1)]
    [InlineData("t", true, 0)]
    [InlineData("ps", false, 0)]
    [InlineData("ts", false, 0)]
    [InlineData("tspt", false, 1)]
    [InlineData("ptst", false, 1)]
    public void A_battle_is_left_once_in_whatever_order_its_end_comes(string steps, bool isSeasonOver, int returns)
    {
        int left = 0;
        EndPhase end = new(() => left++, isSeasonOver);
        end.StartFinalizeBattle();
        foreach (char step in steps)
        {
            if (step == 's') end.SyncEnd();
            else if (step == 'p') end.SeasonShown();
            else end.Tap();
        }
        Assert.Equal(returns, left);
    }

    [Fact]
    public void No_key_closes_the_result_before_the_season_has_been_shown()
    {
        Bench game = shared.ComeHome().Game;
        int returns = 0;
        EndPhase end = new(() => returns++, endSeasonProgress: false);
        game.Do(() => new BattleEnd(new(), OutcomeType.AttackerWon, IsReplay: false, end.Tap) { Phase = end }.Show());
        game.Run(1);
        game.Do(MenuPanelController.GoBack);
        game.Run(1);
        Assert.True(game.IsShown("gameOverButton"));
        end.SeasonShown();
        game.Do(MenuPanelController.GoBack);
        game.Run(1);
        Assert.Equal(1, returns);
    }

    [Fact]
    public void Whoever_goes_on_before_the_newcomers_have_come_hears_of_them_all_the_same()
    {
        Bench game = shared.ComeHome().Game;
        game.Do(static () =>
        {
            BattleManager.Instance.missionEvent = new() { RewardString = $"character:{My.Ship.OvMainCharacters[^1].CharacterDesignId}" };
            new BattleEnd(new() { BattleType = BattleType.Mission }, OutcomeType.AttackerWon, IsReplay: false, null).Show();
        });
        game.Run(1.1f);
        Assert.False(game.IsShown("AlertPanel(Clone)/message"));
        game.Do(MenuPanelController.GoBack);
        game.Run(0.5f);
        Assert.Matches("^New members have joined your crew!(.|\n)*\nBest place for ", game.TextOf("AlertPanel(Clone)/message"));
        game.Do(static () => BattleManager.Instance.missionEvent = null);
    }

    [Fact]
    public void People_have_their_say_line_by_line()
    {
        Bench game = shared.ComeHome().Game;
        int returns = 0;
        game.Do(() => BattleStoryPanel.Open(new BattleStory(["Bo: Well aimed.", "Bo: Now home."], () => returns++)));
        game.Run(3);
        Assert.Equal("Well aimed.", game.TextOf("storyMainText"));
        float height = game.Named("storyMainText").Box.WorldPosition.Y;
        game.Do(MenuPanelController.GoBack);
        game.Run(0.05f);
        game.Press(Key.Space);
        Assert.Equal((0, "Now home."), (returns, game.TextOf("storyMainText")));
        Assert.Equal(height, game.Named("storyMainText").Box.WorldPosition.Y);
        game.Click("storyTapButton");
        game.Run(1);
        Assert.Equal(1, returns);
    }

    [Fact]
    public void Gains_count_up_over_fifty_steps_and_members_get_half_as_much_again()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Show("MainScene");
        OvBattle battle = new() { AttackerWinRewardsString = "mineral:120|supply:100|ridudiv:5", LeagueBonusPercentage = 0 };
        game.Do(() =>
        {
            My.User.VipExpiryDate = My.Now.AddDays(1);
            new BattleEnd(battle, OutcomeType.AttackerWon, IsReplay: false, null).Show();
        });
        List<string> seen = [];
        for (int i = 0; i < 60; i++)
        {
            game.Run(1 / 60f);
            string text = game.TextOf("gainsRow/quantityText");
            if (text != seen.LastOrDefault()) seen.Add(text);
        }
        Assert.Equal(["+2", "+4", "+7", "+9"], seen[..4]);
        Assert.Equal("+120", seen[^1]);
        game.Run(1);
        string[] all = [.. game.Stage.FindAll<VictoryRewardsGenericItem>().Where(cell => cell.Object.IsShown)
            .Select(cell => cell.quantityText.Value).Order()];
        Assert.Equal(["+100", "+120", "+60", "+7"], all);
        Assert.Single(game.Named("gainsRow").GetAllBelow<VictoryRewardsGenericItem>()
            .Select(static cell => cell.quantityText.Box.WorldPosition.Y).Distinct());
    }

    [Fact]
    public void Things_are_there_at_once_and_stars_tell_how_many_were_a_bonus()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Show("MainScene");
        game.Do(static () =>
        {
            SettingsManager.Instance.settings.Flags = 0;
            My.User.ServerTournamentBonusScore = 5;
            OvBattle battle = new()
            {
                AttackerWinRewardsString = $"score:25|item:{My.Ship.ItemsBelongingToShip[0].ItemDesignId}x3",
                LeagueBonusPercentage = 0,
            };
            new BattleEnd(battle, OutcomeType.AttackerWon, IsReplay: false, null).Show();
        });
        Assert.Equal(["+0", "+3"], Numbers());
        game.Run(3);
        Assert.Equal(["+25(<color=lime>+5</color>)", "+3"], Numbers());

        string[] Numbers() => [.. game.Named("gainsRow").GetAllBelow<VictoryRewardsGenericItem>()
            .Select(static cell => cell.quantityText.Value).Order()];
    }

    [Fact]
    public void Gains_are_what_comes_aboard_and_the_rest_is_told()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Show("MainScene");
        game.Do(static () =>
        {
            My.User.VipExpiryDate = My.Now.AddDays(1);
            My.Ship.TotalMinerals = My.Ship.MineralCapacity - 130;
            My.Ship.TotalGas = My.Ship.GasCapacity;
            BattleEnd end = new(new() { AttackerWinRewardsString = "mineral:120|gas:30", LeagueBonusPercentage = 0 },
                OutcomeType.AttackerWon, IsReplay: false, null);
            // Booked before the player has looked.
            My.Ship.TotalMinerals = My.Ship.MineralCapacity;
            end.Show();
        });
        game.Run(3);
        Assert.Equal(("+120", "+10"), (game.TextOf("gainsRow/quantityText"), game.TextOf("memberRow/quantityText")));
        Assert.Equal("Your stores had no place for <color=yellow>50</color> Minerals, <color=yellow>45</color> Gas",
            game.TextOf("missedText"));
    }

    [Theory]
    [InlineData("[12]Bo: See: a ship.", "12", "Bo", "a ship.")]
    [InlineData("[userprofile][UserName]: Hello.", "userprofile", "A]b: c", "Hello.")]
    [InlineData("Nobody speaks.", "", "", "Nobody speaks.")]
    [InlineData("Welcome, [username]", "", "", "Welcome, A]b: c")]
    public void A_story_is_told_by_its_speaker_whatever_the_player_is_called(string text, string portrait, string speaker, string words) =>
        Assert.Equal(new(portrait, speaker, words), StoryLine.Parse(text, "A]b: c"));
}
