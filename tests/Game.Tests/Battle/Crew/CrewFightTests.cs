/*
 * Runs ship battles frame by frame and checks how crew move, obey, fight, use their powers and
 * suffer harm. A fight comes either from ships of the tables, chosen with a seed, or from an
 * exhibition ship that can be built of chosen rooms. Changes to the battle's data, such as a
 * removed room, must be made before Begin, while counters, breaches and commands are applied to
 * the running entities afterwards. Tests then advance the fight with RunTo or UpdateNextFrame, or
 * call an action directly when a single step matters, and compare the state of rooms and members.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Battle.Crew;

/// <summary>What crew do and suffer in a fight between ships of the tables.</summary>
public sealed class CrewFightTests
{
    /// <summary>One has boarders, the other a Sticky Floor.</summary>
    private const string Shrike = "Shrike", WaterTower = "Water Tower";

    /// <summary>
    /// Static, so all cases share it although xunit creates a new test object for each. Every test
    /// takes a battle of its own from it and changes only that.
    /// </summary>
    private static readonly Fights fights = new(DesignTables.Shipped);

    [Fact]
    public void Boarders_strike_the_first_by_name_whoever_was_hired_before_them()
    {
        OvBattle battle = fights.Draw(3, 10);
        int room = 0;
        // The ship's data is edited before the fight begins. Both members are put in one room, and
        // the first in the list gets the later name, so list order and name order disagree:
        // picking by list would give Zoe.
        battle.DefendingShipXml = Fights.Change(battle.DefendingShipXml, ship =>
        {
            OvBattleCharacter[] shift = [.. ship.OvBattleCharacters.Take(2)];
            room = shift[0].RoomId;
            shift[1].RoomId = room;
            (shift[0].CharacterName, shift[1].CharacterName) = ("Zoe", "Ann");
        });
        RoomBattleEntity place = fights.Begin(battle).FindRoomEntityByRoomId(room)!;
        Assert.Equal("Ann", place.GetAttackableCharacter(sameSideWithRoom: true)!.Character!.CharacterName);
        // Looks at the other end of the order too: Zoe comes first in the ship's data but must
        // stand last here.
        Assert.Equal("Zoe", place.friendlyTargetingCharacters[^1].Character!.CharacterName);
    }

    [Fact]
    public void Better_engineers_give_back_more_evasion_with_each_charge()
    {
        BattleFrameController fight = fights.Begin(fights.Draw(5, 3));
        ShipBattleEntity ship = fight.attackingShipEntity!;
        EngineRoomEntity? engine = null;
        // Some engineers lend a hand at the weapons first.
        while (engine == null)
        {
            // The loop ends only when an engineer arrives, so a battle that is over must fail the
            // test instead of leaving it waiting forever.
            Assert.True(fight.battleRunning, "No engineer has come to an engine.");
            fight.UpdateNextFrame();
            engine = ship.RoomsOfType(RoomType.Engine).Cast<EngineRoomEntity>().FirstOrDefault(static room => room.CharacterBonus > 0);
        }
        (double most, double gain) = (ship.MaxEvasion, engine.EvasionGain);
        // Both values were read before this boost, so the comparison below shows its effect alone.
        engine.friendlyCharactersInRoom[0].Character!.GainTempStats(EnhancementType.Engine, 50);
        // The check for a gain above zero makes sure that the engine gave something back even
        // before the boost.
        Assert.True(engine.EvasionGain > gain && gain > 0);
        // Engineers raise what a charge restores, not the ceiling it is restored to.
        Assert.Equal(most, ship.MaxEvasion);
    }

    [Fact]
    public void Whoever_is_slowed_down_leaves_a_lift_all_the_same()
    {
        // Longest is a number of frames: a boarder who spends that many in a row in a lift counts
        // as stuck.
        const int Longest = 10 * BattleFrameController.FRAME_SIZE, MostFights = 50;
        bool hasRidden = false;
        // Not in every fight does a boarder come as far as a lift.
        for (int seed = 1; !hasRidden; seed++)
        {
            // Seeds 1 to 50 are tried. Without this limit the search would go on for as long as no
            // boarder enters a lift.
            Assert.True(seed <= MostFights, "No boarder rides a lift.");
            BattleFrameController fight = Board(seed);
            // The defenders must own the room that slows people down, or the test would pass
            // without trying anything.
            Assert.NotEmpty(fight.defendingShipEntity!.RoomsOfType(RoomType.Debuffer));
            Dictionary<CharacterBattleEntity, int> riding = [];
            while (fight.battleRunning)
            {
                fight.UpdateNextFrame();
                foreach (CharacterBattleEntity member in Crew(fight))
                {
                    bool rides = member is { IsAlive: true, IsOnAnotherShip: true, CurrentRoom.RoomDesign.RoomType: RoomType.Lift };
                    // Once set it stays set, but the current battle is still played to its end, so
                    // later rides in it are checked as well.
                    hasRidden |= rides;
                    // Counts frames in a row, not in total. Three frames in a lift, one outside
                    // and two in a lift give 1, 2, 3, 0, 1, 2. Death also resets the count.
                    riding[member] = rides ? riding.GetValueOrDefault(member) + 1 : 0;
                    Assert.True(riding[member] < Longest, $"{member.Character!.CharacterName} is stuck in frame {fight.currentFrame}.");
                }
            }
        }
    }

    [Fact]
    public void Crew_who_wait_for_a_way_to_a_room_say_so_when_it_is_torn_open_and_go_back_to_work()
    {
        BattleFrameController fight = Board(seed: 1);
        Listener heard = new();
        // The listener has to be in place before the breach, since it records only what is said
        // while it is the view.
        fight.View = heard;
        fight.RunTo(5);
        CharacterBattleEntity worker = Crew(fight).First(member =>
            member.ShipBattleEntity == fight.attackingShipEntity && member.CurrentRoom!.RoomDesign!.RoomType == RoomType.Shield);
        RoomBattleEntity goal = fight.defendingShipEntity!.RoomsOfType(RoomType.Reactor)[0], work = worker.CurrentRoom!;
        fight.AddCommand(worker, goal, BattleCommandType.SetTarget, 0, manual: true, updateServer: false);
        fight.RunTo(30);
        // Shows that the command still stands at frame 30, so what changes in the next two frames
        // comes from the breach.
        Assert.Equal((true, goal), (worker.IsManualTargeting, worker.TargetRoom));
        goal.AffectedByBreach(0);
        fight.RunTo(32);
        // The manual command must be dropped as well as the target, and the new target is the room
        // where the worker stood at first.
        Assert.Equal((false, work.OwnerId), (worker.IsManualTargeting, worker.TargetRoom!.OwnerId));
        Assert.Contains(CrewReply.TornOpen, heard.Said);
    }

    [Fact]
    public void Crew_put_out_the_fire_in_a_room_that_is_torn_open_and_then_rest()
    {
        BattleFrameController fight = Exhibition.Begin();
        // A room with hit points of its own is needed, because the test is about one that can be
        // torn open.
        CharacterBattleEntity member = Crew(fight).First(static member => member.CurrentRoom!.MaxHp > 0);
        RoomBattleEntity room = member.CurrentRoom!;
        room.AffectedByBreach(0);
        room.BurningCount = 1;
        member.Character!.GainTempStats(EnhancementType.Stamina, 10);
        member.Stamina = 0;
        // The action is called directly and no frame runs, so each call shows one decision. The
        // first puts out the fire and leaves stamina at 0; only the second, with nothing left to
        // put out, brings rest.
        member.ShipBattleEntity!.CharacterDoAction(member);
        Assert.Equal((true, 0), (room.BurningCount < 1, member.Stamina));
        member.ShipBattleEntity.CharacterDoAction(member);
        Assert.True(member.Stamina > 0);
    }

    [Fact]
    public void A_captain_stays_at_the_gun_that_has_been_mended_until_the_hull_is_nearly_lost()
    {
        BattleFrameController fight = fights.Begin(fights.Draw(3, 5));
        ShipBattleEntity ship = fight.attackingShipEntity!;
        CharacterBattleEntity captain = Crew(fight)
            .First(member => member.ShipBattleEntity == ship && member.Character!.CharacterDesign!.IsCaptain);
        RoomBattleEntity gun = ship.RoomsOfType(RoomType.Laser)[0];
        fight.RunTo(5);
        gun.ReceiveDamage(1);
        fight.RunTo(10);
        // The gun is mended again before the captain's target is read, so damage can no longer be
        // the reason for staying there.
        gun.RepairRoom(1);
        fight.RunTo(15);
        Assert.Equal(gun, captain.TargetRoom);
        // Takes four fifths of what the hull has at this moment: for 1000 points the blow is 800.
        // The captain should then give up the gun for the room they started from.
        ship.TakeDamage((int)(ship.Hp * 0.8));
        fight.RunTo(20);
        Assert.Equal(captain.OriginRoom, captain.TargetRoom);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_frozen_follows_the_last_command(bool isTakenBack)
    {
        BattleFrameController fight = Exhibition.Begin();
        fight.RunTo(5);
        CharacterBattleEntity member = Crew(fight).First();
        // The other room must be more than one column wide and have a free position for this
        // member; -1 means that there is none.
        RoomBattleEntity work = member.CurrentRoom!, other = fight.attackingShipEntity!.battleRooms.First(room =>
            room != work && room.RoomDesign.Columns > 1 && room.GetCharacterPositionFromRoom(member, getTrue: true) != -1);
        // The pause outlasts both commands: each Send runs five frames, so the second is given
        // long before 50 have passed.
        member.PauseCount = 50;
        Send(fight, member, other);
        Send(fight, member, isTakenBack ? null : work);
        fight.RunTo(200);
        // The member ends up at work in both cases. What differs is the flag: a command that names
        // the work room stays a manual one, while null takes the command back and leaves none.
        Assert.Equal((work, work, !isTakenBack), (member.CurrentRoom, member.TargetRoom, member.IsManualTargeting));
        // No postponed destination may be left over, or the member could set out again later.
        Assert.Null(member.preferredTargetRoom);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_called_home_while_a_cloak_hides_the_ship_comes_when_it_ends_unless_they_are_told_to_stay(bool isTakenBack)
    {
        const int FullPower = 1, Cloak = 200;
        ReadyShip ship = Exhibition.Of(Exhibition.Best(RoomType.Reactor), Exhibition.Best(RoomType.Shield),
            Exhibition.Best(RoomType.Teleport));
        BattleFrameController fight = Exhibition.Begin(ship);
        Exhibition.Order(fight.attackingShipEntity!.RoomsOfType(RoomType.Teleport)[0], FullPower);
        CharacterBattleEntity member = Crew(fight).First(static member => member.CurrentRoom!.RoomDesign.RoomType == RoomType.Shield);
        RoomBattleEntity work = member.CurrentRoom!, goal = fight.defendingShipEntity!.RoomsOfType(RoomType.Reactor)[0];
        // Keeps the member alive through the long stay among enemies, so that a death can't be
        // mistaken for a failure to return.
        member.InvulnerableCount = int.MaxValue;
        Send(fight, member, goal);
        while (!member.IsOnAnotherShip)
        {
            Assert.True(fight.battleRunning, "Nobody has gone there.");
            fight.UpdateNextFrame();
        }
        // The cloak is raised only after the member has boarded, because the test is about the way
        // back.
        fight.attackingShipEntity.CloakingFrame = Cloak;
        Send(fight, member, work);
        if (isTakenBack) Send(fight, member, goal);
        // Half the cloak is 100 frames. With the five or ten that Send has used, at most 110 of
        // 200 have passed, so the ship is still hidden and the member must still be at the goal.
        fight.RunTo(fight.currentFrame + Cloak / 2);
        Assert.Equal((true, goal), (member.IsOnAnotherShip, member.CurrentRoom));
        fight.RunTo(fight.currentFrame + 1000);
        // By now the cloak has ended. The call home is carried out unless the second command
        // replaced it, and in neither case does a postponed destination remain.
        Assert.Equal((isTakenBack ? goal : work, null), (member.CurrentRoom, member.preferredTargetRoom));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void When_a_teleporter_is_torn_open_whoever_waits_there_takes_another_one_or_goes_back_to_work(bool hasOther, bool isTold)
    {
        const int EnemyReactor = 15;
        RoomDesign teleporter = Exhibition.Best(RoomType.Teleport);
        // The second teleporter is added only for the cases in which there is another one to turn
        // to.
        ReadyShip ship = Exhibition.Of([Exhibition.Best(RoomType.Reactor), Exhibition.Best(RoomType.Shield), teleporter,
            .. hasOther ? [teleporter] : Array.Empty<RoomDesign>()]);
        BattleFrameController fight = Exhibition.Begin(ship);
        CharacterBattleEntity member = Crew(fight).First(static member => member.CurrentRoom!.RoomDesign.RoomType == RoomType.Shield);
        RoomBattleEntity work = member.CurrentRoom!, goal = fight.defendingShipEntity!.RoomsOfType(RoomType.Reactor)[0];
        // The same journey is started in two ways, by a manual command or by the member's own
        // orders, since a breach has to be handled for both.
        if (isTold) Send(fight, member, goal);
        else Exhibition.Order(member, EnemyReactor);
        List<RoomBattleEntity> teleporters = fight.attackingShipEntity!.RoomsOfType(RoomType.Teleport);
        RoomBattleEntity? awaited = null;
        while (awaited == null)
        {
            Assert.True(fight.battleRunning, "Nobody has gone there.");
            fight.UpdateNextFrame();
            // Being in the queue, not merely on the way, is the state in which the breach must
            // catch the member.
            awaited = teleporters.Find(room => room.characterQueue.Contains(member));
        }
        awaited.AffectedByBreach(0);
        fight.RunTo(fight.currentFrame + 1000);
        // Single also demands that exactly one teleporter still works. Without another one the
        // member must be back at work with no manual command left.
        if (hasOther) Assert.Contains(member, teleporters.Single(static room => !room.IsDisabled).characterQueue);
        else Assert.Equal((work, work, false), (member.CurrentRoom, member.TargetRoom, member.IsManualTargeting));
    }

    [Theory]
    [InlineData(SpecialAbilityType.Teleport)]
    [InlineData(SpecialAbilityType.XmasExplosion)]
    [InlineData(SpecialAbilityType.FireWalk)]
    public void In_a_quiet_room_a_power_that_would_do_nothing_there_is_neither_ready_nor_used_up(SpecialAbilityType power)
    {
        BattleFrameController fight = Board(seed: 1);
        fight.RunTo(5);
        CharacterBattleEntity member = Crew(fight).First();
        Assert.False(fight.CanCharacterCastSuperPower(member, power));
        // The question and the deed must agree: a power that isn't ready is also refused when it
        // is cast anyway.
        Assert.False(fight.CharacterCastSuperPower(member, power, 100));
        // Full health and the same ship show that the refused cast had no side effect on the
        // member.
        Assert.Equal((member.MaxHp, false), (member.Hp, member.IsOnAnotherShip));
    }

    [Theory]
    [InlineData(SpecialAbilityType.SelfDestruct, false)]
    [InlineData(SpecialAbilityType.Invulnerability, true)]
    public void On_the_way_an_ability_is_offered_only_when_it_goes_off_at_once(SpecialAbilityType power, bool isOffered)
    {
        BattleFrameController fight = Exhibition.Begin();
        CharacterBattleEntity member = Crew(fight).First();
        // The member takes over the first design in the tables that has the wanted power, so the
        // test needs no particular crew.
        member.Character!.CharacterDesignId =
            Exhibition.Tables.All<CharacterDesign>().First(design => design.SpecialAbilityType == power).CharacterDesignId;
        member.touchAble = true;
        RoomBattleEntity work = member.CurrentRoom!, other = fight.attackingShipEntity!.battleRooms.First(room =>
            room != work && room.RoomDesign.Columns > 1 && room.GetCharacterPositionFromRoom(member, getTrue: true) != -1);
        Send(fight, member, other);
        // Makes sure that the member is still on the way after the five frames of Send; otherwise
        // the loop below would check nothing.
        Assert.NotEqual(other, member.CurrentRoom);
        while (member.CurrentRoom != other)
        {
            // Both powers have a use during the whole walk, so only the second value tells apart
            // those that may be used before arrival.
            Assert.Equal((true, isOffered), (member.HasUseForPower, member.CanUsePowerNow));
            fight.UpdateNextFrame();
        }
        Assert.True(member.CanUsePowerNow);
    }

    [Theory]
    [InlineData(SpecialAbilityType.SelfDestruct, false)]
    [InlineData(SpecialAbilityType.RemoveDebuffsFromSameRoomCharacters, true)]
    public void Kamikaze_and_Purification_need_nobody_else(SpecialAbilityType power, bool isAliveAfterwards)
    {
        BattleFrameController fight = Board(seed: 1);
        fight.RunTo(5);
        CharacterBattleEntity member = Crew(fight).First();
        Assert.True(fight.CanCharacterCastSuperPower(member, power));
        Assert.True(fight.CharacterCastSuperPower(member, power, 100));
        // Success is the same for both powers, but the first costs its user's life.
        Assert.Equal(isAliveAfterwards, member.IsAlive);
    }

    [Fact]
    public void Among_enemies_gifts_and_flames_are_ready()
    {
        BattleFrameController fight = Board(seed: 3);
        CharacterBattleEntity boarder = WaitForMeeting(fight);
        // The first two are refused in a quiet room, so here it is the enemies nearby that make
        // them ready.
        Assert.All([SpecialAbilityType.XmasExplosion, SpecialAbilityType.FireWalk, SpecialAbilityType.SelfDestruct],
            power => Assert.True(fight.CanCharacterCastSuperPower(boarder, power)));
    }

    [Fact]
    public void The_report_tells_of_a_blow_what_the_victim_has_lost_by_it()
    {
        BattleFrameController fight = Board(seed: 3);
        CharacterBattleEntity boarder = WaitForMeeting(fight);
        CharacterBattleEntity victim = boarder.CurrentRoom!.GetAttackableCharacter(sameSideWithRoom: true)!;
        // With one point left, any blow that strikes is stronger than what can be lost. The report
        // must therefore grow by 1 and not by the strength of the blow.
        victim.Hp = 1;
        double before = boarder.OvBattleCharacter!.CharacterReport!.dealtHp;
        // The action goes through the ship the boarder stands on, not the one they belong to.
        boarder.currentShip!.CharacterDoAction(boarder);
        Assert.Equal((false, 1), (victim.IsAlive, boarder.OvBattleCharacter.CharacterReport.dealtHp - before));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 50)]
    [InlineData(true, 0)]
    public void Whoever_boards_by_their_own_power_is_sent_there_without_a_teleporter(bool isTornOpen, int frozen)
    {
        OvBattle battle = fights.Between(Find(Shrike), Find(WaterTower), 1);
        ShipCollection<OvBattleRoom> rooms = battle.AttackingOvShip!.OvBattleRooms;
        // Either way no teleporter can help: it is missing from the data here, or it stays and is
        // torn open once the fight has begun.
        if (!isTornOpen) rooms.Remove(rooms.Single(static room => room.RoomDesign!.RoomType == RoomType.Teleport));
        BattleFrameController fight = fights.Begin(battle);
        foreach (RoomBattleEntity teleporter in fight.attackingShipEntity!.RoomsOfType(RoomType.Teleport)) teleporter.AffectedByBreach(0);
        // The jammers would keep boarders out, so they are put out of action first.
        foreach (RoomBattleEntity jammer in fight.defendingShipEntity!.RoomsOfType(RoomType.AntiTeleport)) jammer.AffectedByBreach(0);
        CharacterBattleEntity latch = Crew(fight).First(static member => member.CanBoardAtOnce);
        // Without orders of their own, the member has only the command below to follow.
        latch.Character!.targetActionList.Clear();
        latch.PauseCount = frozen;
        // Set by hand to stand for someone who was waiting for a lift when the command came;
        // boarding has to clear it.
        latch.isWaitingLift = true;
        RoomBattleEntity goal = fight.defendingShipEntity.RoomsOfType(RoomType.Reactor)[0];
        fight.AddCommand(latch, goal, BattleCommandType.SetTarget, 0, manual: true, updateServer: false);
        if (frozen > 0)
        {
            // At frame 50 a member frozen for 50 must still be at home, and ten frames later
            // aboard. The command is kept during the pause, not lost.
            fight.RunTo(frozen);
            Assert.False(latch.IsOnAnotherShip);
        }
        fight.RunTo(frozen + 10);
        // Only who has a place there can be fought.
        Assert.Contains(latch, goal.enemyTargetingCharacters);
        Assert.Equal((true, goal, true, false), (latch.IsOnAnotherShip, latch.CurrentRoom, latch.SpecialUsed, latch.CanBoardAtOnce));
        // No lift of their own ship comes for them there.
        Assert.False(latch.isWaitingLift);
    }

    [Fact]
    public void Whoever_is_kept_out_on_their_way_goes_back_to_work()
    {
        OvBattle battle = fights.Between(Find(Shrike), Find(WaterTower), 1);
        ShipCollection<OvBattleRoom> rooms = battle.AttackingOvShip!.OvBattleRooms;
        rooms.Remove(rooms.Single(static room => room.RoomDesign!.RoomType == RoomType.Teleport));
        BattleFrameController fight = fights.Begin(battle);
        CharacterBattleEntity latch = Crew(fight).First(static member => member.CanBoardAtOnce);
        Exhibition.Order(latch);
        RoomBattleEntity work = latch.CurrentRoom!, jammer = fight.defendingShipEntity!.RoomsOfType(RoomType.AntiTeleport)[0];
        Exhibition.Order(jammer);
        jammer.AssignPower(1);
        // A jammer works here only when powered and loaded, so its progress is set to the full
        // reload time instead of waiting for it.
        jammer.Room.Progress = jammer.Room.ComputedReloadTime;
        Send(fight, latch, fight.attackingShipEntity!.RoomsOfType(RoomType.Android)[0]);
        fight.RunTo(60);
        // The member must have left the work room already, since the test is about being turned
        // away in the middle of a walk.
        Assert.NotEqual(work, latch.CurrentRoom);
        Send(fight, latch, fight.defendingShipEntity.RoomsOfType(RoomType.Reactor)[0]);
        fight.RunTo(500);
        // The power counts as used although it led nowhere. The member walks back without a manual
        // command.
        Assert.Equal((true, work, work, false), (latch.SpecialUsed, latch.CurrentRoom, latch.TargetRoom, latch.IsManualTargeting));
        // Being in the right room isn't enough: the member must also have reached their exact
        // place in it.
        Assert.Equal(latch.targetGrid, latch.currentGrid);
    }

    [Fact]
    public void Whoever_is_called_back_from_the_teleporter_takes_another_place_when_theirs_is_taken()
    {
        ReadyShip ship = Exhibition.Of(Exhibition.Best(RoomType.Reactor), Exhibition.Best(RoomType.Shield),
            Exhibition.Best(RoomType.Teleport));
        BattleFrameController fight = Exhibition.Begin(ship);
        CharacterBattleEntity member = Crew(fight).First(static member => member.CurrentRoom!.RoomDesign.RoomType == RoomType.Shield);
        RoomBattleEntity work = member.CurrentRoom!, teleporter = fight.attackingShipEntity!.RoomsOfType(RoomType.Teleport)[0];
        Send(fight, member, fight.defendingShipEntity!.RoomsOfType(RoomType.Reactor)[0]);
        while (!teleporter.characterQueue.Contains(member))
        {
            Assert.True(fight.battleRunning, "Nobody has gone there.");
            fight.UpdateNextFrame();
        }
        // While the member queues at the teleporter, all their friends are sent to the work room
        // to take its places. The check that follows proves that it is full.
        foreach (CharacterBattleEntity friend in Crew(fight).Where(friend => friend != member && friend.shipEntity == member.shipEntity))
            Send(fight, friend, work);
        Assert.False(work.HasPlaceFor(member));
        // A null room takes the command back, which would normally lead the member to the work
        // room.
        Send(fight, member, null);
        fight.RunTo(fight.currentFrame + 500);
        Assert.DoesNotContain(member, teleporter.characterQueue);
        // The member has settled somewhere on their own ship, in the very room they are heading
        // for.
        Assert.Equal((member.CurrentRoom, false), (member.TargetRoom, member.IsOnAnotherShip));
        Assert.NotEqual(work, member.CurrentRoom);
    }

    [Fact]
    public void Of_the_frozen_only_as_many_go_to_a_room_as_it_has_places()
    {
        BattleFrameController fight = Exhibition.Begin();
        Listener heard = new();
        fight.View = heard;
        CharacterBattleEntity[] crew = [.. Crew(fight).Where(member => member.ShipBattleEntity == fight.attackingShipEntity)];
        // Two columns give two places, the number that is counted at the end.
        RoomBattleEntity goal = fight.attackingShipEntity!.battleRooms.First(room => room.RoomDesign.Columns == 2 && room.MaxHp > 0);
        foreach (CharacterBattleEntity member in crew)
        {
            // Everybody is frozen first, so all commands are given before anyone can move and take
            // a place.
            member.PauseCount = 50;
            fight.AddCommand(member, goal, BattleCommandType.SetTarget, 0, manual: true, updateServer: false);
        }
        fight.RunTo(2000);
        Assert.Contains(CrewReply.RoomIsFull, heard.Said);
        Assert.Equal(2, crew.Count(member => member.CurrentRoom == goal));
        // Nobody may be left on the way or with a postponed destination, including those who were
        // turned down.
        Assert.All(crew, member => Assert.Equal((member.TargetRoom, null), (member.CurrentRoom, member.preferredTargetRoom)));
        Assert.All(crew, member => Assert.True(member.CurrentRoom == goal || member.CurrentRoom == member.OriginRoom));
    }

    [Fact]
    public void Gas_poisons_whoever_comes_in_and_the_poison_stays()
    {
        BattleFrameController fight = Board(seed: 1);
        fight.RunTo(5);
        CharacterBattleEntity victim = Crew(fight).First(static member => member.CurrentRoom!.RoomDesign!.RoomType == RoomType.Shield);
        RoomBattleEntity room = victim.CurrentRoom!;
        room.TakePoisonLength(30);
        fight.RunTo(6);
        // Gas alone doesn't touch someone who was there before it: after one frame the room has
        // lost 1 of its 30 and the victim has nothing.
        Assert.Equal((0, 29), (victim.PoisonCount, room.PoisonCount));
        // Leaving and entering again is what lets the gas take hold, as it does for any newcomer.
        room.CharacterLeave(victim);
        room.CharacterEnter(victim);
        fight.RunTo(50);
        // In 44 more frames the room's remaining 29 have run out, while the victim still carries
        // 58. The poison outlives the gas.
        Assert.Equal((58, 0), (victim.PoisonCount, room.PoisonCount));
        Assert.True(victim.Hp < victim.MaxHp);
    }

    [Theory]
    [InlineData(SpecialAbilityType.ProtectRoom, RoomType.Reactor, true, true)]
    [InlineData(SpecialAbilityType.ProtectRoom, RoomType.Shield, true, true)]
    [InlineData(SpecialAbilityType.DeductReload, RoomType.Reactor, false, true)]
    [InlineData(SpecialAbilityType.DeductReload, RoomType.Shield, false, true)]
    [InlineData(SpecialAbilityType.FireWalk, RoomType.Shield, false, true)]
    [InlineData(SpecialAbilityType.FireWalk, RoomType.Shield, true, false)]
    public void A_power_is_ready_only_in_rooms_where_it_helps(SpecialAbilityType power, RoomType place, bool isHome, bool isReady)
    {
        BattleFrameController fight = Board(seed: 1);
        fight.RunTo(5);
        CharacterBattleEntity member = Crew(fight).First(member => member.ShipBattleEntity == fight.attackingShipEntity);
        ShipBattleEntity ship = isHome ? fight.attackingShipEntity! : fight.defendingShipEntity!;
        // Ship and room are set directly, without a walk or a boarding, so each case tests the
        // place alone.
        member.currentShip = ship;
        member.CurrentRoom = ship.RoomsOfType(place)[0];
        // Reactors get no power and other rooms one unit, so that the shield is running when the
        // power is tried.
        member.CurrentRoom.AssignPower(place == RoomType.Reactor ? 0 : 1);
        Assert.Equal(isReady, fight.CanCharacterCastSuperPower(member, power));
        Assert.Equal(isReady, fight.CharacterCastSuperPower(member, power, 100));
    }

    [Fact]
    public void Purification_shortens_whatever_befell_the_crew_in_the_room()
    {
        BattleFrameController fight = Board(seed: 1);
        fight.RunTo(5);
        CharacterBattleEntity member = Crew(fight).First();
        member.PauseCount = member.StunCount = member.PoisonCount = 100;
        Assert.True(fight.CanCharacterCastSuperPower(member, SpecialAbilityType.RemoveDebuffsFromSameRoomCharacters));
        Assert.True(fight.CharacterCastSuperPower(member, SpecialAbilityType.RemoveDebuffsFromSameRoomCharacters, 70));
        // The strength of 70 is taken off each count separately: 100 - 70 = 30.
        Assert.Equal((30, 30, 30), (member.PauseCount, member.StunCount, member.PoisonCount));
    }

    [Fact]
    public void Small_Print_softens_the_two_blows_after_the_one_that_sets_it_off()
    {
        BattleFrameController fight = Board(seed: 1);
        fight.RunTo(5);
        CharacterBattleEntity member = Crew(fight).First(static member =>
            member.Character!.CharacterDesign!.CollectionDesign?.AbilityName == "Small Print");
        // A chance of 100 makes the ability certain to go off, and the single use set below keeps
        // it from starting again.
        member.Character!.collectionBonus.activationChance = 100;
        member.Character.collectionBonus.enhancementValue = 50;
        member.Character.collectionBonus.usesRemaining = 1;
        double[] lost = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            double before = member.Hp;
            member.TakeDamage(null, 100);
            return before - member.Hp;
        })];
        // The first blow sets the ability off but lands in full. The next two lose 50 percent, and
        // the fourth is whole again because no use is left.
        Assert.Equal([100, 50, 50, 100], lost);
    }

    [Fact]
    public void A_helper_who_comes_to_a_rack_and_falls_there_costs_no_rocket()
    {
        BattleFrameController fight = Exhibition.Begin();
        fight.RunTo(5);
        ShipBattleEntity ship = fight.attackingShipEntity!;
        RoomBattleEntity rack = ship.RoomsOfType(RoomType.Missile)[0];
        OvBattleItem rocket = (OvBattleItem)rack.ItemOfSlot(1)!;
        // The rocket is loaded into the rack, so its own report would show any use that the helper
        // causes.
        rack.Room.AmmoItem = rocket;
        CharacterBattleEntity helper = fight.CreateTemporaryCrew(0, rack, Crew(fight).First().Character!.CharacterDesign!, ship, 10);
        // The helper falls at once, before another frame runs, so the rocket's count reflects only
        // their coming and their death.
        helper.SetHP(0);
        Assert.Equal((false, 0), (helper.IsAlive, rocket.ItemReport!.quantityUsed));
    }

    /// <summary>
    /// Shrike attacks and Water Tower defends in every such fight; the seed alone varies.
    /// </summary>
    private static BattleFrameController Board(int seed) => fights.Begin(fights.Between(Find(Shrike), Find(WaterTower), seed));

    /// <summary>Answers the first boarder who can strike somebody.</summary>
    private static CharacterBattleEntity WaitForMeeting(BattleFrameController fight)
    {
        while (true)
        {
            Assert.True(fight.battleRunning, "Nobody has met an enemy.");
            fight.UpdateNextFrame();
            // Returns in the frame of the meeting, so the caller can act before either side moves
            // on.
            if (Crew(fight).FirstOrDefault(static member => member is { IsOnAnotherShip: true, CurrentRoomHasAttackableEnemy: true })
                is { } boarder) return boarder;
        }
    }

    private static void Send(BattleFrameController fight, CharacterBattleEntity member, RoomBattleEntity? room)
    {
        // The five frames that follow give the fight time to take up the command; callers count
        // them when they time a pause or a cloak. A null room takes back the last command.
        fight.AddCommand(member, room, BattleCommandType.SetTarget, 0, manual: true, updateServer: false);
        fight.RunTo(fight.currentFrame + 5);
    }

    private static ReadyShip Find(string name) => fights.Opponents().First(ship => ship.ShipName == name);

    /// <summary>
    /// Holds the crew of both ships, so tests that need one side must filter by ship.
    /// </summary>
    private static IEnumerable<CharacterBattleEntity> Crew(BattleFrameController fight) =>
        fight.characterObjects.Cast<CharacterBattleEntity>();

    private sealed class Listener : BattleView
    {
        public readonly List<CrewReply> Said = [];

        public override void Say(CharacterBattleEntity member, CrewReply reply) => Said.Add(reply);
    }
}
