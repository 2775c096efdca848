/*
 * Plays ground fights through the scene as a player does, with clicks, long presses and waits, and
 * checks what is shown and what the server keeps. Begin opens the scene before the fight;
 * BeginTurn goes on with one member until a command is asked for. What a test changes in the
 * player's stored data has to be saved before either is called, since both start the game. Scene
 * objects are reached inside Do and Ask, while Run lets time pass so that presses and movements
 * take effect.
 */
using Orvane.Game.Adventure.Fights;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Missions;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Adventure.Fights;

/// <summary>A fight of crew against crew, as its player has it in hand.</summary>
public sealed class GroundSceneTests
{
    private const int Hat = 1141;

    /// <summary>
    /// A fresh player for each test, at ship level 4 and ready for the mission of EasyFight. Tests
    /// that need a sure victory make a stronger one of their own.
    /// </summary>
    private readonly Player player = Player.AtHome(shipLevel: 4).ReadyFor(EasyFight.Stamp);

    [Fact]
    public void What_crew_wear_counts_on_the_ground()
    {
        OvMainCharacter member = player.All<OvMainCharacter>().First(static one => one.RoomId != 0);
        // The item is saved first because only then does it have the id that the member is to
        // wear.
        member.EquippedItemIds = [player.Save(new OvMainItem { ItemDesignId = Hat, Quantity = 1, ShipId = member.ShipId }).ItemId];
        player.Save(member);
        Bench game = Begin(player);
        game.Do(() => Assert.Single(EasyFight.Crew.First(one => one.Id == member.CharacterId).Character!.EquippedItems));
    }

    [Fact]
    public void Whoever_has_paid_for_a_look_at_the_boss_finds_them_in_full_light()
    {
        // The button can be pressed only with this research done, so it is stored before the game
        // starts.
        player.Save(new OvResearch { ResearchDesignId = Scanning.Research, ResearchState = ResearchState.Completed });
        Bench game = Begin(player);
        Assert.True(game.Named("scanButton").Get<Button>()!.Interactable);
        game.Click("scanButton");
        game.Run(1);
        Assert.True(game.Ask(static () => AdventureSceneController.Instance!.enemiesScanned));
        // The card is for whoever asks for it.
        Assert.False(game.IsShown("enemyCrewProfilePanel"));
        game.Click("surrenderButton");
        game.Settle();
        // Comes back to the same mission after giving up. The look that was paid for must still
        // hold, and so the button must refuse to sell it again.
        game.GoToGroundBattle(EasyFight.Stamp, EasyFight.Queue);
        game.Run(1);
        Assert.True(game.Ask(static () => AdventureSceneController.Instance!.enemiesScanned));
        Assert.False(game.Named("scanButton").Get<Button>()!.Interactable);
    }

    [Fact]
    public void The_crew_stand_in_the_order_that_the_player_has_chosen_before()
    {
        Bench game = player.PlayAboard();
        // Set before the scene opens, as the order is taken up when the crew are laid out.
        game.Do(static () => GameRun.Current.Stage.Platform.Prefs.Set("LastGroundCrewSortType", (int)SortType.HP));
        game.GoToGroundBattle(EasyFight.Stamp, EasyFight.Queue);
        game.Run(1);
        Assert.Equal("HP", game.TextOf("characterSortTypeText"));
    }

    [Fact]
    public void A_slow_hand_looks_at_somebody_first_and_takes_them_along_with_the_next_press()
    {
        Bench game = Begin(player);
        CharacterAdventureEntity member = game.Ask(static () => EasyFight.Crew.First());
        // The same long press is made twice. Both open the profile; the first leaves nobody
        // chosen, the second takes the member along.
        Assert.Equal([0, 1], new[] { 1, 2 }.Select(_ =>
        {
            PressLong(game, member);
            Assert.True(game.IsShown("playerCrewProfilePanel"));
            return game.Ask(static () => AdventureSceneController.Instance!.Fight.selectedCharacterEntities.Count);
        }));
    }

    [Fact]
    public void A_press_on_any_part_of_the_sign_above_somebody_takes_them_along()
    {
        Bench game = player.PlayAboard();
        // Then a number stands there, too.
        game.Do(static () => GameRun.Current.Stage.Platform.Prefs.Set("LastGroundCrewSortType", (int)SortType.HP));
        game.GoToGroundBattle(EasyFight.Stamp, EasyFight.Queue);
        game.Run(1);
        Func<CrewFigure, Box>[] parts = [static figure => figure.crewLevelFrame!.Box, static figure => figure.barFrame!.Box,
            static figure => figure.barText!.Box];
        // All three parts are tried in one fight, one after the other, each press taking somebody
        // along.
        Assert.All(parts, part =>
        {
            CharacterAdventureEntity member = game.Ask(static () => EasyFight.Crew.First());
            // The press lands 40% of the width left of the middle, a tenth of the width from the
            // left edge: for a sign 50 wide, 5 from its edge. ToScreen then turns that place into
            // a pixel.
            Box sign = part(member.Figure!);
            // Numbers begin on the left.
            new Hands(game).ClickAt(Vector2.Transform(sign.Rect.Middle - new Vector2(sign.Rect.Width * 0.4f, 0), sign.ToScreen));
            game.Run(1);
            Assert.True(member.InBattle);
        });
    }

    [Fact]
    public void A_look_from_before_the_command_is_no_half_of_an_attack()
    {
        Bench game = BeginTurn(player);
        CharacterAdventureEntity enemy = game.Ask(static () => AdventureSceneController.Instance!.Fight.Lines[0].enemySlotEntity!);
        // Looks at the enemy before any command. Were this remembered, the first press after the
        // command would already count as the second.
        PressLong(game, enemy);
        game.Click("attackCommandButton");
        // After the command the first press is again only a look, so the panel stays; the next one
        // settles the target and closes it.
        PressLong(game, enemy);
        Assert.True(game.IsShown("selectTargetPanel"));
        PressLong(game, enemy);
        Assert.False(game.IsShown("selectTargetPanel"));
    }

    /// <summary>
    /// The rows take a command back before auto is switched on, or, in the last, after it. All must
    /// end with the turn in the game's hands.
    /// </summary>
    [Theory]
    [InlineData("attackCommandButton", "cancelTargetButton", "autoBattleButton")]
    [InlineData("escapeButton", "OptionPanel(Clone)/noButton", "autoBattleButton")]
    [InlineData("attackCommandButton", "autoBattleButton", "cancelTargetButton")]
    public void Whoever_takes_a_command_back_can_leave_the_turn_to_the_game(params string[] clicks)
    {
        Bench game = BeginTurn(player);
        game.ClickThrough(clicks);
        game.Run(1);
        Assert.False(game.IsShown("waitCommandButton"));
    }

    [Theory]
    [InlineData(SpecialAbilityType.Freeze, true)]
    [InlineData(SpecialAbilityType.SelfDestruct, false)]
    public void Every_power_can_be_charged_and_one_that_works_aboard_ships_only_finds_no_target(SpecialAbilityType power, bool isOfUse)
    {
        Bench game = BeginTurn(player);
        game.Do(() =>
        {
            AdventureSceneController scene = AdventureSceneController.Instance!;
            OvCharacter member = scene.Fight.currentTurnCharacter!.Character!;
            // Turns the member whose turn it is into somebody with the wanted power, at the first
            // level that may use it. The commands are shown again below because they were laid out
            // for the member as they were before.
            member.Level = CrewLevels.FirstAbility;
            member.CharacterDesignId = Lookups.Current.ListOf<CharacterDesign>()
                .First(design => design.SpecialAbilityType == power).CharacterDesignId;
            scene.uiManager.ShowCommands(scene.Fight.currentTurnCharacter);
            Assert.True(scene.uiManager.controlPanel.chargeCommandButton.Interactable);
            // Sets the charge directly and saves the turn that charging would take. The same
            // button then stands for using the power.
            scene.Fight.currentTurnCharacter.charged = true;
        });
        game.Click("chargeCommandButton");
        // A useful power opens the choice of a target in place of the commands; the other opens
        // none and leaves the commands standing, so the turn isn't lost.
        Assert.Equal((isOfUse, !isOfUse), (game.IsShown("selectTargetPanel"), game.IsShown("waitCommandButton")));
    }

    [Fact]
    public void Whoever_attacks_strikes_from_the_place_where_they_have_gone()
    {
        Bench game = BeginTurn(player);
        game.Do(static () =>
        {
            GroundBattle fight = AdventureSceneController.Instance!.Fight;
            fight.MoveCharacterToAttackTarget(fight.currentTurnCharacter!, (CharacterAdventureEntity)fight.Lines[0].enemySlotEntity!);
        });
        // Long enough to have walked to the enemy, and short enough to catch the blow before the
        // way back.
        game.Run(0.7f);
        game.Do(static () =>
        {
            AdventureSceneController scene = AdventureSceneController.Instance!;
            CharacterAdventureEntity attacker = scene.Fight.currentTurnCharacter!;
            Assert.True(attacker.weaponShown);
            // Only the x coordinate is compared, to within one unit, against the place from which
            // the player's side attacks on the first line.
            Assert.Equal(scene.battleLines[0].SlotOf(attacker.adventureTeam, GroundSpot.Attack).Box.WorldPosition.X,
                attacker.Object!.Box.WorldPosition.X, 1f);
        });
    }

    [Fact]
    public void Whoever_defends_again_at_once_has_a_shield_again()
    {
        Bench game = Begin(player);
        CrewAdventureFigure figure = game.Ask(static () => EasyFight.Crew.First().AdventureFigure!);
        game.Do(figure.ShowDefendShield);
        game.Run(1);
        game.Do(figure.HideDefendShield);
        // So short a pause that hiding can still be under way. If it ran on, it would shrink or
        // remove the shield that is shown anew.
        game.Run(0.1f);
        game.Do(figure.ShowDefendShield);
        game.Run(1);
        Assert.True(figure.defendShield!.Active);
        Assert.Equal(1, figure.defendShield.Box.Scale.X);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void Only_whoever_burns_stands_in_flames_after_their_turn(double damage)
    {
        Bench game = Begin(player);
        CharacterAdventureEntity member = game.Ask(static () => EasyFight.Crew.First());
        game.Do(() =>
        {
            // The modifier exists in both cases and outlasts the turn; only its damage differs.
            // Flames must therefore follow the damage and not the mere presence of a modifier.
            member.AddAbilityModifier(new() { speedModifier = 2, damageReceived = damage, turnsLeft = 3 });
            member.TurnEnd();
        });
        Assert.Equal(damage > 0, game.IsShown($"{member.Object!.Name}FireWalkBurn"));
    }

    [Fact]
    public void Both_cards_wait_for_somebody_until_the_first_turn()
    {
        Bench game = Begin(player);
        game.Do(static () => AdventureSceneController.Instance!.AddCrewToBattle(EasyFight.Crew.First()));
        game.Click("startAdventureButton");
        game.Run(0.6f);
        // The fight has started, but no turn has: both cards must stand there with question marks
        // and not with leftovers or blanks.
        Assert.Equal("???", game.TextOf("friendlyStatsPanel/nameText"));
        Assert.Equal("HP: ???", game.TextOf("enemyStatsPanel/hpText"));
        // Nobody can be looked at while the first wave comes in.
        game.Run(0.5f);
        // A press during the entrance of the wave, sent past the pointer straight to the handler.
        // It must not fill the card early.
        game.Do(static () => AdventureSceneController.Instance!.uiManager.CrewInputEvent(
            AdventureSceneController.Instance.Fight.selectedCharacterEntities[0].Object!, PointerMoment.Down, new()));
        game.Run(0.6f);
        Assert.Equal("???", game.TextOf("friendlyStatsPanel/nameText"));
        game.RunUntilShown("attackCommandButton");
        Assert.DoesNotContain("?", game.TextOf("friendlyStatsPanel/hpText"), StringComparison.Ordinal);
    }

    [Fact]
    public void An_enemy_at_whom_the_player_looks_stays_on_the_card_while_others_act()
    {
        Bench game = BeginTurn(player);
        // Gives the turn away, so that others act while the enemy is being looked at.
        game.Click("waitCommandButton");
        CharacterAdventureEntity seen = game.Ask(static () => AdventureSceneController.Instance!.Fight.Lines[0].enemySlotEntity!);
        game.Do(() => AdventureSceneController.Instance!.uiManager.CrewInputEvent(seen.Object!, PointerMoment.Down, new()));
        // Eight looks 0.6 seconds apart cover almost five seconds, in which the acting members
        // change. The card must hold the very same character object each time.
        for (int look = 0; look < 8; look++)
        {
            game.Run(0.6f);
            Assert.Same(seen.Character,
                game.Ask(static () => AdventureSceneController.Instance!.uiManager.controlPanel.enemyStatsPanel.OvCharacter));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_is_looked_at_any_more_when_they_or_the_fight_are_gone(bool isOver)
    {
        Bench game = BeginTurn(player);
        AdventureSceneController scene = game.Stage.Find<AdventureSceneController>()!;
        CharacterAdventureEntity seen = game.Ask(() => scene.Fight.Lines[0].enemySlotEntity!);
        game.Do(() => scene.uiManager.CrewInputEvent(seen.Object!, PointerMoment.Down, new()));
        if (isOver) game.Do(scene.Fight.Surrender);
        game.Run(0.6f);
        // In both cases the large profile is closed. The small card keeps the enemy while the
        // fight goes on and drops them once it has been given up.
        Assert.Equal((false, !isOver), (scene.uiManager.enemyCrewProfilePanel.Object.Active, IsOnCard()));
        if (isOver) return;
        // Removes the figure as its end would, then shows the commands again, which fills the
        // cards anew. The one who is gone must not come back onto them.
        game.Do(seen.Object!.Destroy);
        game.Run(0.1f);
        game.Do(() => scene.uiManager.ShowCommands(scene.Fight.currentTurnCharacter!));
        Assert.False(IsOnCard());

        bool IsOnCard() => game.Ask(() => scene.uiManager.controlPanel.enemyStatsPanel.OvCharacter == seen.Character);
    }

    [Fact]
    public void Whoever_leaves_before_the_fight_reads_of_no_defeat()
    {
        Bench game = Begin(player);
        game.Do(static () => AdventureSceneController.Instance!.AddCrewToBattle(EasyFight.Crew.First()));
        game.Click("surrenderButton");
        game.RunUntilShown("gameOverButton");
        Assert.Equal("You left before it began.", game.TextOf("messageText"));
        game.Settle();
        // The message speaks of leaving, yet the record still counts as a defeat; only the wording
        // is gentler.
        Assert.Equal(OutcomeType.DefenderWon, player.All<OvBattle>()[^1].OutcomeType);
    }

    [Fact]
    public void Whoever_has_full_stores_reads_before_the_fight_that_the_prize_finds_no_place()
    {
        // Fills the minerals up to the capacity of the ship, so that any in the prize would be too
        // much. This has to happen before the game starts.
        player.Do(static own => own.Receive(new(CurrencyType.Mineral, own.Ship.MineralCapacity), Rest.Comes));
        Assert.Equal("Your stores can't take the whole prize: Minerals.", Begin(player).TextOf("tollText"));
    }

    /// <summary>That mission can be tried twice a day.</summary>
    [Theory]
    [InlineData("", "ALL CREW ARE KIA, LETS REGROUP AND TRY AGAIN!")]
    [InlineData("605", "There won't be another try today.")]
    public void Whoever_loses_is_called_to_try_again_only_while_they_can(string triedToday, string told)
    {
        player.Change<OvUser>(user => user.DailyMissionsAttemptedString = triedToday);
        Bench game = player.PlayAboard();
        game.GoToGroundBattle(605, 60502);
        game.Run(1);
        game.Do(static () => AdventureSceneController.Instance!.AddCrewToBattle(EasyFight.Crew.First()));
        game.Click("startAdventureButton");
        // The button for fleeing appears only once the fight is under way, and it asks back before
        // it obeys.
        game.RunUntilShown("escapeButton");
        game.ClickThrough("escapeButton", "OptionPanel(Clone)/okButton");
        game.RunUntilShown("gameOverButton");
        Assert.Equal(told, game.TextOf("messageText"));
    }

    [Fact]
    public void Crew_who_win_on_foot_have_learned_something_and_the_story_goes_to_its_end()
    {
        Player veteran = Player.AtHome(shipLevel: 10).ReadyFor(EasyFight.Stamp);
        Bench game = EasyFight.Begin(veteran);
        int[] fighters = game.Ask<int[]>(() =>
            [.. AdventureSceneController.Instance!.Fight.selectedCharacterEntities.Select(static member => member.Character!.CharacterId)]);
        // Taken from the server's store before the victory, to be compared with the same sum
        // afterwards.
        int before = Learned();
        // One of them is only lent by the fleet, and goes home before the fight ends.
        game.Do(static () => AdventureSceneController.Instance!.Fight.selectedCharacterEntities[0].Character!.OwnerShipId = int.MaxValue);
        // The game and the server each have their own copy of the member, so both are told of the
        // other owner. The empty date lies far in the past, so the loan has run out when the
        // server looks.
        veteran.Change<OvMainCharacter>(static guest =>
            (guest.OwnerShipId, guest.DeploymentDate) = (int.MaxValue, default), fighters[0]);
        game.Click("autoBattleButton");
        game.RunUntilShown("gameOverButton");
        // One row fewer than fighters: the guest gets no place among those who have learned.
        Assert.Equal(fighters.Length - 1, game.Stage.Find<VictoryPanel>()!.crewRow.Children.Count);
        game.RunUntilShown("AlertPanel(Clone)/button");
        game.Click("AlertPanel(Clone)/button");
        game.Click("gameOverButton");
        game.Run(1);
        Assert.True(Learned() > before);
        // The game's own copy of the crew must have grown by as much as the server's, without
        // being loaded again.
        game.Do(() => Assert.Equal(Learned(), Sum(My.Ship.OvMainCharacters)));
        Assert.DoesNotContain(veteran.All<OvMainCharacter>(), guest => guest.CharacterId == fighters[0]);
        Assert.NotNull(game.Stage.Find<BattleStoryPanel>());
        // The season had asked for it.
        Assert.Equal(2, veteran.Get<OvUser>().UserSeason!.Points);
        // Looks for the panel anew each time, since the last tap takes it away and so ends the
        // loop.
        while (game.Stage.Find<BattleStoryPanel>() is { } story)
        {
            game.Do(story.teller.Tap);
            game.Run(0.1f);
        }
        game.Run(5);
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);

        int Learned() => Sum(veteran.All<OvMainCharacter>());

        // Skips the first fighter, who is the guest, so that their going doesn't lower the sum.
        int Sum(IEnumerable<OvMainCharacter> crew) =>
            crew.Where(member => fighters.Skip(1).Contains(member.CharacterId)).Sum(static member => member.Xp);
    }

    [Fact]
    public void A_press_that_was_meant_for_the_fight_buys_nothing_after_it()
    {
        Bench game = BeginTurn(player);
        game.Do(static () => AdventureSceneController.Instance!.FinalizeBattle(OutcomeType.AttackerWon));
        // Just long enough for the panel to appear, so the press below comes as fast as one that
        // was still meant for the fight.
        game.Run(0.1f);
        Vector2 join = game.PixelOf(game.Named("victoryRewardsVIPJoinButton"));
        // Hovers, presses and lets go, with time between: a whole click by the pointer itself.
        // Calling the button directly would go past whatever holds such presses back.
        foreach (bool isDown in new[] { false, true, false })
        {
            game.Stage.Pointer.Set(join, isDown);
            game.Run(0.1f);
        }
        game.Settle();
        Assert.False(player.Get<OvUser>().IsVIP);
    }

    [Fact]
    public void Whoever_wins_on_foot_becomes_a_member_with_one_press()
    {
        Player veteran = Player.AtHome(shipLevel: 10).ReadyFor(EasyFight.Stamp);
        Bench game = EasyFight.Begin(veteran);
        game.Click("autoBattleButton");
        // This first message comes with the victory and lies above the panel, so it is closed
        // before the offer is pressed. The second one, further down, is the answer to the
        // purchase.
        game.RunUntilShown("AlertPanel(Clone)/button");
        game.Click("AlertPanel(Clone)/button");
        game.Run(1);
        game.Click("victoryRewardsVIPJoinButton");
        game.RunUntilShown("AlertPanel(Clone)/button");
        Assert.Equal("You have successfully subscribed to Monthly Membership!", game.TextOf("AlertPanel(Clone)/message"));
        // The message alone would prove little; the server must know of the membership, and the
        // offer must be gone.
        Assert.True(veteran.Get<OvUser>().IsVIP);
        Assert.False(game.IsShown("victoryRewardsVIPJoinButton"));
    }

    /// <summary>
    /// Holds the pointer on somebody for a second, which makes the press a look, and then lets go.
    /// The pixel is taken once before, so the figure should be standing still. The last tenth of a
    /// second lets the game notice the release.
    /// </summary>
    private static void PressLong(Bench game, CharacterAdventureEntity member)
    {
        Vector2 pixel = game.PixelOf(member.Object!);
        game.Stage.Pointer.Set(pixel, isDown: true);
        game.Run(1);
        game.Stage.Pointer.Set(pixel, isDown: false);
        game.Run(0.1f);
    }

    /// <summary>One of the crew fights, and may be given a command.</summary>
    private static Bench BeginTurn(Player player)
    {
        Bench game = Begin(player);
        game.Do(static () => AdventureSceneController.Instance!.AddCrewToBattle(EasyFight.Crew.First()));
        game.Click("startAdventureButton");
        // Waits for the button and not for a fixed time, because the wave comes in first and
        // enemies may act before the crew. As only one member was sent, they are the one whose
        // turn it is.
        game.RunUntilShown("attackCommandButton");
        return game;
    }

    private static Bench Begin(Player player)
    {
        Bench game = player.PlayAboard();
        game.GoToGroundBattle(EasyFight.Stamp, EasyFight.Queue);
        // Gives the scene time to open and to lay out the crew, whom EasyFight.Crew reads from
        // their figures.
        game.Run(1);
        return game;
    }
}
