using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.LocalServer;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Tests.Battle.Simulation;

/// <summary>Whole battles between ships of the tables.</summary>
public sealed class FightTests
{
    private const int Revival = 3681;

    private static readonly Fights fights = new(DesignTables.Shipped);

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 5)]
    [InlineData(3, 10)]
    public void A_battle_goes_the_same_way_however_its_time_is_cut_into_pictures(int seed, int level)
    {
        OvBattle battle = fights.Draw(seed, level);
        ulong[] plain = Follow(battle, frames => frames.RunTo(frames.currentFrame + 1));
        ulong[] smooth = Follow(battle, frames => frames.FrameHandler(0.004));
        ulong[] jerky = Follow(battle, frames => frames.FrameHandler(0.31));

        Assert.Equal(plain, smooth);
        Assert.Equal(plain, jerky);
    }

    /// <summary>Newcomers who are still looking around aren't shot at, and come home whole.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_examiner_shoots_only_once_he_was_hit(bool shoots)
    {
        const int SeedOfHit = 2;
        ReadyShip[] ships = [.. DesignTables.Shipped.All<ReadyShip>()];
        foreach (ReadyShip newcomer in ships.Where(static ship => ship.ShipUse == "Starter"))
        {
            OvBattle battle = fights.Between(newcomer, Array.Find(ships, static ship => ship.ShipName == "Dress Rehearsal")!, SeedOfHit);
            battle.AttackingShipXml = Fights.Change(battle.AttackingShipXml, ship =>
            {
                // With a newcomer's two Nutcrackers it is over before he hits anything.
                foreach (OvBattleItem rocket in ship.OvBattleItems) rocket.Quantity = 0;
                if (shoots) return;
                foreach (OvBattleRoom room in ship.OvBattleRooms) room.RoomActions.Clear();
            });
            BattleFrameController fight = fights.Begin(battle);
            while (fight.battleRunning) fight.UpdateNextFrame();
            ShipBattleEntity own = fight.attackingShipEntity!;
            Assert.Equal((shoots ? OutcomeType.AttackerWon : OutcomeType.Draw, shoots), (fight.Outcome, own.Hp < own.MaxHp));
        }
    }

    [Theory]
    [InlineData(true, null)]
    [InlineData(false, null)]
    [InlineData(true, TutorialStep.PowerUp)]
    [InlineData(false, TutorialStep.PowerUp)]
    public void A_battle_with_commands_is_the_same_when_it_is_watched_and_when_it_is_taken_up_again(bool isWatched, TutorialStep? lesson)
    {
        BattleFrameController live = fights.Begin(Endangered());
        Listener player = new() { Lesson = lesson };
        live.Host = player;
        List<ulong> states = [];
        while (live.battleRunning)
        {
            if (live.currentFrame % 200 == 1) Command(live, live.currentFrame / 200);
            live.UpdateNextFrame();
            player.Answer();
            states.Add(live.State.Value);
        }
        Assert.Equal(1, player.Saved);

        OvBattle stored = Endangered();
        stored.Commands = live.ManualCommandsString;
        stored.isReplay = isWatched;
        BattleFrameController again = fights.Begin(stored);
        again.Host = new Listener { Lesson = lesson };
        for (int frame = 0; frame < states.Count; frame++)
        {
            again.UpdateNextFrame();
            Assert.True(states[frame] == again.State.Value, $"It goes another way from frame {frame + 1} on.");
        }
        Assert.Equal((live.Outcome, live.EndFrame, live.ManualCommandsString), (again.Outcome, again.EndFrame, again.ManualCommandsString));
        Assert.Equal(live.attackingShipEntity!.OvBattleShip!.ShipReport!.manualCommandCount,
            again.attackingShipEntity!.OvBattleShip!.ShipReport!.manualCommandCount);
    }

    [Fact]
    public void While_a_new_captain_learns_to_aim_no_gun_does_it_for_them()
    {
        BattleFrameController fight = fights.Begin(fights.Draw(3, 1));
        fight.Host = new Listener { Lesson = TutorialStep.Aim };
        fight.RunTo(10);
        RoomBattleEntity[] guns =
            [.. fight.attackingShipEntity!.battleRooms.Where(static room => room.RoomDesign!.HasFlag(RoomFlags.RequireTarget))];
        Assert.NotEmpty(guns);
        Assert.All(guns, static gun => Assert.Null(gun.TargetRoom));
        // The tutorial has taken their power. They have decided nothing yet, and the report says so.
        Assert.Equal(0, fight.attackingShipEntity.OvBattleShip!.ShipReport!.manualCommandCount);
        RoomBattleEntity gun = guns[0];
        fight.AddCommand(gun, gun, BattleCommandType.SetPower, 1, manual: true, updateServer: false);
        Assert.Equal(1, fight.attackingShipEntity.OvBattleShip.ShipReport.manualCommandCount);
        fight.RunTo(20);
        Assert.Equal((1, null), (gun.AssignedPower, gun.TargetRoom));
    }

    /// <summary>In other fights nobody can switch off their opponent by a command of their own.</summary>
    [Theory]
    [InlineData(MissionOffers.BootCamp, true)]
    [InlineData(0, false)]
    public void In_the_first_exam_both_ships_begin_without_power_also_for_the_judge(int mission, bool rests)
    {
        BattleFrameController live = Begin("");
        BattleFrameController judged = Begin(live.ManualCommandsString);
        Assert.Equal(live.State.Value, judged.State.Value);
        Assert.Equal(rests, live.defendingShipEntity!.battleRooms.TrueForAll(static room => room.AssignedPower == 0));

        BattleFrameController Begin(string commands)
        {
            OvBattle battle = fights.Draw(3, 1);
            battle.MissionDesignId = mission;
            battle.Commands = commands;
            battle.isReplay = commands.Length > 0;
            BattleFrameController fight = fights.Begin(battle);
            fight.Host = new Listener { Lesson = battle.isReplay ? null : TutorialStep.Aim };
            fight.RunTo(400);
            return fight;
        }
    }

    [Fact]
    public void Whoever_measures_a_ship_to_draw_it_changes_no_way_of_a_craft()
    {
        Assert.Equal(MiddleOfCircles(isMeasured: false), MiddleOfCircles(isMeasured: true));

        static Vector2Double MiddleOfCircles(bool isMeasured)
        {
            BattleFrameController fight = fights.Begin(fights.Draw(3, 1));
            ShipBattleEntity ship = fight.defendingShipEntity!;
            if (isMeasured) Assert.NotEqual(0, ship.InnerHeight);
            fight.RunTo(100);
            return ship.InnerCenterPosition;
        }
    }

    [Fact]
    public void A_wreck_has_nothing_left_to_lose()
    {
        ShipBattleEntity ship = fights.Begin(fights.Draw(3, 5)).attackingShipEntity!;
        double whole = ship.Hp;
        ship.TakeDamage((int)whole + 1);
        ship.TakeDamage(100);
        Assert.Equal((0, whole), (ship.Hp, ship.OvBattleShip!.ShipReport!.hullDamage));
    }

    [Fact]
    public void An_android_goes_where_it_was_sent_also_when_the_battle_is_fought_again()
    {
        BattleFrameController live = fights.Begin(fights.Draw(4, 9));
        List<CharacterEntity> crew = live.attackingShipEntity!.characterEntities;
        int atFirst = crew.Count;
        while (crew.Count == atFirst) live.UpdateNextFrame();
        live.AddCommand(crew[^1], live.defendingShipEntity!.RoomEntitiesWithHp[0], BattleCommandType.SetTarget, 0,
            manual: true, updateServer: false);
        live.RunTo(live.currentFrame + 50);

        OvBattle stored = fights.Draw(4, 9);
        stored.Commands = live.ManualCommandsString;
        BattleFrameController again = fights.Begin(stored);
        Assert.Equal(live.ManualCommandsString, again.ManualCommandsString);
        again.RunTo(live.currentFrame);
        Assert.Equal(live.State.Value, again.State.Value);
    }

    [Fact]
    public void A_boarder_still_follows_orders_on_the_other_ship_after_a_call_home_that_came_to_nothing()
    {
        BattleFrameController fight = fights.Begin(fights.Draw(12, 9));
        ShipBattleEntity own = fight.attackingShipEntity!;
        fight.RunTo(1500);
        CharacterBattleEntity boarder = own.characterEntities.Cast<CharacterBattleEntity>()
            .First(static member => member is { IsAlive: true, IsOnAnotherShip: true });
        own.CloakingFrame = 10;
        Send(own.battleRooms[0]);
        Assert.Equal(own.battleRooms[0], boarder.preferredTargetRoom);

        RoomBattleEntity next = fight.defendingShipEntity!.battleRooms.First(room => room != boarder.CurrentRoom);
        Send(next);
        Assert.Equal((true, next, null), (boarder.isTargetingAnotherShip, boarder.TargetRoom, boarder.preferredTargetRoom));

        void Send(RoomBattleEntity room)
        {
            fight.AddCommand(boarder, room, BattleCommandType.SetTarget, 0, true, false);
            fight.RunTo(fight.currentFrame + 3);
        }
    }

    [Theory]
    [InlineData(true, OutcomeType.AttackerWon)]
    [InlineData(false, OutcomeType.DefenderWon)]
    public void When_both_ships_are_lost_at_once_the_answer_of_the_first_decides(bool isSaved, OutcomeType outcome)
    {
        BattleFrameController fight = fights.Begin(Endangered());
        Listener player = new();
        fight.Host = player;
        fight.attackingShipEntity!.TakeDamage(1000);
        fight.defendingShipEntity!.TakeDamage(1_000_000);
        Assert.Equal((OutcomeType.Playing, true), (fight.Outcome, fight.battlePause));
        player.Answer(isSaved);
        Assert.Equal(outcome, fight.Outcome);
    }

    /// <summary>The server fights it again with the commands that a game has sent.</summary>
    [Theory]
    [InlineData(Revival, OutcomeType.Playing)]
    [InlineData(3, OutcomeType.DefenderWon)]
    public void Minerals_mend_no_hull_in_the_middle_of_a_battle(int item, OutcomeType outcome)
    {
        OvBattle battle = Endangered();
        OvBattleShip ship = battle.AttackingOvShip!;
        ship.OvBattleItems.Add(new() { ItemId = 2, ItemDesignId = 3, Quantity = 100, ShipId = ship.ShipId });
        battle.Commands =
            $"<UserCommands><Commands><Command Index=\"1\" CommandType=\"UseItem\" Frame=\"1\" ItemDesignId=\"{item}\" /></Commands></UserCommands>";
        BattleFrameController fight = fights.Begin(battle);
        fight.attackingShipEntity!.TakeDamage(1000);
        Assert.Equal((outcome, false), (fight.Outcome, fight.battlePause));
    }

    [Fact]
    public void Crew_with_a_gun_fight_from_afar_also_in_a_battle_that_nobody_watches()
    {
        const int Stapler = 1401;
        OvBattle battle = fights.Draw(3, 10);
        Assert.Contains(Crew(), static member => member.FightsAtArmsLength);
        battle = fights.Draw(3, 10);
        OvBattleShip ship = battle.AttackingOvShip!;
        foreach (OvBattleCharacter member in ship.OvBattleCharacters)
        {
            ship.OvBattleItems.Add(new() { ItemId = -member.CharacterId, ItemDesignId = Stapler, Quantity = 1, ShipId = ship.ShipId });
            member.EquippedItemIds = [-member.CharacterId];
        }
        Assert.DoesNotContain(Crew(), static member => member.FightsAtArmsLength);

        IEnumerable<CharacterBattleEntity> Crew() =>
            fights.Begin(battle).attackingShipEntity!.characterEntities.Cast<CharacterBattleEntity>();
    }

    [Fact]
    public void The_report_knows_whose_collection_was_complete()
    {
        BattleFrameController fight = fights.Begin(fights.Draw(3, 10));
        OvBattleCharacter[] crew =
            [.. fight.attackingShipEntity!.characterEntities.Select(static member => (OvBattleCharacter)member.Character!)];
        OvBattleCharacter[] gifted = [.. crew.Where(static member => member.collectionBonus.enhancementValue > 0)];
        Assert.NotEmpty(gifted);
        Assert.Equal(gifted, crew.Where(static member => member.CharacterReport!.isInActiveCollection));
    }

    public static TheoryData<string, Action<OvBattle>> Faults => new()
    {
        { "no ship", static battle => { battle.DefendingOvShip = null; battle.DefendingShipXml = ""; } },
        { "unknown design 9999", static battle => battle.AttackingOvShip!.ShipDesignId = 9999 },
        { "no rooms", static battle => battle.DefendingOvShip!.OvBattleRooms.Clear() },
        { "unknown design 9999", static battle => battle.DefendingOvShip!.OvBattleRooms[3].RoomDesignId = 9999 },
        { "unknown design 9999", static battle => battle.DefendingOvShip!.OvBattleCharacters[0].CharacterDesignId = 9999 },
        { "Two rooms", static battle => battle.DefendingOvShip!.OvBattleRooms[3].RoomId = battle.AttackingOvShip!.OvBattleRooms[0].RoomId },
        { "Two crew members",
            static battle =>
                battle.DefendingOvShip!.OvBattleCharacters[0].CharacterId = battle.AttackingOvShip!.OvBattleCharacters[0].CharacterId },
        { "not on its ship", static battle => battle.AttackingOvShip!.OvBattleRooms[0].Column = 99 },
        { "belong to the user", static battle => battle.AttackingOvShip!.UserId = battle.DefendingOvShip!.UserId },
        { "commands", static battle => battle.Commands = "<UserCommands><Comm" },
    };

    [Theory]
    [MemberData(nameof(Faults), DisableDiscoveryEnumeration = true)]
    public void A_record_that_nobody_can_fight_is_refused_whole(string reason, Action<OvBattle> damage)
    {
        OvBattle battle = fights.Draw(1, 5);
        fights.Begin(battle);
        damage(battle);
        Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => fights.Begin(battle)).Message);
    }

    [Fact]
    public void An_error_in_a_frame_stops_the_clock_once_and_tells_where_it_was()
    {
        BattleFrameController fight = fights.Begin(fights.Draw(1, 5));
        Listener host = new();
        fight.Host = host;
        fight.RunTo(100);
        fight.otherObjects.Add(new Stumbler { Id = 77 });
        for (int picture = 0; picture < 5; picture++) fight.FrameHandler(0.3);
        Assert.Equal((false, 100, OutcomeType.Playing), (fight.battleRunning, fight.currentFrame, fight.Outcome));
        string where = Assert.Single(host.Failures);
        Assert.Contains("Frame 100 ", where);
        Assert.Contains("Stumbler 77.", where);
    }

    /// <summary>What a player does: power, targets, crew and, late, flight.</summary>
    private static void Command(BattleFrameController live, int number)
    {
        ShipBattleEntity own = live.attackingShipEntity!;
        ShipBattleEntity enemy = live.defendingShipEntity!;
        RoomBattleEntity room = own.battleRooms[number % own.battleRooms.Count];
        RoomBattleEntity target = enemy.RoomEntitiesWithHp[number % enemy.RoomEntitiesWithHp.Count];
        CharacterBattleEntity member = (CharacterBattleEntity)own.characterEntities[number % own.characterEntities.Count];
        live.AddCommand(room, null, BattleCommandType.SetPower, number % 4, manual: true, updateServer: false);
        live.AddCommand(room, target, BattleCommandType.SetTarget, 0, manual: true, updateServer: false);
        live.AddCommand(member, number % 2 == 0 ? target : room, BattleCommandType.SetTarget, 0, manual: true, updateServer: false);
        member.touchAble = true;
        member.SuperPowerPressed();
        if (number == 15) live.AddCommand(own, null, BattleCommandType.Escape, 0, manual: true, updateServer: false);
    }

    /// <summary>The attacker has little hull left, and something to mend it with once.</summary>
    private static OvBattle Endangered()
    {
        OvBattle battle = fights.Draw(7, 9);
        battle.BattleType = BattleType.PVE;
        OvBattleShip ship = battle.AttackingOvShip!;
        ship.Hp = 5;
        ship.OvBattleItems.Add(new() { ItemId = 1, ItemDesignId = Revival, Quantity = 1, ShipId = ship.ShipId });
        return battle;
    }

    private static ulong[] Follow(OvBattle battle, Action<BattleFrameController> step)
    {
        // A battle changes its records: each run begins with fresh ones.
        battle = OvBattle.Deserialize<OvBattle>(battle.Serialize())!;
        BattleFrameController frames = fights.Begin(battle);
        while (frames.battleRunning) step(frames);
        return [frames.State.Value, (ulong)frames.EndFrame, (ulong)frames.Outcome];
    }

    private sealed class Stumbler : GameEntity
    {
        public override void RunNextFrame() => throw new InvalidOperationException("Over its own feet.");
    }

    private sealed class Listener : BattleHost
    {
        public readonly List<string> Failures = [];
        private (ShipBattleEntity Ship, OvItem Item)? question;

        public int Saved { get; private set; }
        public TutorialStep? Lesson { get; init; }
        public override TutorialStep? TutorialStep => Lesson;

        public override void AskToUseRevive(ShipBattleEntity ship, OvItem item) => question = (ship, item);

        public void Answer(bool yes = true)
        {
            if (question is not { } asked) return;
            question = null;
            Saved++;
            asked.Ship.Battle.ReviveConfirm(yes, asked.Ship, asked.Item);
        }

        public override void Failed(Exception error, string where) => Failures.Add(where);
    }
}
