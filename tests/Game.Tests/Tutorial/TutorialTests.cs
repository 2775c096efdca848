using System.Text.RegularExpressions;
using Orvane.Game.Ai;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Galaxy;
using Orvane.Game.Galaxy.Missions;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Net.Account;
using Orvane.Game.Store.Shop;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Tutorial;

[TakesLong]
public sealed class TutorialTests
{
    private const int Laser = 6, BootCamp = 1, FullBunks = 11, FirstShot = 1, BiggerBoots = 4, DeepPockets = 5, SmallHold = 10,
        LargerHold = 1002, TwoCollectors = 24, GasTank = 22, BunkRoom = 13, LargerBunkRoom = 1302, Recruit = 101, RoomIsDamaged = 33,
        RoomOfCondition = 29, Over = (int)TutorialStep.EndPhase;

    /// <summary>After a restart, what is stored and what the ship shows say together where the player goes on.</summary>
    [Theory]
    [InlineData("left at once", 1, 1, null, false, TutorialStep.None)]
    [InlineData("left while the laser was built", 1, 5, RoomStatus.Building, false, TutorialStep.PlaceMiningRoom)]
    [InlineData("left the first battle", 1, 12, RoomStatus.Normal, false, TutorialStep.CollectMineral)]
    [InlineData("left the first battle and has stored the laser", 1, 12, RoomStatus.Inventory, false, TutorialStep.CollectMineral)]
    [InlineData("lost the first battle", 1, 19, RoomStatus.Normal, false, TutorialStep.CollectMineral)]
    [InlineData("won the first battle", 1, 18, RoomStatus.Normal, true, TutorialStep.BattleEnd)]
    [InlineData("won it without a laser", 1, 0, null, true, TutorialStep.BattleEnd)]
    [InlineData("left with the new hull", 2, 57, RoomStatus.Normal, true, TutorialStep.ShipUpgradingExplaination)]
    [InlineData("had the new hull built before all that was between", 2, 19, RoomStatus.Normal, true, TutorialStep.TapRecruit)]
    [InlineData("is through", 2, Over, RoomStatus.Normal, true, TutorialStep.EndPhase)]
    [InlineData("never cared", 10, 0, RoomStatus.Normal, false, TutorialStep.EndPhase)]
    public void A_new_game_takes_up_the_tutorial_at_the_step_that_fits_what_the_player_has_done(string who, int shipLevel, int stored,
        RoomStatus? laser, bool hasWon, TutorialStep expected)
    {
        Player player = Pupil(shipLevel, stored, user => user.CompletedMissionDesignIds = hasWon ? [BootCamp] : []);
        if (shipLevel == 1 && laser is { } status)
            player.Save(new OvMainRoom
            {
                RoomDesignId = Laser,
                ShipId = player.Get<OvShip>().ShipId,
                RoomStatus = status,
                Column = 3,
                ConstructionStartDate = player.Now,
            });
        Bench game = player.PlayAboard();
        game.Do(() => Assert.Equal((who, expected), (who, TutorialManager.Instance.CurrentStep)));
    }

    /// <summary>
    /// They have beaten a captain before it was time. Only the larger ship comes before the lesson about power, unless they know that.
    /// </summary>
    [Theory]
    [InlineData(TutorialStep.BattleEnd, false, TutorialStep.BattleEnd)]
    [InlineData(TutorialStep.BattleEnd, true, TutorialStep.BattleEnd)]
    [InlineData(TutorialStep.PostAssigningCharacter2, false, TutorialStep.PostAssigningCharacter2)]
    [InlineData(TutorialStep.PostAssigningCharacter2, true, TutorialStep.AdvanceBattleMonitor)]
    [InlineData(TutorialStep.AdvanceBattleMonitor, false, TutorialStep.AdvanceBattleMonitor)]
    public void Whoever_fights_early_misses_no_lesson(TutorialStep stored, bool isRich, TutorialStep expected)
    {
        Player player = Pupil(1, (int)stored, static user => user.CompletedMissionDesignIds = [BootCamp]);
        foreach (OvMainItem store in player.All<OvMainItem>().Where(static item => item.ItemDesignId is 2 or 3))
        {
            store.Quantity = isRich ? 5000 : 0;
            player.Save(store);
        }
        Bench game = player.PlayAboard();
        game.Do(() =>
        {
            BattleManager.Instance.pvpBattles = [Victory()];
            TutorialManager.Instance.InitTutorialStatus();
            Assert.Equal(expected, TutorialManager.Instance.CurrentStep);
        });
    }

    /// <summary>It may take days until the larger ship can be paid, of which the next lesson speaks.</summary>
    [Theory]
    [InlineData(true, TutorialStep.AdvanceBattleMonitor)]
    [InlineData(false, TutorialStep.SecondBattleTapMissionButton)]
    public void Only_whoever_has_won_the_second_battle_is_not_taught_it_again_after_the_next_defeat(bool hasWon, TutorialStep expected)
    {
        Player player = Pupil(1, (int)TutorialStep.PostAssigningCharacter2, static user => user.CompletedMissionDesignIds = [BootCamp]);
        Bench game = player.PlayAboard();
        game.Do(() =>
        {
            TutorialManager.Instance.CurrentStep = TutorialStep.AdvanceBattleIntroEnergyBar;
            if (hasWon)
            {
                BattleManager.Instance.pvpBattles = [Victory()];
                TutorialManager.Instance.FightWon();
            }
            TutorialManager.Instance.DropTutorialStep(TutorialStep.AdvancedBattleIntro);
            Assert.Equal(expected, TutorialManager.Instance.CurrentStep);
        });
        game.Run(1);
        Assert.Equal(hasWon ? expected : TutorialStep.PostAssigningCharacter2, (TutorialStep)player.Get<OvUser>().TutorialStatus);
    }

    private static OvBattle Victory() =>
        new() { OutcomeType = OutcomeType.AttackerWon, AttackingShipId = My.Ship.ShipId, AttackingUserId = My.User.Id };

    /// <summary>Rewards lie about from the beginning, and the notice board is open to everybody.</summary>
    [Fact]
    public void A_player_who_collects_a_reward_and_recruits_somebody_first_still_learns_the_rest()
    {
        Player player = Pupil(1, 0);
        player.Save(new OvAchievement { AchievementDesignId = GasTank, UserId = player.Id, Collected = true });
        OvMainCharacter recruit = player.All<OvMainCharacter>()[^1];
        recruit.CharacterDesignId = Recruit;
        player.Save(recruit);
        Bench game = player.PlayAboard();
        game.Do(static () => Assert.Equal(TutorialStep.None, TutorialManager.Instance.CurrentStep));

        OvUser user = player.Get<OvUser>();
        user.CompletedMissionDesignIds = [BootCamp];
        player.Save(user);
        game = player.PlayAboard();
        game.Do(static () => Assert.Equal(TutorialStep.BattleEnd, TutorialManager.Instance.CurrentStep));
    }

    /// <summary>Until then the lesson takes anybody for the new friend, and they were to be dragged to where they stood.</summary>
    [Fact]
    public void Whoever_has_hired_nobody_is_not_asked_again_for_a_gunner()
    {
        Player player = Pupil(1, (int)TutorialStep.DragCharacterToLaserRoom, static user => user.CompletedMissionDesignIds = [BootCamp]);
        player.Save(new OvMainRoom
            { RoomDesignId = Laser, ShipId = player.Get<OvShip>().ShipId, RoomStatus = RoomStatus.Normal, Column = 3 });
        int laser = player.All<OvMainRoom>().First(static room => room.RoomDesignId == Laser).RoomId;
        player.Change<OvMainCharacter>(member => member.RoomId = laser);
        Bench game = player.PlayAboard();
        game.Do(static () => Assert.Equal(TutorialStep.PostAssigningCharacter2, TutorialManager.Instance.CurrentStep));
    }

    [Theory]
    [InlineData("en", false)]
    [InlineData("de", false)]
    [InlineData("en", true)]
    public void The_first_order_is_written_in_any_language(string language, bool isBuilding)
    {
        Player player = Pupil(4, Over, user => user.LanguageKey = language);
        if (isBuilding) player.Do(static aboard =>
        {
            OvMainRoom center = aboard.All<OvMainRoom>()
                .First(static room => room.RoomDesign!.RootRoomDesignId == RoomMainEntity.CommandCenter);
            center.ServerRoomStatus = RoomStatus.Building;
            center.ConstructionStartDate = aboard.Now.AddSeconds(5 - center.RoomDesign!.ConstructionTime);
            aboard.Save(center);
        });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        for (int i = 0; i < 80 && pupil.Step < TutorialStep.CloseAIMenu; i++) pupil.Obey();
        Assert.Contains(player.All<OvMainCharacter>(), static member => IsFirst(member.CharacterActions[^1]));
        // It may stand below an "Always", and the guide lets it be dragged up at once.
        game.Run(1);
        game.Stage.FindAll<AIMenuSelection>()[^1].moveButton.Name = "newest";
        game.Drag("newest", new(0, -300));
        for (int i = 0; i < 10 && pupil.Step < TutorialStep.EndAITutorial; i++) pupil.Obey();
        Assert.Equal(TutorialStep.EndAITutorial, pupil.Step);
        Assert.Contains(player.All<OvMainCharacter>(), static member => IsFirst(member.CharacterActions[0]));

        // What the last words name is called so in the menu, too.
        pupil.Obey();
        string[] named = [.. Regex.Matches(pupil.Words, "[\"„](.+?)[\"“]").Select(static quote => quote.Groups[1].Value)];
        Assert.Equal(2, game.Ask(() => Lookups.Current.ListOf<ActionTypeDesign>().Count(action => named.Contains(action.ActionTypeName))));

        static bool IsFirst(OvCharacterAction order) => order is { ConditionTypeId: RoomIsDamaged, ActionTypeId: RoomOfCondition };
    }

    [Fact]
    public void Whoever_leaves_their_first_order_by_a_key_writes_it_once()
    {
        Player player = Pupil(4, Over);
        Bench game = player.PlayAboard();
        // On such a screen the menu leaves the shop in sight, which the last words are said beside.
        game.Stage.Screen = new(800, 600);
        game.Show("MainScene");
        game.Do(static () => _ = OvsInputManager.Instance);
        Pupil pupil = new(game);
        for (int i = 0; i < 80 && pupil.Step < TutorialStep.CloseAIMenu; i++) pupil.Obey();
        game.Press(Key.Escape);
        game.Run(15);
        Assert.Equal(TutorialStep.EndAITutorial, pupil.Step);
    }

    [Fact]
    public void Whoever_has_a_command_center_early_is_not_taught_to_write_orders_before_their_time()
    {
        Player player = Pupil(2, (int)TutorialStep.TapOption);
        Assert.Contains(player.All<OvMainRoom>(), static room => room.RoomDesignId == RoomMainEntity.CommandCenter);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        pupil.Obey();
        Assert.False(game.IsShown("emailField"));
        // The lesson leads on to where they register, and to nothing but a look.
        pupil.Obey();
        Assert.True(game.IsShown("emailField"));
        game.Click("closeButton");
        for (int i = 0; i < 20; i++) pupil.Obey();
        Assert.Equal(TutorialStep.EndPhase, pupil.Step);
        game.Do(static () => Assert.False(TutorialManager.tutorialing));
    }

    [Fact]
    public void Whoever_has_sent_the_last_lesson_away_and_opens_the_options_is_shown_where_they_register()
    {
        Bench game = SendLastLessonAway();
        game.Click("optionsButton");
        game.Run(2);
        new Pupil(game).Obey();
        Assert.True(game.IsShown("emailField"));
    }

    [Fact]
    public void Whoever_has_sent_the_last_lesson_away_does_not_hear_it_after_each_battle()
    {
        Bench game = SendLastLessonAway();
        game.Show("MainScene");
        game.Run(3);
        Assert.Equal(TutorialStep.EndPhase, new Pupil(game).Step);
    }

    private static Bench SendLastLessonAway()
    {
        Bench game = Pupil(2, (int)TutorialStep.TapOption).PlayAboard();
        game.Show("MainScene");
        game.Run(3);
        Assert.Equal(TutorialStep.TapOption, new Pupil(game).Step);
        game.Do(static () => TutorialManager.Instance.FadeOutTutorial());
        game.Run(1);
        return game;
    }

    /// <summary>The last words stand beside the shop, which a menu covers for a moment before the display makes way for it.</summary>
    [Fact]
    public void No_menu_ends_the_last_lesson_before_the_options_were_seen_whenever_it_opens()
    {
        Bench game = Pupil(2, (int)TutorialStep.TapOption).PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        game.Run(3);
        for (int moment = 0; moment < 13; moment++)
        {
            game.Do(static () => LadderMenuPanel.Open());
            Play(30 + moment);
            game.Do(MenuPanelController.CloseAllMenuPanels);
            Play(30);
            Assert.Equal((moment, TutorialStep.TapOption), (moment, pupil.Step));
        }
        // Whoever sends it away instead isn't asked again and again.
        game.Do(static () => TutorialManager.Instance.FadeOutTutorial());
        game.Run(10);
        Assert.Equal(TutorialStep.EndPhase, pupil.Step);

        void Play(int frames)
        {
            for (int i = 0; i < frames; i++) game.Run(1 / 60f);
        }
    }

    [Fact]
    public void Whoever_registers_in_the_last_lesson_is_not_led_to_begin_another_captain()
    {
        Bench game = Pupil(2, (int)TutorialStep.TapOption).PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (!game.IsShown("emailField")) pupil.Obey();
        game.Do(() =>
        {
            game.Named("emailField").Get<TextField>()!.Value = $"{Guid.NewGuid()}@orvane.example";
            game.Named("passwordField").Get<TextField>()!.Value = "12345";
        });
        game.Click("confirmButton");
        game.Settle(1);
        game.Click("AlertPanel(Clone)/button");
        game.Run(2);
        Assert.Equal("New Account", game.TextOf("registerButton"));
        Assert.False(pupil.Obey());
        game.Click("closeButton");
        game.Run(3);
        Assert.Equal(TutorialStep.EndPhase, pupil.Step);
    }

    [Fact]
    public void A_look_at_the_options_is_over_also_when_it_goes_on_to_the_settings()
    {
        Bench game = Pupil(2, (int)TutorialStep.TapOption).PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        pupil.Obey();
        game.Do(static () => TutorialManager.Instance.FadeOutTutorial());
        game.Run(1);
        game.Click("settingsButton");
        game.Run(2);
        Assert.Equal(TutorialStep.EndPhase, pupil.Step);
    }

    [Fact]
    public void Three_taps_beside_what_is_shown_give_the_screen_back_and_later_it_is_shown_again()
    {
        Bench game = LeaveLesson(Pupil(1, 0));
        Assert.True(game.IsShown("tutorialStoryPanel"), "Nobody says that they leave.");
        game.Click("missionsButton");
        game.Run(1);
        // Their last words stand over buttons, and a click there is meant for the words.
        game.Click("tutorialStoryPanel");
        Assert.False(game.IsShown("tutorialStoryPanel"));
        game.Click("closeButton");
        game.Run(120);
        Pupil pupil = new(game);
        Assert.True(pupil.Obey());
        Assert.Contains("CLICK the shop", pupil.Words);
    }

    /// <summary>Nothing aims in the first fight for whoever learns it there, so nobody may be left without both.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_finds_the_first_fight_alone_is_taught_there_and_whoever_sends_the_guide_away_again_has_guns_that_shoot(bool isQuick)
    {
        Bench game = LeaveLesson(Pupil(1, 0));
        game.Click("missionsButton");
        game.Run(1);
        game.Click("MissionRow(Clone)");
        Pupil pupil = new(game);
        string[] ways = ["continueButton", "choice-102", "storyTapButton"];
        const string Attack = "matchmakingStartBattleButton";
        for (int left = 60; isQuick ? !game.IsShown(Attack) : !pupil.Obey(); left--)
        {
            Assert.True(left > 0, "The fight has come without a word.");
            if (Array.Find(ways, game.IsShown) is { } way) game.Click(way);
            for (int frame = 0; frame < 60 && !(isQuick && game.IsShown(Attack)); frame++) game.Run(1 / 60f);
        }
        if (isQuick)
        {
            // Before anybody has said a word.
            game.Do(() => game.Named(Attack).Get<Button>()!.TryClick());
            game.RunUntilFight();
        }
        for (int left = 60; pupil.Step < TutorialStep.ShowSelfShip; left--)
        {
            Assert.True(left > 0, "Nobody teaches in the fight.");
            pupil.Obey();
        }
        int held = Frame();
        game.Click("tutorialSkipButton");
        game.Run(3);
        Assert.Equal(held, Frame());
        game.Click("noButton");
        game.Run(3);
        Assert.True(HasSilentGun());
        for (int tap = 0; tap < 3; tap++) game.Click("northBlock");
        game.Run(1);
        Assert.False(HasSilentGun());
        // They have decided nothing, and the report says so.
        Assert.Equal(0, game.Ask(() =>
            game.Stage.Find<BattleSceneUIManager>()!.uiShipEntity.OvBattleShip!.ShipReport!.manualCommandCount));

        int Frame() => game.Ask(() => game.Stage.Find<BattleSceneController>()!.Frames!.currentFrame);
        bool HasSilentGun() => game.Ask(() => game.Stage.Find<BattleSceneUIManager>()!.uiShipEntity.battleRooms
            .Exists(static room => room is WeaponRoomEntity weapon && (weapon.IsLesson || weapon.AssignedPower < 1)));
    }

    [Fact]
    public void The_first_lessons_lead_over_the_map_also_for_who_has_switched_it_off()
    {
        Player player = Pupil(1, (int)TutorialStep.CollectMineral, static user => user.UserStatus |= (int)UserStatus.DisableGalaxyMap);
        int ship = player.Get<OvShip>().ShipId;
        player.Save(new OvMainRoom { RoomDesignId = Laser, ShipId = ship, RoomStatus = RoomStatus.Normal, Column = 3 });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        for (int left = 20; pupil.Step < TutorialStep.TapBootCamp; left--)
        {
            Assert.True(left > 0, "Nobody leads on.");
            pupil.Obey();
        }
    }

    /// <summary>The price was where the buttons of the display are now.</summary>
    [Fact]
    public void Whoever_has_bought_their_first_room_is_told_where_it_goes_also_while_the_pointer_is_over_a_button()
    {
        Bench game = BuyFirstRoom();
        Box map = game.Named("mapButton").Box;
        game.Stage.Pointer.Set(Vector2.Transform(map.Rect.Middle, map.ToScreen), isDown: false);
        game.Run(3);
        Assert.Equal((true, TutorialStep.PlaceMiningRoom),
            game.Ask(static () => (TutorialBlocker.blockersAreUp, TutorialManager.Instance.CurrentStep)));
        // Let go anywhere else, it goes back to where it waits.
        Hands hands = new(game);
        hands.ClickAt(game.Stage.Pointer.Pixel);
        game.Run(1);
        Assert.Equal((true, TutorialStep.PlaceMiningRoom),
            game.Ask(static () => (MainSceneUIManager.Instance!.mouseAttached, TutorialManager.Instance.CurrentStep)));
        // Anywhere in the frame it stands where it was shown.
        Box frame = game.Named("goalFrame").Box;
        Vector2 shown = Vector2.Transform(frame.Rect.Middle, frame.ToScreen);
        hands.ClickAt(Vector2.Transform(new(frame.Rect.Right - 1, frame.Rect.Middle.Y), frame.ToScreen));
        Assert.InRange(Vector2.Distance(shown, Hands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Laser).Object!)), 0, 5);
        game.Run(1);
        Assert.Equal(TutorialStep.WaitConstruction, new Pupil(game).Step);
    }

    [Fact]
    public void Whoever_sends_their_guide_away_is_offered_their_first_room_where_it_fits()
    {
        Bench game = BuyFirstRoom();
        game.Run(3);
        Hands hands = new(game);
        Vector2 reactor = Hands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Reactor).Object!);
        for (int press = 0; press < 8; press++) hands.ClickAt(reactor);
        Assert.StartsWith("Build it here for", game.TextOf("noteText"), StringComparison.Ordinal);
    }

    private static Bench BuyFirstRoom()
    {
        Bench game = Pupil(1, 0).PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        for (int left = 60; !game.IsShown("roomsSubMenuBuyButton"); left--)
        {
            Assert.True(left > 0, "Nobody leads to the shop.");
            pupil.Obey();
        }
        game.Run(1);
        game.Click("roomsSubMenuBuyButton");
        return game;
    }

    [Fact]
    public void Whoever_calls_a_lesson_off_hears_it_again_but_is_not_welcomed_twice()
    {
        Bench game = Pupil(1, 0).PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (pupil.Step < TutorialStep.TapStore) pupil.Obey();
        game.Do(static () =>
        {
            TutorialManager tutorial = TutorialManager.Instance;
            tutorial.CurrentStep = TutorialStep.PlaceMiningRoom;
            // Meanwhile nobody speaks of anything else.
            Assert.False(tutorial.CanRunTutorialTip(TutorialTip.RepairReactor));
            tutorial.DropTutorialStep(TutorialStep.PlaceMiningRoom);
        });
        game.Run(1);
        pupil.Obey();
        Assert.StartsWith("A Mining Laser digs", pupil.Words);
    }

    [Fact]
    public void A_tap_on_what_is_said_shows_all_of_it_also_where_something_is_to_be_dragged()
    {
        Bench game = Pupil(10, Over).PlayAboard();
        game.Show("MainScene");
        game.Do(() =>
        {
            TutorialController.SetupTutorialCanvas();
            TutorialController.BlockerSceneObject!.RevealObject("Somebody has a lot to say about this button. It goes on, and on, and on.",
                new(game.Named("shopButton"), TutorialType.Drag), isTip: false);
        });
        Text said = game.Ask(static () => TutorialController.BlockerSceneObject!.tutorialDialogText);
        game.Run(1.3f);
        Assert.InRange(said.Letters, 1, 60);
        game.Click("tutorialStoryPanel");
        Assert.Equal(int.MaxValue, said.Letters);
        // Then what lies below can be reached.
        Assert.False(game.IsShown("tutorialStorySkipButton"));
    }

    [Fact]
    public void Where_the_screen_is_the_players_a_tap_on_what_is_said_sends_it_away_but_not_the_second_half_of_a_double_click()
    {
        Bench game = Pupil(10, Over).PlayAboard();
        game.Show("MainScene");
        game.Do(() =>
        {
            TutorialController.SetupTutorialCanvas();
            TutorialController.BlockerSceneObject!.RevealObject("Somebody has a lot to say about this button. It goes on, and on, and on.",
                new(game.Named("shopButton"), TutorialType.Tap) { IsLight = true }, isTip: false);
        });
        game.Run(1.3f);
        game.Click("tutorialStoryPanel");
        game.Click("tutorialStoryPanel");
        Assert.True(game.IsShown("tutorialStoryPanel"));
        game.Run(1);
        game.Click("tutorialStoryPanel");
        Assert.False(game.IsShown("tutorialStoryPanel"));
    }

    [Fact]
    public void The_hand_does_not_follow_a_menu_that_closes()
    {
        Bench game = Pupil(10, Over).PlayAboard();
        game.Show("MainScene");
        game.Click("shopButton");
        game.Run(1);
        game.Do(() =>
        {
            TutorialController.SetupTutorialCanvas();
            TutorialController.BlockerSceneObject!
                .RevealObject("CLICK.", new(game.Named("weaponsMenuButton"), TutorialType.Tap) { IsLight = true }, isTip: false);
        });
        game.Run(0.1f);
        Assert.True(game.IsShown("guidingSymbol"));
        game.Do(MenuPanelController.LeaveMenu);
        game.Run(1 / 60f);
        Assert.Equal((true, false), (game.IsShown("weaponsMenuButton"), game.IsShown("guidingSymbol")));
    }

    [Fact]
    public void Whoever_goes_astray_on_the_map_is_shown_the_first_mission_again()
    {
        Bench game = LeaveLessonOnMap();
        game.Do(static () => GalaxySceneController.Instance!.view.OnFakeSpaceClicked());
        game.Run(90);
        Pupil pupil = new(game);
        Assert.True(pupil.Obey());
        Assert.Contains("Boot Camp", pupil.Words);
    }

    [Fact]
    public void Another_captain_is_not_taken_for_the_examiner()
    {
        Bench game = LeaveLessonOnMap();
        game.Click("pvpButton");
        game.Run(5);
        Assert.True(game.IsShown("matchmakingStartBattleButton"));
        Assert.False(game.Ask(static () => TutorialBlocker.blockersAreUp));
    }

    [Fact]
    public void In_the_tutorial_a_press_on_a_mission_begins_it_also_when_the_lesson_was_sent_away()
    {
        Bench game = LeaveLessonOnMap();
        Assert.Equal("Boot Camp", game.Ask(() =>
            game.Stage.FindAll<GSPlanetCanvas>().Single(static planet => planet.Object.IsShown).Mission!.MissionTitle));
        game.Do(() => game.Stage.FindAll<TutorialObject>().First(static lesson => lesson.tutorialSteps.Contains(TutorialStep.TapBootCamp))
            .Object.Get<GSMissionLayerCanvas>()!.OnPanelClick());
        game.Settle(5);
        Assert.Equal(nameof(GameSceneName.StoryScene), game.Stage.Scenes.Active.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_way_home_is_closed_until_the_first_mission_but_never_to_a_lesson_at_home_nor_under_way(bool isUnderWay)
    {
        Bench game = LeaveLessonOnMap();
        game.Click("returnToShipButton");
        game.Run(5);
        Assert.True(game.IsShown("returnToShipButton"));
        // Once the guide is gone, a press brings them back to say why.
        game.Click("returnToShipButton");
        game.Run(1);
        Assert.Contains("Boot Camp", game.TextOf("tutorialDialogText"));
        game.Do(() =>
        {
            TutorialManager.Instance.HideTutorialElements();
            if (isUnderWay) My.Ship.NextStarSystemArrivalDate = Lookups.Current.CurrentTime.AddMinutes(5);
            else TutorialManager.Instance.CurrentStep = TutorialStep.SelectBedRoom;
        });
        game.Click("returnToShipButton");
        game.Run(5);
        Assert.False(game.IsShown("returnToShipButton"));
    }

    /// <summary>Nobody has taught them to give power yet, and what comes after the exam is still to be taught.</summary>
    [Theory]
    [InlineData(TutorialStep.TapMissionButton, false)]
    [InlineData(TutorialStep.SelectUpgradeCharacter, true)]
    public void Whoever_fights_a_captain_between_two_lessons_has_power_and_misses_no_lesson(TutorialStep lesson, bool hasWon)
    {
        Player player = Pupil(1, (int)(hasWon ? TutorialStep.BattleEnd : TutorialStep.CollectMineral),
            user => user.CompletedMissionDesignIds = hasWon ? [BootCamp] : []);
        int ship = player.Get<OvShip>().ShipId;
        player.Save(new OvMainRoom { RoomDesignId = Laser, ShipId = ship, RoomStatus = RoomStatus.Normal, Column = 3 });
        Bench game = LeaveLesson(player, lesson);
        int learned = player.Get<OvUser>().TutorialStatus;
        game.Click("mapButton");
        game.Run(2);
        game.Click("pvpButton");
        game.RunUntilShown("matchmakingStartBattleButton");
        game.Click("matchmakingStartBattleButton");
        game.RunUntilFight();
        game.Run(3);
        Assert.Empty(game.Ask(() => game.Stage.Find<BattleSceneController>()!.attackingShipEntity!.manualCommands));
        game.RunUntilShown("gameOverButton");
        game.Settle(2);
        Assert.Equal(learned, player.Get<OvUser>().TutorialStatus);
    }

    private static Bench LeaveLessonOnMap()
    {
        Player player = Pupil(1, (int)TutorialStep.CollectMineral);
        int ship = player.Get<OvShip>().ShipId;
        player.Save(new OvMainRoom { RoomDesignId = Laser, ShipId = ship, RoomStatus = RoomStatus.Normal, Column = 3 });
        return LeaveLesson(player, TutorialStep.TapBootCamp);
    }

    [Fact]
    public void A_player_who_comes_back_on_another_day_sees_their_gift_as_soon_as_no_lesson_covers_it()
    {
        Assert.Equal("Rewards Claimed!", LeaveLesson(Pupil(1, 0), gift: "mineral:5").TextOf("RewardsAlertPanel(Clone)/title"));
    }

    [Fact]
    public void The_gift_waits_for_the_last_words_of_the_last_lesson_and_comes_then()
    {
        Bench game = Pupil(2, (int)TutorialStep.TapOption).PlayAboard();
        game.Do(static () => UserManager.loginRewardsString = "mineral:5");
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (!game.IsShown("emailField")) pupil.Obey();
        game.Click("closeButton");
        while (pupil.Step < TutorialStep.EndPhase) pupil.Obey();
        game.Run(2);
        Assert.False(game.IsShown("RewardsAlertPanel(Clone)"));
        pupil.Obey();
        game.RunUntilShown("RewardsAlertPanel(Clone)");
    }

    [Fact]
    public void Whoever_clicks_at_once_where_the_guide_points_is_not_asked_to_skip_the_lessons()
    {
        Bench game = Pupil(1, 0).PlayAboard();
        game.Show("MainScene");
        Explain("shopButton");
        game.Run(2);
        // The guide leaves the side on which the map is.
        Explain("mapButton");
        for (int i = 0; i < 60; i++)
        {
            game.Run(1 / 60f);
            Assert.True(game.IsWithinReach(game.Named("mapButton")));
        }

        void Explain(string place) => game.Do(() =>
            TutorialController.BlockerSceneObject!.RevealObject("CLICK.", new(game.Named(place), TutorialType.Tap), isTip: false));
    }

    /// <summary>The day's gift came through it, between two steps.</summary>
    [Fact]
    public void A_button_that_has_only_begun_to_unfold_opens_no_gap_in_a_lesson()
    {
        Bench game = Pupil(1, 0).PlayAboard();
        game.Show("MainScene");
        SceneObject button = game.Named("shopButton");
        game.Do(() =>
        {
            button.Box.Scale = new(0, 1);
            TutorialController.BlockerSceneObject!.RevealObject("CLICK.", new(button, TutorialType.Tap), isTip: false);
            Assert.True(TutorialManager.Instance.IsTeaching);
        });
    }

    [Fact]
    public void Whoever_drags_from_where_the_hand_does_has_taken_hold_of_the_thing()
    {
        Bench game = Pupil(1, 0).PlayAboard();
        game.Show("MainScene");
        game.Do(() => TutorialController.BlockerSceneObject!
            .RevealObject("DRAG UP.", new(game.Named("shopButton"), TutorialType.Drag), isTip: false));
        SceneObject hand = game.Named("guidingSymbol");
        for (int i = 0; i < 90; i++)
        {
            game.Run(1 / 60f);
            SceneObject? below = game.Stage.DrawList.Pick(Vector2.Transform(default, hand.Box.ToScreen));
            Assert.Equal("shopButton", below?.GetAbove<Button>()?.Object.Name);
        }
    }

    /// <summary>Nor do the news come then, so without a gift an attack is told by itself.</summary>
    [Theory]
    [InlineData("mineral:5", "RewardsAlertPanel(Clone)")]
    [InlineData("", "AlertPanel(Clone)")]
    public void The_gift_does_not_come_while_the_orders_close_either(string gift, string panel)
    {
        Player player = Pupil(4, Over);
        player.Clock.Move(TimeSpan.FromHours(1));
        player.Save(new OvBattle
            { DefendingUserId = player.Id, OutcomeType = OutcomeType.AttackerWon, BattleDate = player.Now, BattleEndDate = player.Now });
        Bench game = player.PlayAboard();
        game.Do(() => (UserManager.loginRewardsString, VisitPrompts.newsAlreadyShown) = (gift, false));
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (pupil.Step < TutorialStep.EndAITutorial)
        {
            pupil.Obey();
            Assert.False(game.IsShown(panel));
        }
        while (game.Ask(static () => TutorialManager.tutorialing)) pupil.Obey();
        game.RunUntilShown(panel);
    }

    /// <summary>The lesson opens the log on its way to the achievements.</summary>
    [Fact]
    public void Whoever_was_attacked_reads_it_also_after_a_lesson_has_led_past_the_log()
    {
        Player player = Pupil(1, (int)TutorialStep.TapRecruit, static user => user.CompletedMissionDesignIds = [BootCamp]);
        player.Clock.Move(TimeSpan.FromHours(1));
        player.Save(new OvBattle
            { DefendingUserId = player.Id, OutcomeType = OutcomeType.AttackerWon, BattleDate = player.Now, BattleEndDate = player.Now });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (pupil.Step < TutorialStep.SelectAchievementLabel) pupil.Obey();
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.RunUntilShown("AlertPanel(Clone)");
        Assert.Contains("beaten once", game.TextOf("AlertPanel(Clone)/message"));
    }

    [Fact]
    public void Whoever_was_promised_a_minute_alone_gets_it_also_in_the_shop()
    {
        Bench game = LeaveLesson(Pupil(1, 0));
        game.Click("shopButton");
        game.Run(20);
        Assert.False(game.Ask(static () => TutorialBlocker.blockersAreUp));
        game.Run(45);
        Assert.True(game.Ask(static () => TutorialBlocker.blockersAreUp));
    }

    /// <summary>They look around in the shop for longer than the guide stays away.</summary>
    [Fact]
    public void Whoever_sends_the_guide_away_and_buys_no_larger_ship_is_not_told_that_it_is_being_built()
    {
        Player player = Pupil(1, (int)TutorialStep.AdvanceBattleMonitor, static user => user.CompletedMissionDesignIds = [BootCamp]);
        foreach (OvMainItem store in player.All<OvMainItem>().Where(static item => item.ItemDesignId is 2 or 3))
            player.Change<OvMainItem>(static store => store.Quantity = 5000, store.ItemId);
        Bench game = LeaveLesson(player, TutorialStep.TapShipUpgradeButton, hasWon: true);
        game.Run(70);
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.Run(3);
        Assert.Equal(TutorialStep.TapShipUpgradeButton, new Pupil(game).Step);
        game.Run(10);
        Assert.Contains("CLICK the shop", game.TextOf("tutorialDialogText"));
    }

    private static Bench LeaveLesson(Player player, TutorialStep lesson = TutorialStep.TapStore, string gift = "", bool hasWon = false)
    {
        Bench game = player.PlayAboard();
        if (hasWon) game.Do(static () => BattleManager.Instance.pvpBattles = [Victory()]);
        game.Do(() => UserManager.loginRewardsString = gift);
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (pupil.Step < lesson) pupil.Obey();
        game.Run(3);
        for (int tap = 0; tap < 3; tap++) game.Click("northBlock");
        game.Run(1);
        return game;
    }

    [Fact]
    public void Rooms_wait_until_the_captain_is_chosen_and_say_so_when_that_lesson_was_sent_away()
    {
        Player player = Pupil(1, (int)TutorialStep.BattleEnd, static user => user.CompletedMissionDesignIds = [BootCamp]);
        Bench game = LeaveLesson(player, TutorialStep.SelectUpgradeCharacter);
        Assert.False(game.Ask(static () => TutorialBlocker.blockersAreUp));
        MainSceneController home = game.Stage.Find<MainSceneController>()!;
        Assert.False(IsRoomChosen());
        // The guide is still saying that they leave.
        Assert.False(game.Ask(static () => TutorialBlocker.blockersAreUp));
        game.Run(6);
        Assert.False(IsRoomChosen());
        Assert.True(game.Ask(static () => TutorialBlocker.blockersAreUp));
        game.Do(() => CrewQuarters.Instance!.CrewInputEvent(home.playerShipEntity!.characterEntities
            .First(static member => member.Character!.CharacterDesign!.IsCaptain).Object!, PointerMoment.Click, new()));
        game.Run(2);
        Assert.Equal(TutorialStep.TapProfileButton, game.Ask(static () => TutorialManager.Instance.CurrentStep));
        Assert.True(IsRoomChosen());

        bool IsRoomChosen() => game.Ask(() =>
        {
            home.uiManager.RoomInputEvent(home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
                .First(static room => room.RoomDesign!.RoomType == RoomType.Bridge).Object!, PointerMoment.Click, new());
            return home.uiManager.selectedRoom != null;
        });
    }

    [Theory]
    [InlineData(true, TutorialStep.SelectUpgradeCharacter)]
    [InlineData(false, TutorialStep.DesUpgradeBedroom)]
    public void Whoever_stores_their_captain_is_led_on_and_is_taught_when_they_are_back(bool isBack, TutorialStep expected)
    {
        Player player = Pupil(1, (int)TutorialStep.BattleEnd, static user => user.CompletedMissionDesignIds = [BootCamp]);
        Bench game = LeaveLesson(player, TutorialStep.SelectUpgradeCharacter);
        game.Do(() =>
        {
            ShipEntity ship = game.Stage.Find<MainSceneController>()!.playerShipEntity!;
            CharacterEntity captain = ship.characterEntities.First(static member => member.Character!.CharacterDesign!.IsCaptain);
            RoomEntity quarters = captain.CurrentRoom!;
            CrewQuarters.Instance!.LeaveRoom(captain, flies: false);
            if (isBack) CharacterManager.Instance.MoveCrewToRoom(new CharacterUIEntity { Character = captain.Character }, quarters, ship);
        });
        game.Run(90);
        Assert.Equal((true, expected), game.Ask(static () => (TutorialBlocker.blockersAreUp, TutorialManager.Instance.CurrentStep)));
    }

    [Fact]
    public void What_is_said_about_one_room_waits_until_that_one_is_chosen()
    {
        Player player = Pupil(1, (int)TutorialStep.CrewDescription, static user => user.CompletedMissionDesignIds = [BootCamp]);
        player.Change<OvMainCharacter>(static captain => captain.Level = 2);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (pupil.Step < TutorialStep.SelectBedRoom) pupil.Obey();
        game.Do(static () => TutorialManager.Instance.FadeOutTutorial());
        game.Run(1);

        Assert.Equal(TutorialStep.SelectBedRoom, StepWith(RoomType.Bridge));
        Assert.Equal(TutorialStep.TapBedroomProfileButton, StepWith(RoomType.Bedroom));
        Assert.True(game.Ask(static () => TutorialBlocker.blockersAreUp));
        // The menu of another room has other buttons at the same place.
        foreach (RoomType other in new[] { RoomType.Bridge, RoomType.Shield })
        {
            StepWith(other);
            Assert.False(game.Ask(static () => TutorialBlocker.blockersAreUp));
        }

        TutorialStep StepWith(RoomType chosen)
        {
            MainSceneController home = game.Stage.Find<MainSceneController>()!;
            game.Do(() => home.uiManager.RoomSelected(home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
                .First(room => room.RoomDesign!.RoomType == chosen)));
            game.Run(2);
            return pupil.Step;
        }
    }

    /// <summary>They were hired while all bunks were taken. A second one would cost minerals and leave the first outside.</summary>
    [Fact]
    public void Whoever_waits_for_a_bunk_gets_the_first_that_is_free()
    {
        Player player = Pupil(1, (int)TutorialStep.WaitBedroomUpgrade, static user => user.CompletedMissionDesignIds = [BootCamp]);
        player.Change<OvMainCharacter>(static captain => captain.Level = 2);
        OvMainRoom bunks = player.All<OvMainRoom>().First(static room => room.RoomDesignId == BunkRoom);
        bunks.RoomDesignId = LargerBunkRoom;
        player.Save(bunks);
        player.Save(new OvMainRoom { RoomDesignId = Laser, ShipId = bunks.ShipId, RoomStatus = RoomStatus.Normal, Column = 3 });
        OvMainCharacter recruit = new() { CharacterDesignId = Recruit, ShipId = bunks.ShipId, OwnerShipId = bunks.ShipId, Level = 1 };
        player.Save(recruit);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (pupil.Step < TutorialStep.TapStoreForRecruit) pupil.Obey();
        pupil.Obey();
        Assert.Contains("somebody has waited for it", pupil.Words);
        game.Run(1);
        Assert.Equal("StoredCrewCell(Clone)", game.Ask(static () => TutorialController.BlockerSceneObject!.Shown!.Way
            .Last(static name => GameRun.Current.Stage.Scenes.Active.FindShown(item => item.Name == name) != null)));
        Hands hands = new(game);
        game.Do(() => CharacterManager.Instance.MoveCrewToRoom(
            new CharacterUIEntity { Character = My.Ship.GetCharacterbyCharacterId(recruit.CharacterId) },
            hands.Ship.roomEntities.Find(room => room.Id == bunks.RoomId)!, hands.Ship));
        game.Run(12);
        Assert.Equal(TutorialStep.AchievementDescription, pupil.Step);
        Assert.Equal(recruit.CharacterId, Assert.Single(hands.Ship.characterEntities, static member =>
            member.Object!.Get<TutorialObject>()?.tutorialSteps is [TutorialStep.SelectCharacterForAssigningJob, ..]).Id);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_clicks_on_the_lit_room_has_a_gunner_there_as_if_they_had_dragged_them(bool isSomebodyThere)
    {
        Bench game = ChooseFriend(isSomebodyThere);
        Pupil pupil = new(game);
        pupil.Obey();
        game.Run(1);
        Assert.Equal(TutorialStep.DragCharacterToLaserRoom, pupil.Step);
        SceneObject goal = game.Ask(static () => TutorialController.BlockerSceneObject!.Shown!.Goal!);
        Hands hands = new(game);
        CharacterEntity? gunner = hands.Ship.characterEntities.Find(member => member.CurrentRoom?.Object == goal);
        Assert.Equal(isSomebodyThere, gunner != null);
        hands.ClickAt(Hands.MiddleOf(gunner?.Figure!.container ?? goal));
        game.Run(1);
        Assert.Equal(TutorialStep.PostAssigningCharacter, pupil.Step);
        game.Do(static () => Assert.Contains(My.Ship.Characters, static member =>
            member.CharacterDesignId == Recruit && My.Ship.GetRoomByRoomId(member.RoomId)!.RoomType == RoomType.Laser));
    }

    [Fact]
    public void Whoever_has_brought_the_new_friend_to_the_laser_before_they_were_asked_is_not_asked_to()
    {
        Bench game = ChooseFriend();
        Hands hands = new(game);
        game.Do(() => CrewQuarters.Instance!.PlaceCrew(
            hands.Ship.characterEntities.Find(static member => member.Character!.CharacterDesignId == Recruit)!,
            hands.Room(static room => room.RoomType == RoomType.Laser)));
        Pupil pupil = new(game);
        while (pupil.Step == TutorialStep.SelectCharacterForAssigningJob) pupil.Obey();
        Assert.Equal(TutorialStep.PostAssigningCharacter, pupil.Step);
    }

    /// <summary>After many turns of the wheel the hull is closed, or the captain is beyond the edge of the screen.</summary>
    [Fact]
    public void The_usual_view_comes_back_only_where_nobody_would_see_whom_to_click()
    {
        Bench game = Pupil(1, (int)TutorialStep.BattleEnd, static user => user.CompletedMissionDesignIds = [BootCamp]).PlayAboard();
        game.Show("MainScene");
        game.Run(1);
        MainSceneController home = game.Stage.Find<MainSceneController>()!;
        Assert.All([(1, false), (9, true), (-9, true)], ((int Turns, bool IsBack) view) =>
        {
            game.Do(TutorialManager.Instance.FadeOutTutorial);
            for (int i = 0; i < Math.Abs(view.Turns); i++)
            {
                game.Stage.Pointer.Set(default, isDown: false, -Math.Sign(view.Turns));
                game.Run(1 / 60f);
            }
            Assert.NotEqual(home.zoomDefault, home.currentScale);
            game.Do(TutorialManager.Instance.ShowStepAgain);
            game.Run(1);
            Assert.Equal(view.IsBack, home.currentScale == home.zoomDefault);
        });
    }

    /// <summary>A captain with somebody new aboard who has still to find them a room.</summary>
    /// <param name="hasGunner">Somebody who came with the ship works at the laser.</param>
    private static Bench ChooseFriend(bool hasGunner = false)
    {
        Player player = Pupil(1, (int)TutorialStep.CloseAchievementPanel, static user => user.CompletedMissionDesignIds = [BootCamp]);
        int ship = player.Get<OvShip>().ShipId;
        player.Save(new OvMainRoom { RoomDesignId = Laser, ShipId = ship, RoomStatus = RoomStatus.Normal, Column = 3 });
        OvMainCharacter recruit = player.All<OvMainCharacter>()[^1];
        recruit.CharacterDesignId = Recruit;
        player.Save(recruit);
        int laser = player.All<OvMainRoom>().First(static room => room.RoomDesignId == Laser).RoomId;
        if (hasGunner) player.Change<OvMainCharacter>(member => member.RoomId = laser, player.All<OvMainCharacter>()[^2].CharacterId);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (pupil.Step < TutorialStep.SelectCharacterForAssigningJob) pupil.Obey();
        game.Run(1);
        return game;
    }

    [Fact]
    public void A_click_on_the_new_friend_is_for_them_also_while_others_stand_before_them()
    {
        Bench game = ChooseFriend();
        SceneObject friend = game.Ask(static () => TutorialController.BlockerSceneObject!.Shown!.Object!);
        game.Do(() =>
        {
            friend.SendToBack();
            CharacterMainEntity member = EntityPicture.Of<CharacterMainEntity>(friend)!;
            foreach (CharacterEntity other in member.shipEntity!.characterEntities) other.Position = member.Position;
        });
        new Pupil(game).Obey();
        Assert.Equal(friend, game.Ask(static () => MainSceneUIManager.Instance!.selectedObject));
    }

    [Fact]
    public void The_new_friend_is_whoever_was_hired_wherever_they_stand_and_somebody_else_once_they_are_stored()
    {
        Bench game = ChooseFriend();
        Assert.Equal(Recruit, Friend().Character!.CharacterDesignId);
        game.Do(() => CrewQuarters.Instance!.LeaveRoom(Friend(), flies: false));
        game.Run(90);
        Assert.NotEqual(Recruit, Friend().Character!.CharacterDesignId);

        CharacterMainEntity Friend() =>
            game.Ask(static () => EntityPicture.Of<CharacterMainEntity>(TutorialController.BlockerSceneObject!.Shown!.Object!)!);
    }

    [Fact]
    public void Whoever_is_led_on_before_they_have_raised_their_crew_can_still_do_it()
    {
        Player player = Pupil(1, (int)TutorialStep.PostAssigningCharacter2, static user => user.CompletedMissionDesignIds = [BootCamp]);
        foreach (OvMainCharacter member in player.All<OvMainCharacter>())
        {
            member.Xp = 10_000;
            player.Save(member);
        }
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Run(20);
        Assert.Equal((true, TutorialStep.SecondBattleTapMissionButton),
            game.Ask(static () => (TutorialBlocker.blockersAreUp, TutorialManager.Instance.CurrentStep)));
        Hands hands = new(game);
        Assert.NotEmpty(hands.Ship.characterEntities);
        foreach (CharacterEntity member in hands.Ship.characterEntities)
        {
            hands.Choose(member, "characterProfileButton", "levelUpButton");
            game.Run(1);
            Assert.Equal(2, member.Character!.Level);
            game.Click("closeButton");
            game.Run(1);
        }
    }

    [Fact]
    public void A_skipped_tutorial_never_comes_back_even_if_the_server_is_away_just_then()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(1, server);
        OvUser user = player.Get<OvUser>();
        user.TutorialStatus = 0;
        player.Save(user);
        player.Data = new MemoryFiles();
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Run(2);
        game.Click("tutorialSkipButton");
        game.Run(1);
        server.Stop();
        game.Click("okButton");
        game.Run(1);
        server.Restart();

        Bench next = player.PlayAboard();
        next.Show("MainScene");
        next.Run(20);
        Assert.Equal((Over, true), (player.Get<OvUser>().TutorialStatus, player.Get<OvUser>().UserHasStatus(UserStatus.SkippedTutorial)));
        next.Click("shopButton");
        next.Do(() => Assert.True(TutorialManager.TutorialCompleted));
    }

    /// <summary>Both play on one computer.</summary>
    [Fact]
    public void What_was_learned_while_the_server_was_away_is_told_later_and_only_of_whoever_learned_it()
    {
        using RestartingServer server = new();
        MemoryFiles computer = new();
        (Player pupil, Player other) = (Newcomer(), Newcomer());
        Bench game = pupil.Start();
        game.RunUntilHome();
        server.Stop();
        game.Do(static () =>
        {
            TutorialManager.Instance.SwitchOffTutorial();
            TutorialManager.Instance.ShowTip(TutorialTip.Gym);
            UserManager.Instance.UpdateTutorialStep(TutorialStep.MidBreak);
        });
        game.Settle();
        server.Restart();

        other.Start().Settle();
        Assert.Equal((0L, 0), Known(other));
        pupil.Start().Settle();
        Assert.Equal((1L << (int)TutorialTip.Gym, (int)TutorialStep.MidBreak), Known(pupil));

        Player Newcomer()
        {
            Player player = Player.AtHome(1, server);
            player.Change<OvUser>(static user => (user.TipStatus, user.TutorialStatus) = (0, 0));
            player.Data = computer;
            return player;
        }

        static (long, int) Known(Player player) => (player.Get<OvUser>().TipStatus, player.Get<OvUser>().TutorialStatus);
    }

    [Fact]
    public void A_tip_is_shown_once_and_ends_with_a_tap()
    {
        Player player = Pupil(2, Over, user => user.TipStatus = 0);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(() => TutorialManager.Instance.ShowTip(TutorialTip.Gym));
        // Whoever was still clicking about hasn't read it.
        for (int i = 0; i < 3; i++) game.Click("northBlock");
        game.Run(4);
        Assert.StartsWith("A gym.", game.TextOf("tutorialDialogText"));
        game.Click("northBlock");
        game.Run(1);
        game.Do(() => TutorialManager.Instance.ShowTip(TutorialTip.Gym));
        game.Run(1);
        Assert.False(game.IsShown("tutorialDialogText"));
        Assert.Equal(1L << (int)TutorialTip.Gym, player.Get<OvUser>().TipStatus);
    }

    [Fact]
    public void A_tip_about_a_button_is_over_when_the_button_is_pressed()
    {
        Bench game = SeeTipOfBank();
        game.Click("rewardStoreButton");
        game.Run(2);
        Assert.False(game.IsShown("tutorialDialogText"));
        game.Do(static () => Assert.False(TutorialManager.showingTip));
    }

    [Fact]
    public void Whoever_wants_no_more_tips_is_asked_first()
    {
        Bench game = SeeTipOfBank();
        game.Click("tutorialSkipButton");
        game.Run(1);
        game.Click("noButton");
        game.Run(1);
        Assert.True(game.IsShown("tutorialDialogText"));
        game.Click("tutorialSkipButton");
        game.Run(1);
        game.Do(static () => Assert.False(TutorialManager.tipsSkipped));
        game.Click("okButton");
        game.Run(1);
        game.Do(static () => Assert.Equal((true, false), (TutorialManager.tipsSkipped, TutorialManager.tutorialSkipped)));
    }

    [Fact]
    public void Escape_ends_a_tip_before_the_menu_below_it()
    {
        Bench game = SeeTipOfBank();
        game.Press(Key.Escape);
        game.Run(2);
        Assert.False(game.IsShown("tutorialDialogText"));
        Assert.True(game.IsShown("rewardStoreButton"));
        game.Press(Key.Escape);
        game.Run(2);
        Assert.False(game.IsShown("rewardStoreButton"));
    }

    [Fact]
    public void A_click_too_many_on_a_tip_leaves_the_menu_below_it_open()
    {
        Bench game = SeeTipOfBank();
        Hands hands = new(game);
        game.Run(4);
        game.Click("northBlock");
        game.Run(0.3f);
        hands.ClickAt(hands.Overboard);
        game.Run(2);
        Assert.True(game.IsShown("rewardStoreButton"));
        hands.ClickAt(hands.Overboard);
        game.Run(2);
        Assert.False(game.IsShown("rewardStoreButton"));
    }

    /// <summary>The dark panels around it round a broken edge differently, and a bright line stays between them.</summary>
    [Fact]
    public void What_a_tip_is_about_is_laid_bare_in_whole_pixels()
    {
        Bench game = SeeTipOfBank();
        // Here a unit is one and a half pixels.
        game.Stage.Screen = new(1280, 680);
        game.Do(() => game.Named("BankMenuPanel(Clone)").Box.Offset += Vector2.One);
        game.Run(1);
        Box hole = game.Named("holeFrame").Box;
        foreach (Vector2 corner in new[] { new Vector2(hole.Rect.X, hole.Rect.Y), new(hole.Rect.Right, hole.Rect.Top) })
        {
            Vector2 pixel = Vector2.Transform(corner, hole.ToScreen);
            Assert.Equal(0, Vector2.Distance(Vector2.Round(pixel), pixel), 0.01f);
        }
    }

    private static Bench SeeTipOfBank()
    {
        Bench game = Pupil(2, Over, static user =>
        {
            user.TipStatus = 0;
            user.PurchaseRewardPoints = 10;
        }).PlayAboard();
        game.Do(static () => _ = OvsInputManager.Instance);
        game.ShowPanel("BankMenuPanel");
        game.Run(2);
        // First comes the offer that greets whoever enters.
        Assert.False(game.IsShown("tutorialDialogText"));
        game.Press(Key.Escape);
        game.Run(2);
        Assert.StartsWith("Reward points come from the bank", game.TextOf("tutorialDialogText"));
        return game;
    }

    [Theory]
    [InlineData(FirstShot, 1, "mapButton pvpButton")]
    [InlineData(BiggerBoots, 1, "shopButton shipsMenuButton shipsSubMenuBuyButton")]
    [InlineData(FullBunks, 1, "RoomMainEntity roomUpgradeButton roomMenuUpgradeRoomButton roomsSubMenuBuyButton")]
    [InlineData(FullBunks, 3, "shopButton crewMenuButton buyButton")]
    [InlineData(TwoCollectors, 3, "shopButton resourcesMenuButton ShopRoomCell roomsSubMenuBuyButton")]
    [InlineData(DeepPockets, 3, "RoomMainEntity roomUpgradeButton roomMenuUpgradeRoomButton roomsSubMenuBuyButton")]
    public void The_arrow_leads_all_the_way_to_an_achievement(int achievement, int shipLevel, string way)
    {
        Player player = Player.AtHome(shipLevel);
        foreach (OvMainRoom hold in player.All<OvMainRoom>().Where(static room => room.RoomDesignId == LargerHold))
        {
            hold.RoomDesignId = SmallHold;
            player.Save(hold);
        }
        MakePlace(player);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(() => GuideController.Instance.StartGuide(Goal(achievement)));
        List<string> taken = [];
        for (game.Run(1); game.IsShown("arrow"); game.Run(2)) taken.Add(PressBelowArrow(game));
        Assert.Equal(way, string.Join(' ', taken));
    }

    /// <summary>Nor does it lead to somebody new while their bunk is being built.</summary>
    [Theory]
    [InlineData(DeepPockets, 3, SmallHold, LargerHold)]
    [InlineData(FullBunks, 1, BunkRoom, LargerBunkRoom)]
    public void The_arrow_leads_to_no_upgrade_that_is_under_way(int achievement, int shipLevel, int before, int after)
    {
        Player player = Player.AtHome(shipLevel);
        OvMainRoom room = player.All<OvMainRoom>().First(room => room.RoomDesignId == before || room.RoomDesignId == after);
        (room.RoomDesignId, room.UpgradeRoomDesignId) = (before, after);
        (room.RoomStatus, room.ConstructionStartDate) = (RoomStatus.Upgrading, player.Now);
        player.Save(room);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(() => GuideController.Instance.StartGuide(Goal(achievement)));
        game.Run(1);
        // It may lead to something else by now.
        Assert.Equal((RoomStatus.Upgrading, false), game.Ask(() => (My.Ship.GetRoomByRoomId(room.RoomId)!.RoomStatus,
            GuideController.Instance.GetCurrentGuideAchievementDesign(out AchievementDesign? goal) && goal == Goal(achievement))));
    }

    /// <summary>The last minutes of a work are free, and so are all works of the smallest ships.</summary>
    [Fact]
    public void The_arrow_leads_to_no_room_while_a_builder_has_to_be_paid_for()
    {
        const int Paid = 400, Free = 200;
        Player player = Player.AtHome(shipLevel: 3);
        MakePlace(player);
        player.Do(static own =>
        {
            foreach (OvMainRoom room in own.All<OvMainRoom>())
            {
                room.RoomDesignId = room.RoomDesignId switch { LargerHold => SmallHold, LargerBunkRoom => BunkRoom, var other => other };
                own.Save(room);
            }
            foreach (OvMainRoom room in own.All<OvMainRoom>().Where(static room => room.RoomDesign!.ConstructionTime > Paid).Take(2))
            {
                RoomWorks.Begin(room, room.RoomDesign!, own.Now);
                room.ConstructionStartDate = own.Now.AddSeconds(Paid - room.RoomDesign!.ConstructionTime);
                own.Save(room);
            }
        });
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        int[] goals = [DeepPockets, TwoCollectors, FullBunks];
        Assert.All(goals, goal => Assert.Equal((false, false), Lead(goal)));
        game.Skip(TimeSpan.FromSeconds(Paid - Free));
        Assert.All(goals, goal => Assert.Equal((true, true), Lead(goal)));

        (bool, bool) Lead(int goal)
        {
            game.Do(() => GuideController.Instance.StartGuide(Goal(goal)));
            game.Run(0.5f);
            // It may lead to a reward instead.
            return game.Ask(() => (game.IsShown("arrow") && GuideController.Instance.GetCurrentGuideType() != GuideType.StartGuide,
                GuideController.Instance.LeadsOn(Goal(goal))));
        }
    }

    [Fact]
    public void The_arrow_to_a_new_room_leads_from_its_kind_to_its_card_and_to_the_price()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.Show("MainScene");
        game.Do(static () => GuideController.Instance.StartGuide(new AchievementDesign
        {
            GuideType = GuideType.BuyRoom,
            GuideArgument = RoomManager.Instance.roomDesignPurchaseList
                .First(static row => row.RoomDesign!.RoomType == RoomType.Laser).RoomDesignId,
        }));
        List<string> taken = [];
        for (game.Run(1); game.IsShown("arrow"); game.Run(2)) taken.Add(PressBelowArrow(game));
        Assert.Equal("shopButton weaponsMenuButton ShopRoomCell roomsSubMenuBuyButton", string.Join(' ', taken));
    }

    [Fact]
    public void The_arrow_to_a_room_points_at_no_other_rooms_upgrade()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Show("MainScene");
        game.Do(static () => GuideController.Instance.StartGuide(Goal(DeepPockets)));
        game.Run(1);
        PressBelowArrow(game);
        game.Run(1);
        game.Do(static () => MainSceneUIManager.Instance!.RoomSelected(MainSceneController.Instance!.playerShipEntity!.roomEntities
            .OfType<RoomMainEntity>().First(static room => room.RoomDesign is { RoomType: RoomType.Laser })));
        game.Run(1);
        Assert.Equal((true, false), (game.IsShown("roomUpgradeButton"), game.IsShown("arrow")));
    }

    [Fact]
    public void The_arrow_to_new_crew_leads_to_whoever_waits_for_a_bunk()
    {
        Player player = Player.AtHome();
        OvMainCharacter recruit = player.All<OvMainCharacter>()[^1];
        recruit.RoomId = 0;
        player.Save(recruit);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(static () => GuideController.Instance.StartGuide(Goal(FullBunks)));
        game.Run(1);
        Assert.Equal("1", game.TextOf("boardersIcon"));
        PressBelowArrow(game);
        game.Run(1);
        Assert.True(game.IsShown("inventoryCharacterScroller"));
    }

    /// <summary>Until the first captain is beaten, the shop has no ships.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void Whoever_asks_for_a_hint_gets_it_while_the_tutorial_waits_if_it_leads_anywhere(int shipLevel, bool isThere)
    {
        Bench game = Player.AtHome(shipLevel).PlayAboard();
        game.Show("MainScene");
        game.Do(static () =>
        {
            TutorialManager.tutorialing = true;
            TutorialManager.Instance.CurrentStep = TutorialStep.CollectMineral;
            GuideController.Instance.StartGuide(Goal(BiggerBoots));
        });
        game.Run(1);
        // It may lead to something else by now.
        Assert.Equal(isThere, game.Ask(() => game.IsShown("arrow") && GuideController.Instance.GetCurrentGuideType() == GuideType.BuyShip));
    }

    [Fact]
    public void The_arrow_leads_to_a_larger_ship_also_while_a_full_store_takes_no_reward_for_the_last_one()
    {
        Bench game = Player.AtHome(shipLevel: 2).PlayAboard();
        game.Show("MainScene");
        game.Do(static () =>
        {
            foreach (OvAchievement own in AchievementManager.Instance.GetAchievementList())
                own.Collected = own.AchievementDesignId != BiggerBoots;
            My.Ship.TotalGas = My.Ship.GasCapacity;
        });
        game.Run(8);
        Assert.Equal((true, GuideType.BuyShip), game.Ask(() => (game.IsShown("arrow"), GuideController.Instance.GetCurrentGuideType())));
    }

    /// <summary>Without any mine one can pay for nothing, so that room's card tells how to make place.</summary>
    [Fact]
    public void The_arrow_leaves_a_room_that_finds_no_place_unless_it_is_the_first_mine()
    {
        const int HullWithoutMounts = 502;
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Show("MainScene");
        game.Do(static () => GuideController.Instance.StartGuide(Goal(TwoCollectors)));
        game.Run(2);
        game.Do(static () =>
        {
            Assert.False(GuideController.Instance.GetCurrentGuideAchievementDesign(out _));
            My.Ship.ShipDesignId = HullWithoutMounts;
            My.Ship.OvMainRooms.Clear();
            RoomDesign mine = RoomManager.Instance.FirstMine!;
            Assert.Null(RoomSites.BestFor(My.Ship, mine));
            Assert.True(GuideController.Instance.LeadsOn(new() { GuideType = GuideType.BuyRoom, GuideArgument = mine.RoomDesignId }));
        });
    }

    [Fact]
    public void The_arrow_to_the_achievements_is_seen_also_above_new_tasks()
    {
        Bench game = Player.AtHome(shipLevel: 4).PlayAboard();
        game.Show("MainScene");
        game.Do(static () => GuideController.Instance.StartGuide(GuideType.StartGuide));
        game.Run(2);
        Assert.True(game.IsShown("newTasksPanel"));
        Vector2 place = Vector2.Transform(Vector2.Zero, game.Named("arrow").Box.ToScreen);
        Assert.InRange(place.Y, 0, game.Stage.Screen.Height);
        Assert.NotEqual("optionsButton", game.Stage.DrawList.Pick(place)?.GetAbove<Button>()?.Object.Name);
    }

    [Fact]
    public void The_arrow_to_the_map_covers_no_other_button()
    {
        const int FirstShot = 1;
        Bench game = Player.AtHome().PlayAboard();
        game.Show("MainScene");
        game.Do(static () => GuideController.Instance.StartGuide(Goal(FirstShot)));
        game.Run(1);
        SceneObject arrow = game.Named("arrow");
        Assert.True(arrow.IsShown);
        Assert.Null(game.Stage.DrawList.Pick(Vector2.Transform(Vector2.Zero, arrow.Box.ToScreen))?.GetAbove<Button>());
    }

    /// <summary>To that one nobody is led unasked, and some never fight.</summary>
    [Fact]
    public void The_first_victory_holds_up_no_other_goal_to_which_the_arrow_leads()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.Do(static () => Assert.Equal(GuideType.PVP, AchievementManager.Instance.GetAchievementDesignList()
            .Where(static goal => goal.GuideType != GuideType.None).MaxBy(static goal => goal.OrderIndex)!.GuideType));
    }

    [Fact]
    public void The_way_to_a_larger_ship_comes_before_rooms_that_only_it_may_have()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.Do(static () =>
        {
            ILookup<AchievementType, AchievementDesign> goals =
                AchievementManager.Instance.GetAchievementDesignList().ToLookup(static goal => goal.AchievementType);
            AchievementDesign[] rooms = [.. goals[AchievementType.Economy].Where(static goal => goal.GuideType == GuideType.BuyRoom)];
            Assert.NotEmpty(rooms);
            foreach (AchievementDesign ship in goals[AchievementType.Architect])
                Assert.All(rooms, goal => Assert.True(ship.OrderIndex < goal.OrderIndex || RoomManager.Instance.roomDesignPurchaseList
                    .Where(row => row.RoomDesignId == goal.GuideArgument && row.Level < ship.AchievementGoal)
                    .Sum(static row => row.Quantity) >= goal.AchievementGoal, $"{goal.AchievementTitle} before {ship.AchievementTitle}"));
        });
    }

    private static AchievementDesign Goal(int id) =>
        AchievementManager.Instance.GetAchievementWithAchievementDesignId(id)!.AchievementDesign!;

    /// <summary>Ready-made ships are full.</summary>
    private static void MakePlace(Player player) => player.Do(static own =>
    {
        foreach (OvMainRoom lab in own.All<OvMainRoom>().Where(static room => room.RoomType == RoomType.Research)) own.Delete(lab);
    });

    /// <summary>What has no name of its own is told by its kind.</summary>
    private static string PressBelowArrow(Bench game)
    {
        const float Gap = 12;
        SceneObject arrow = game.Named("arrow");
        Vector2 pixel = Vector2.Transform(new(0, arrow.Box.Rect.Y - Gap), arrow.Box.ToScreen);
        SceneObject? target = game.Stage.DrawList.Pick(pixel);
        while (target != null && target.Get<GuideObject>() == null) target = target.Parent;
        string name = target?.Get<ShopRoomCell>() != null ? nameof(ShopRoomCell)
            : target != null && EntityPicture.Of<RoomMainEntity>(target) != null ? nameof(RoomMainEntity) : target?.Name ?? "nothing";
        game.Stage.Pointer.Set(pixel, isDown: true);
        game.Run(1 / 60f);
        game.Stage.Pointer.Set(pixel, isDown: false);
        return name;
    }

    /// <summary>Somebody with a ship of that level who has come that far in the tutorial.</summary>
    private static Player Pupil(int shipLevel, int stored, Action<OvUser>? change = null)
    {
        Player player = Player.AtHome(shipLevel);
        OvUser user = player.Get<OvUser>();
        user.TutorialStatus = stored;
        change?.Invoke(user);
        player.Save(user);
        return player;
    }
}
