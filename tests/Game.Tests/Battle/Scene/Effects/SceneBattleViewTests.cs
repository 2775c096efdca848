using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using DesignTables = Orvane.LocalServer.DesignTables;
using ReadyShip = Orvane.LocalServer.ReadyShip;

namespace Orvane.Game.Tests.Battle.Scene.Effects;

public sealed class SceneBattleViewTests
{
    private const float Picture = 1 / 60f;

    private static readonly DesignTables tables = DesignTables.Shipped;
    private static readonly Fights fights = new(tables);

    private readonly Bench bench = Benches.Shipped();

    [Theory]
    [InlineData(2, 5)]
    [InlineData(5, 9)]
    public void A_battle_that_is_seen_goes_as_one_that_nobody_sees_and_leaves_nothing_behind(int seed, int level)
    {
        OvBattle battle = fights.Draw(seed, level);
        BattleFrameController silent = fights.Begin(OvBattle.Deserialize<OvBattle>(battle.Serialize())!);
        while (silent.battleRunning) silent.UpdateNextFrame();

        SceneObject layer = bench.Stage.Create("layer");
        SceneBattleView view = null!;
        BattleFrameController seen = null!;
        Lookups designs = null!;
        int most = 0;
        bench.Do(() =>
        {
            view = new(layer);
            seen = fights.Begin(battle);
            seen.View = view;
            designs = Lookups.Current;
        });
        while (seen.battleRunning)
        {
            bench.Do(() =>
            {
                Lookups.Current = designs;
                seen.FrameHandler(Picture);
                view.Refresh(0.5);
            });
            bench.Run(Picture);
            most = Math.Max(most, Shown(layer));
        }
        Assert.Equal((silent.State.Value, silent.EndFrame), (seen.State.Value, seen.EndFrame));
        Assert.InRange(most, 3, 200);

        // What burst has burnt out; only what still flies is left, until the scene takes it away.
        bench.Run(5);
        Assert.Equal(seen.missileObjects.Count
            + seen.craftObjects.Cast<Game.Battle.Crafts.CraftEntity>().Sum(craft => craft.craftParts.Count), Shown(layer));
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_room_holds_one_beam_on_its_target_for_a_whole_volley()
    {
        const int shots = 8;
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        ReadyShip loud = tables.All<ReadyShip>().First(static ship => ship.ShipName == "Because I Said So");
        BattleFrameController frames = game.Ask(() => fights.Begin(fights.Between(loud, loud, 1)));
        WeaponRoomEntity horn = frames.attackingShipEntity!.roomEntities.OfType<WeaponRoomEntity>()
            .First(static room => room.RoomDesign!.RoomName == "Foghorn");
        SceneObject layer = game.Stage.Create("layer");
        SceneBattleView view = game.Ask(() => new SceneBattleView(layer));

        for (int shot = 1; shot <= shots; shot++)
        {
            horn.volley = shots - shot + 1;
            game.Do(() =>
            {
                view.VolleyShot(horn, frames.defendingShipEntity!.roomEntities[0], horn.MissileDesign!, shot, shots, null);
                view.Refresh(1);
            });
            game.Run(0.3f);
            Assert.Equal(1, Shown(layer));
        }
        horn.volley = 0;
        game.Do(() => view.Refresh(1));
        game.Run(1);
        Assert.Equal(0, Shown(layer));
    }

    [Fact]
    public void What_a_boarder_does_is_seen_on_the_ship_that_they_are_on()
    {
        BattleFrameController frames = bench.Ask(() => fights.Begin(fights.Draw(1, 3)));
        CharacterBattleEntity member = frames.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>().First();
        Vector2Double within = member.LocalPosition;
        foreach (ShipBattleEntity ship in new[] { frames.attackingShipEntity, frames.defendingShipEntity! })
        {
            member.currentShip = ship;
            Assert.Equal((ship.Position + within).ConvertToVector2(), SceneBattleView.PlaceOf(member));
        }
    }

    [Fact]
    public void Who_joins_a_fight_is_seen_to_arrive()
    {
        SceneObject layer = bench.Stage.Create("layer");
        bench.Do(() =>
        {
            BattleFrameController frames = fights.Begin(fights.Draw(1, 3));
            frames.View = new SceneBattleView(layer);
            ShipBattleEntity ship = frames.attackingShipEntity!;
            frames.CreateTemporaryCrew(0, (RoomBattleEntity)ship.roomEntities[0], ship.characterEntities[0].Character!.CharacterDesign!,
                ship, level: 1);
        });
        Assert.Equal(1, Shown(layer));
    }

    [Fact]
    public void Only_what_somebody_lost_or_got_back_is_told_in_numbers()
    {
        BattleFrameController frames = bench.Ask(() => fights.Begin(fights.Draw(1, 3)));
        Numbers numbers = new();
        frames.View = numbers;
        CharacterBattleEntity member = frames.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>().First();
        bench.Do(() =>
        {
            member.ReceiveHealing(100, null);
            member.TakeDamage(0);
            member.TakeDamage(150);
            member.ReceiveHealing(100, null);
        });
        Assert.Equal([150, -100], numbers.Told);
    }

    [Fact]
    public void With_closed_eyes_one_can_tell_what_happens()
    {
        BattleFrameController frames = bench.Ask(() => fights.Begin(fights.Draw(1, 3)));
        SceneBattleView view = bench.Ask(() => new SceneBattleView(bench.Stage.Create("layer")));
        ShipBattleEntity ship = frames.attackingShipEntity!;
        CharacterBattleEntity[] crew = [.. ship.characterEntities.OfType<CharacterBattleEntity>().Take(2)];
        crew[1].currentShip = crew[0].currentShip = ship;
        (string Sound, Action Event)[] events =
        [
            ("Grenade.ogg", () => view.Destroyed((RoomBattleEntity)ship.roomEntities[0])),
            ("CharacterExplosion.ogg", () => view.Died(crew[0])),
            ("ship/teleport", () => view.Teleported(crew[0], arrives: true)),
            ("ship/door", () => view.WentThrough(crew[0])),
            // However many repair, it is one drill, and only now and then.
            ("PowerDrill.ogg", () => view.Acted(crew[0], CrewDeed.Repair, null)),
            ("", () => view.Acted(crew[1], CrewDeed.Repair, null)),
        ];
        foreach ((string sound, Action happens) in events)
        {
            int before = bench.Sounds.Playings.Count;
            bench.Do(happens);
            bench.Run(0.1f);
            Assert.Equal(sound, string.Concat(bench.Sounds.Played.Skip(before)));
        }
    }

    [Theory]
    [InlineData(MissileType.Laser, true)]
    [InlineData(MissileType.Rocket, false)]
    public void The_shield_of_a_ship_that_nobody_finds_still_stops_shells_and_lets_rockets_through(MissileType type, bool bursts)
    {
        BattleFrameController frames = bench.Ask(() => fights.Begin(fights.Draw(1, 3)));
        Bursts seen = new();
        frames.View = seen;
        ShipBattleEntity target = frames.defendingShipEntity!;
        target.overchargedShields = 1000;
        target.CloakingFrame = 1000;
        MissileEntity shot = bench.Ask(() => frames.AttackFromRoomWithMissile(
            frames.attackingShipEntity!.roomEntities.OfType<WeaponRoomEntity>().First(), target.RoomEntitiesWithHp[0],
            tables.All<MissileDesign>().First(design => design.FlightType != FlightType.Immediate && design.MissileType == type),
            1, 1, null, 1)!);
        BattleReport.ShipReport.MissileReport report = shot.MissileReport!;
        while (frames.missileObjects.Contains(shot)) bench.Do(frames.UpdateNextFrame);
        Assert.Equal((true, bursts), (report.missed, seen.Shots.Contains(shot)));
    }

    private static int Shown(SceneObject layer) => layer.Children.Count(child => child.Active);

    private sealed class Numbers : BattleView
    {
        public List<double> Told { get; } = [];

        public override void Damaged(GameEntity entity, double damage) => Told.Add(damage);
    }

    private sealed class Bursts : BattleView
    {
        public List<MissileEntity> Shots { get; } = [];

        public override void Burst(MissileEntity missile) => Shots.Add(missile);
    }
}
