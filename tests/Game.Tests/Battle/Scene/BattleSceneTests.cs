/*
 * Plays battles in a running game on a test bench, from the home scene through the fight to the
 * result, and checks what the player sees, hears and finds booked. Usually a test creates a
 * FightVisit, whose argument prepares the player's data, then finds an opponent or intercepts a
 * marker, and drives the fight by clicks, by running game time or by changing the simulation
 * directly. Such changes go through Do or Ask, and a short Run afterwards lets the picture catch
 * up before it is checked. Where the booking matters, AssertBooked goes home and compares the
 * outcome with the stored battle.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Tests.Battle.Scene;

/// <summary>Fights from the player's own home to the result and back, by clicks alone.</summary>
public sealed class BattleSceneTests
{
    /// <summary>
    /// The first three are item designs. The last is the id of a ship that MeetGiant puts on the
    /// map.
    /// </summary>
    private const int ReviveItem = 3681, Tripwire = 2311, Mattress = 2341, FarTooStrong = 102;

    [Fact]
    public void A_player_finds_an_opponent_aims_fights_to_the_end_and_comes_home_with_what_the_server_has_booked()
    {
        // TipStatus holds one bit for each tip, at the position of its enum value. Clearing the
        // bit before the game starts makes the tip due again; the bit being set later shows that
        // the tip has been given.
        const long ManualCommand = 1L << (int)TutorialTip.ManualCommand;
        FightVisit fight = new(static player => player.Change<OvUser>(static user => user.TipStatus &= ~ManualCommand));
        fight.FindOpponent();
        RoomBattleEntity target = fight.Frames.defendingShipEntity!.roomEntities.OfType<RoomBattleEntity>()
            .First(room => room.RoomDesign!.RoomType == RoomType.Reactor);
        fight.Game.Click("weapon0/aimButton");
        fight.Press(target);
        // Whoever takes a gun over reads once what that does to its orders. The next tap is for the tip, once the guide is there.
        Assert.True(fight.Ask(static () => TutorialManager.showingTip && (My.User.TipStatus & ManualCommand) != 0));
        fight.Game.Run(1);
        fight.Game.ClickThrough("northBlock", "northBlock");
        Assert.False(fight.Ask(static () => TutorialManager.showingTip));
        // Single also proves that the taps which sent the tip away gave no command of their own.
        Assert.Equal((BattleCommandType.SetTarget, target),
            fight.Frames.allBattleCommands.Select(command => (command.CommandType, (RoomBattleEntity)command.target!)).Single());
        // Finish is evaluated first and plays the battle out, so the fight is over before
        // AssertBooked goes home.
        AssertBooked(fight, fight.Finish());
    }

    [Fact]
    public void The_first_room_that_breaks_is_a_lesson_for_who_can_still_command()
    {
        const long HullDamage = 1L << (int)TutorialTip.HullDamage;
        FightVisit fight = new(static player => player.Change<OvUser>(static user => user.TipStatus &= ~HullDamage));
        fight.FindOpponent();
        // The case that shows the lesson has to come last. The tuple is evaluated from left to
        // right, and a tip that is already open would make the other two cases true as well.
        Assert.Equal((false, false, true), (Explains(isOver: true), Explains(isCaughtUp: true), Explains()));

        bool Explains(bool isOver = false, bool isCaughtUp = false)
        {
            fight.Game.Do(() =>
            {
                // Both values are set on each call, so nothing is carried over from the case
                // before: a battle that is over teaches nothing, nor does one that is still
                // unfinalized from earlier.
                fight.Frames.battleRunning = !isOver;
                BattleManager.unfinalizedBattle = isCaughtUp ? fight.Battle : null;
                fight.Frames.View.Destroyed((RoomBattleEntity)fight.Frames.defendingShipEntity!.roomEntities[0]);
            });
            fight.Game.Run(0.05f);
            return fight.Ask(static () => TutorialManager.showingTip);
        }
    }

    [Fact]
    public void Whoever_is_aiming_when_a_room_breaks_hits_no_other_target_and_still_reads_the_lesson()
    {
        const long RepairReactor = 1L << (int)TutorialTip.RepairReactor;
        FightVisit fight = new(static player => player.Change<OvUser>(static user => user.TipStatus &= ~RepairReactor));
        fight.FindOpponent();
        // Aiming starts before the room breaks, and the reactor's place on the screen is worked
        // out while it can still be aimed at.
        fight.Game.ClickThrough("weapon0/aimButton");
        Vector2 target = fight.Scene.gameCamera.ToScreen(SceneBattleView.PlaceOf(fight.Frames.defendingShipEntity!.roomEntities
            .First(static room => room.RoomDesign!.RoomType == RoomType.Reactor)));
        // Only the view is told. The room itself keeps its state, so the fight goes on as before
        // and just the lesson is set off.
        fight.Game.Do(() => fight.Frames.View.Destroyed((RoomBattleEntity)fight.Frames.attackingShipEntity!.roomEntities[0]));
        fight.Game.Run(0.05f);
        // The pointer goes down on even steps and up on odd ones: six taps on the reactor, spread
        // over about two seconds of game time. Any that got through to the aiming would leave a
        // command in the list.
        for (int i = 0; i < 12; i++)
        {
            fight.Game.Stage.Pointer.Set(target, isDown: i % 2 == 0);
            fight.Game.Run(0.17f);
        }
        Assert.Equal((0, true), (fight.Frames.allBattleCommands.Count, fight.Ask(static () => TutorialManager.showingTip)));
        fight.Game.ClickThrough("northBlock", "northBlock");
        Assert.False(fight.Ask(static () => TutorialManager.showingTip));
    }

    [Fact]
    public void A_gun_that_is_being_built_shows_its_building_site_in_a_fight()
    {
        // The gun is put under construction in the stored data before the game loads it, with all
        // three values that describe an upgrade: status, target design and start.
        FightVisit fight = new(static player => player.Do(static own =>
        {
            OvMainRoom gun = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Laser);
            gun.ServerRoomStatus = RoomStatus.Upgrading;
            gun.UpgradeRoomDesignId = gun.RoomDesign!.UpgradedRoomDesigns[0].RoomDesignId;
            gun.ConstructionStartDate = own.Now;
            own.Save(gun);
        }));
        fight.FindOpponent();
        RoomBattleEntity[] guns = [.. fight.Frames.attackingShipEntity!.RoomsOfType(RoomType.Laser).OfType<RoomBattleEntity>()];
        // The comparison works both ways: the gun being upgraded has to show the building site,
        // and the finished ones must not.
        Assert.All(guns, gun => Assert.Equal(gun.Room.RoomStatus == RoomStatus.Upgrading,
            gun.Object!.Get<Image>()!.Sprite == gun.RoomDesign!.ConstructionSprite!.EngineSprite));
        // Without a gun under construction the check above would pass on finished guns alone.
        Assert.Contains(guns, static gun => gun.Room.constructing);
    }

    /// <summary>Whoever has sent the lesson away fights on, and may lose the engine meanwhile.</summary>
    [Fact]
    public void Nobody_is_asked_to_power_down_an_engine_that_is_broken()
    {
        FightVisit fight = new();
        fight.FindOpponent();
        fight.Game.Do(static () =>
        {
            TutorialManager.tutorialing = true;
            TutorialManager.Instance.CurrentStep = TutorialStep.AdvanceBattleReduceEngine;
        });
        Assert.Equal((false, true), (EndsWith(fight.Frames.defendingShipEntity!), EndsWith(fight.Frames.attackingShipEntity!)));

        bool EndsWith(ShipBattleEntity ship) => fight.Ask(() =>
        {
            ship.RoomsOfType(RoomType.Engine)[0].Destroyed();
            return TutorialManager.Instance.HoldsBattle;
        });
    }

    [Fact]
    public void The_rim_pulses_as_soon_as_a_hit_leaves_an_eighth_of_the_foes_hull()
    {
        FightVisit fight = new();
        fight.FindOpponent();
        // An eighth is 0.125, and the limit itself counts: 0.126 stays dark, 0.125 pulses. In the
        // third case the hull was at 0.1 already, so no hit has crossed the limit, and the rim lit
        // by the second case has to be dark again.
        Assert.Equal((false, true, false), (PulsesWith(0.126), PulsesWith(0.125), PulsesWith(0.1, before: 0.1)));

        bool PulsesWith(double share, double before = 1)
        {
            fight.Game.Do(() =>
            {
                ShipBattleEntity foe = fight.Frames.defendingShipEntity!;
                // StartingHp stands for the hull before the hit and Hp for the hull after it. Both
                // are shares of MaxHp, so the test doesn't depend on which opponent was found.
                foe.StartingHp = before * foe.MaxHp;
                foe.Hp = share * foe.MaxHp;
            });
            fight.Game.Run(0.05f);
            return fight.Scene.lowHealth.Object.Alpha > 0;
        }
    }

    [Fact]
    public void The_car_of_a_lift_is_seen_where_it_takes_the_crew()
    {
        FightVisit fight = new();
        fight.FindOpponent();
        LiftBattleEntity lift = fight.Frames.attackingShipEntity!.battleLifts[0];
        Vector2 start = lift.Object!.Box.Position;
        // The car is moved by hand, so the test needn't wait for somebody to ride.
        fight.Game.Do(() => lift.Position = new(lift.Position.x, lift.Position.y + 25));
        fight.Game.Run(0.05f);
        Assert.Equal(lift.LocalPosition.ConvertToVector2(), lift.Object.Box.Position);
        // Had the car not moved at all, the comparison above could hold without the picture
        // following anything.
        Assert.NotEqual(start, lift.Object.Box.Position);
    }

    [Fact]
    public void The_rooms_of_a_drifting_ship_move_together()
    {
        // Such a large ship is shown so small that its rooms are no whole number of pixels high.
        Bench game = Player.AtHome(shipLevel: 10).PlayAboard();
        game.GoToBattle();
        BattleSceneController scene = game.Stage.Find<BattleSceneController>()!;
        game.StepUntil(() => scene.Frames is { battleRunning: true });
        ShipBattleEntity ship = scene.attackingShipEntity!;
        // Its drift begins where it has rested.
        float rest = ship.Figure!.Box.Position.Y;
        // Soon after the start the ship may be no more than 2 units from its resting height; a
        // larger step would be seen as a jump.
        game.Run(0.1f);
        Assert.Equal(rest, ship.Figure.Box.Position.Y, 2f);
        HashSet<float> heights = [];
        HashSet<string> shapes = [];
        for (int i = 0; i < 60; i++)
        {
            game.Run(0.05f);
            // Pictures are drawn on whole pixels of the screen.
            float[] rooms = [.. ship.roomEntities.Select(static room => MathF.Floor(room.Figure!.Box.ToScreen.M32 + 0.5f))];
            // The first room's height tells whether the ship moves at all. Halves are rounded up
            // by Floor(x + 0.5), whereas MathF.Round would take 2.5 to 2 but 3.5 to 4 and so
            // change distances by itself.
            heights.Add(rooms[0]);
            // Heights relative to the first room: 100, 140 and 120 give "0 40 20", and so do 103,
            // 143 and 123. A room that lags by one pixel makes a second string.
            shapes.Add(string.Join(' ', rooms.Select(room => room - rooms[0])));
        }
        // A ship that stood still would have a single shape, too, so it has to be seen at several
        // heights.
        Assert.True(heights.Count > 1);
        Assert.Single(shapes);
    }

    [Fact]
    public void A_hit_shakes_the_picture_by_whole_pixels()
    {
        FightVisit fight = new();
        fight.FindOpponent();
        CameraFXController effects = fight.Game.Stage.Find<CameraFXController>()!;
        Camera camera = effects.Object.Get<Camera>()!;
        fight.Game.Do(() => effects.Shake(fight.Frames.attackingShipEntity!.Object, 30));
        HashSet<float> ways = [];
        for (int i = 0; i < 60; i++)
        {
            fight.Game.Run(0.02f);
            // The shake is kept in units of the scene. Times the zoom it is the shift in pixels of
            // the screen, and that has to be whole.
            ways.Add(camera.Shake.X * camera.ZoomAt(0));
        }
        // More than two different shifts prove that the picture did shake; zeros alone would pass
        // the next check.
        Assert.True(ways.Count > 2);
        Assert.All(ways, static way => Assert.Equal(MathF.Round(way), way, 0.01f));
    }

    [Fact]
    public void An_attempt_to_flee_ends_the_battle_with_an_escape_or_a_defeat()
    {
        const long ManualCommand = 1L << (int)TutorialTip.ManualCommand;
        FightVisit fight = new(static player => player.Change<OvUser>(static user => user.TipStatus &= ~ManualCommand));
        // The season's progress, which may be shown first, doesn't keep anybody here.
        fight.Game.Stage.Platform.Prefs.Set("SeasonProgressUI", 1);
        fight.FindOpponent();
        fight.Game.Click("escapeButton");
        // The question needs a moment to appear before it can be answered.
        fight.Game.Run(1);
        fight.Game.Click("okButton");
        OutcomeType outcome = fight.Finish();
        // What a command does to orders is told when there is time to read it.
        Assert.Equal(0, fight.Ask(static () => My.User.TipStatus & ManualCommand));
        // Fleeing takes time, and the ship may be lost before it is away, so both ends are right.
        // The checks below follow whichever came.
        Assert.True(outcome is OutcomeType.AttackerRetreated or OutcomeType.DefenderWon);
        Assert.Equal(outcome == OutcomeType.DefenderWon, fight.Game.IsShown("youLoseText"));
        AssertBooked(fight, outcome);
    }

    [Fact]
    public void An_attack_on_a_giant_is_lost()
    {
        FightVisit fight = new(MeetGiant);
        // The giant is met through the marker that MeetGiant has saved, because a search would
        // pick some other opponent.
        fight.Intercept(fight.Player.Get<OvSystemMarker>().StarSystemMarkerId);
        Assert.Equal(OutcomeType.DefenderWon, fight.Finish());
        AssertBooked(fight, OutcomeType.DefenderWon);
        // The ship breaks up, and then nobody takes it for a victory.
        Assert.Equal(["battle/ship-end", "interface/defeat", "Loose"], fight.Game.Sounds.Played
            .Where(static sound => sound is "battle/ship-end" or "interface/defeat" or "Loose" or "Victory.ogg" or "Win"));
        // Pan is negative on one side and positive on the other. Collecting each moment of each
        // sound also covers those that move while they are played.
        float[] sides = [.. fight.Game.Sounds.Playings.SelectMany(static playing => playing.Course).Select(static moment => moment.Pan)];
        Assert.True(sides.Min() < -0.1f && sides.Max() > 0.1f, "Everything came from the middle.");
    }

    [Fact]
    public void Whoever_leaves_a_lost_battle_before_the_server_has_booked_it_finds_the_offer_at_home()
    {
        using RestartingServer server = new(isRegional: true);
        FightVisit fight = new(MeetGiant, server);
        // The offer's data has to be there before the battle is lost, or there would be nothing to
        // show at home.
        fight.Game.Do(static () => ActivityManager.Instance.DownloadGiftPopupData(null));
        fight.Game.Settle();
        fight.Intercept(fight.Player.Get<OvSystemMarker>().StarSystemMarkerId);
        // From here on the request that books the end is lost, while others still reach the
        // server. The click on the button therefore can't lead home yet, which the scene's name
        // confirms.
        server.Loses = static path => path.Contains("FinaliseBattle", StringComparison.Ordinal);
        fight.Game.RunUntilShown("gameOverButton");
        fight.Game.Run(1);
        fight.Game.Click("gameOverButton");
        fight.Game.Run(0.5f);
        Assert.Equal("BattleScene", fight.Game.Stage.Scenes.Active.Name);
        // Requests get through again, and without another click the game has to book the battle
        // and go home by itself.
        server.Loses = static _ => false;
        fight.Game.RunUntilHome();
        fight.Game.RunUntilShown("ChinaDefeatGiftPanel(Clone)");
    }

    [Fact]
    public void Nobody_wins_when_time_is_up()
    {
        FightVisit fight = new();
        fight.FindOpponent(timeLimit: 200);
        // Who still thinks about it is not asked for ever.
        fight.Game.Click("escapeButton");
        Assert.Equal(OutcomeType.Draw, fight.Finish());
        Assert.False(fight.Game.IsShown("youLoseText"));
        AssertBooked(fight, OutcomeType.Draw);
    }

    [Fact]
    public void What_a_battle_without_a_winner_was_to_teach_is_taught_in_the_next_one()
    {
        FightVisit fight = new();
        fight.FindOpponent(timeLimit: 200);
        fight.Game.Do(static () =>
        {
            TutorialManager.tutorialing = true;
            TutorialManager.Instance.CurrentStep = TutorialStep.BattleEnd;
        });
        Assert.Equal(OutcomeType.Draw, fight.Finish());
        Assert.Equal(TutorialStep.CollectMineral, fight.Ask(static () => TutorialManager.Instance.CurrentStep));
    }

    /// <summary>
    /// Accepting uses up the one item and saves the ship; declining keeps the item and the ship is
    /// lost.
    /// </summary>
    [Theory]
    [InlineData("okButton", 0)]
    [InlineData("noButton", 1)]
    public void A_lost_ship_can_be_saved_once_for_each_item(string answer, int left)
    {
        using RestartingServer server = new(judge: new BattleJudge());
        FightVisit fight = new(player =>
        {
            // Both the marker and the item are saved before the game starts, and the item belongs
            // to the ship that will need it.
            MeetGiant(player);
            player.Save(new OvMainItem { ItemDesignId = ReviveItem, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
        }, server);
        fight.Intercept(fight.Player.Get<OvSystemMarker>().StarSystemMarkerId);
        fight.Game.RunUntilShown(answer);
        // Two seconds without a new frame show that the simulation stands still while the question
        // is open.
        int frame = fight.Frames.currentFrame;
        fight.Game.Run(2);
        Assert.Equal(frame, fight.Frames.currentFrame);
        // The battle waits for this answer. Whoever wants to leave gives it first.
        Assert.False(fight.Ask(AlertController.LetsWindowClose));
        fight.Game.Click(answer);
        fight.Game.Run(0.1f);
        Assert.Equal(left == 0, fight.Frames.attackingShipEntity!.Hp > 0);
        AssertBooked(fight, fight.Finish());
        // The sum over no rows is 0, so this holds whether a used-up item is removed or stays with
        // a quantity of 0.
        Assert.Equal(left, fight.Player.All<OvMainItem>().Where(item => item.ItemDesignId == ReviveItem).Sum(item => item.Quantity));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void However_slow_the_pictures_are_only_the_optimizer_leaves_out_what_happens(int isOptimized, int texts)
    {
        FightVisit fight = new();
        // It is stored as what is switched off.
        fight.Game.Stage.Platform.Prefs.Set("BattleOptimizerEnabled", 1 - isOptimized);
        fight.FindOpponent();
        // The slow frame of 0.3 seconds and the blocked hit are reported in one go, so that no
        // quick frame comes between them.
        fight.Game.Do(() =>
        {
            fight.Frames.FrameHandler(0.3);
            fight.Frames.View.Blocked((CharacterBattleEntity)fight.Frames.attackingShipEntity!.characterEntities[0]);
        });
        // With the optimizer the slow frame costs the text; without it the one text appears all
        // the same.
        Assert.Equal(texts, fight.Game.Stage.FindAll<DamageTextController>().Count(static text => text.Object.IsShown));
    }

    [Fact]
    public void Whoever_falls_leaves_their_legs_and_is_whole_again_when_they_come_back()
    {
        FightVisit fight = new();
        fight.FindOpponent();
        CharacterBattleEntity member = fight.Frames.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>().First();
        // The order matters: coming back is checked on the same figure that has just lost its
        // parts.
        Change(false, () => fight.Frames.View.Died(member));
        Assert.Equal([false, false, true], Seen());
        Change(true, () => fight.Frames.View.Revived(member));
        Assert.Equal([true, true, true], Seen());

        void Change(bool isAlive, Action tell)
        {
            fight.Game.Do(() =>
            {
                // The state is set before the view is told, as in a fight, so both agree when the
                // figure is drawn.
                member.IsAlive = isAlive;
                tell();
            });
            fight.Game.Run(0.1f);
        }

        // A part counts as seen when its object is shown and its picture is enabled, since either
        // can hide it. The query runs anew on each call and reads the present state.
        IEnumerable<bool> Seen() => member.Figure!.parts.Select(static part => part.Object.IsShown && part.Object.Get<Image>()!.Enabled);
    }

    [Fact]
    public void A_module_that_somebody_brings_along_shows_what_is_left_of_it()
    {
        FightVisit fight = new();
        fight.FindOpponent();
        // The room must have a place to show modules and none of its own, so that the two brought
        // here are the only ones.
        RoomBattleEntity room = fight.Frames.attackingShipEntity!.roomEntities.OfType<RoomBattleEntity>()
            .First(room => room.modules.Count == 0 && room.Figure?.moduleContainer != null);
        ModuleBattleEntity mattress = Bring(Mattress), tripwire = Bring(Tripwire);
        List<(Sprite? Picture, float Bar)> seen = [];
        // It is spent once its feathers have flown.
        foreach ((int damage, float seconds) in new[] { (0, 0.1f), (50, 0.1f), (200, 0.1f), (0, 0.8f) })
        {
            fight.Ask(() => mattress.AbsorbDamage(damage));
            fight.Game.Run(seconds);
            ModuleFigure figure = mattress.Figure!;
            // The bar is measured against its frame, and a hidden frame counts as 0.
            seen.Add((figure.image.Get<Image>()!.Sprite,
                figure.hpBarFrame.Active ? figure.hpBar.Box.Size.X / figure.hpBarFrame.Box.Size.X : 0));
        }
        ItemDesign design = mattress.Item!.ItemDesign!;
        Sprite whole = design.ImageSprite!.EngineSprite!;
        Sprite broken = design.Metadata!.DestroyedSprite!.EngineSprite!;
        // A full bar fills 0.9 of its frame. After 50 points of damage 0.675 is left, three
        // quarters of that; 200 more are beyond what remains, so the bar ends at 0 and not below.
        // The broken picture follows only after the longer wait.
        Assert.Equal([(whole, 0.9f), (whole, 0.675f), (whole, 0), (broken, 0)], seen);

        // Of one that has gone off nothing is left.
        Assert.NotNull(tripwire.Figure);
        // The module goes off and is then marked as done; the assignment also gives Ask the value
        // it has to return.
        fight.Ask(() =>
        {
            room.ModuleMakeEffect(tripwire);
            return tripwire.jobDone = true;
        });
        fight.Game.Run(0.1f);
        Assert.Null(tripwire.Figure);

        ModuleBattleEntity Bring(int design) => fight.Ask(() =>
        {
            OvBattleItem item = new() { ItemDesignId = design, Quantity = 1 };
            // Created, initialized with its item and room, and only then added to the room's list,
            // so the fight doesn't meet a module that is half set up.
            ModuleBattleEntity module = (ModuleBattleEntity)room.CreateModule(item);
            module.InitializeModule(item, room, 0);
            room.modules.Add(module);
            return module;
        });
    }

    /// <summary>Every button that is to be seen and every key, one after the other, from the first moment to the last.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whatever_is_pressed_at_any_moment_the_battle_goes_on_to_its_end(bool isReplay)
    {
        FightVisit fight = new();
        Bench game = fight.Game;
        if (isReplay) game.GoToReplay();
        else game.GoToBattle();
        Dictionary<string, int> pressed = [];
        Key[] keys = Enum.GetValues<Key>();
        int moment = 0;
        // The limit turns a battle that hangs into a failure at the check of the scene's name.
        // Five moments take 1.4 seconds besides the presses, so 3000 are at least 840 seconds of
        // game time.
        for (; moment < 3000 && game.Stage.Scenes.Active.Name == "BattleScene"; moment++)
        {
            // Each in its turn; the ways out last. Something may have lain over them the last time.
            Button? next = game.Stage.FindAll<Button>()
                .Where(button => button.Object.IsShown && button.Interactable && game.Stage.FindView(button.Object) != null)
                .OrderBy(button => pressed.GetValueOrDefault(button.Object.Name))
                .ThenBy(static button => button.Object.Name is "escapeButton" or "gameOverButton").FirstOrDefault();
            if (next != null)
            {
                // Counted by name, so buttons with the same name, such as those of several
                // weapons, share one turn.
                pressed[next.Object.Name] = pressed.GetValueOrDefault(next.Object.Name) + 1;
                Press(game, next);
            }
            game.Press(keys[moment % keys.Length]);
            // Now and then what was closed has the time to go.
            game.Run(moment % 5 == 0 ? 1 : 0.1f);
        }
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        // These names have to be among those pressed. Otherwise a battle that ended early, or
        // buttons that lay hidden, would let the test pass without having tried much.
        Assert.Superset(new HashSet<string>(isReplay
            ? ["escapeButton", "replayStepButton"] : ["escapeButton", "aimButton", "more", "less", "gameOverButton"]),
            pressed.Keys.ToHashSet());
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_flak_turret_shows_its_reach_for_as_long_as_it_is_chosen()
    {
        Bench game = Player.AtHome(shipLevel: 5, room: RoomType.AntiCraft).PlayAboard();
        game.GoToBattle();
        game.RunUntilFight();
        BattleSceneUIManager display = game.Stage.Find<BattleSceneUIManager>()!;
        RoomBattleEntity turret = display.uiShipEntity.battleRooms.First(static room => room is AntiCraftRoomEntity);
        // Three ways to choose the turret. Each starts from nothing chosen, because the space key
        // has let go of it at the end of the round before.
        foreach (Action<RoomBattleEntity> choose in new[] { display.PowerPressed, display.RoomMouseEvent, display.AimButtonClicked })
        {
            game.Do(() => choose(turret));
            Assert.True(IsReachShown());
            game.Do(display.SpacePressed);
            Assert.False(IsReachShown());
        }

        bool IsReachShown() => game.Stage.FindAll<CircleTarget>().Any(static circle => circle.Object.IsShown);
    }

    /// <summary>
    /// Puts an enemy far too strong on the player's map. It expires a day from now, so it is still
    /// there when the fight begins.
    /// </summary>
    private static void MeetGiant(Player player) =>
        player.Save(new OvSystemMarker
        {
            MarkerType = MarkerType.NPCShip,
            ShipIds = [FarTooStrong],
            DestinationStarSystemId = 1,
            ExpiryDate = player.Now.AddDays(1),
        });

    /// <summary>
    /// Taps this very button, which a click by name couldn't when several share it. Its middle is
    /// turned into a point on the screen, and pointer down and up get a frame each, so that the
    /// game sees both.
    /// </summary>
    private static void Press(Bench game, Button button)
    {
        Rect area = button.Box.Rect;
        Vector2 pixel = Vector2.Transform(area.Middle, button.Box.ToScreen);
        foreach (bool isDown in new[] { true, false })
        {
            game.Stage.Pointer.Set(pixel, isDown);
            game.Run(1 / 60f);
        }
    }

    /// <summary>
    /// Going home comes first, so that the result is booked when the stored battle is read.
    /// Anything logged above Info during the whole visit fails the test, too.
    /// </summary>
    private static void AssertBooked(FightVisit fight, OutcomeType outcome)
    {
        fight.GoHome();
        Assert.Equal(outcome, fight.Player.Get<OvBattle>(fight.Battle.BattleId).OutcomeType);
        Assert.DoesNotContain(fight.Game.Log, static line => line.Level > LogLevel.Info);
    }
}
