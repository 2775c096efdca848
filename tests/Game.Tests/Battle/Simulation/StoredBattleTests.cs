using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Battle.Simulation;

/// <summary>Six battles that show all that can happen in one. Players keep such records: each must go as it went.</summary>
[TakesLong]
public sealed class StoredBattleTests
{
    private static readonly Fights fights = new(DesignTables.Shipped);
    private static readonly StoredBattle[] battles = [.. StoredBattle.In(Path.Combine(AppContext.BaseDirectory, "battles"))];

    public static TheoryData<string> Names => [.. battles.Select(static battle => battle.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_stored_battle_goes_as_it_went_and_its_numbers_stay_in_their_bounds(string name)
    {
        StoredBattle battle = battles.First(known => known.Name == name);
        string[] course = StoredBattle.Follow(fights.Begin(battle.Record(fights)), static fight =>
        {
            fight.UpdateNextFrame();
            Assert.Null(Soundness.FaultOf(fight));
        });
        int same = course.Zip(battle.Course).TakeWhile(static pair => pair.First == pair.Second).Count();
        Assert.True(same == course.Length && same == battle.Course.Length,
            $"After '{battle.Course.ElementAtOrDefault(same - 1)}' it goes another way. If a rule or a table is meant to change it: tools/fight --renew. "
                + "If it is code that changes it, raise Rulebook.CodeVersion, too.");
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Whoever_watches_and_however_fast_changes_nothing(string name)
    {
        StoredBattle battle = battles.First(known => known.Name == name);
        foreach (double speed in (ReadOnlySpan<double>)[1, 100])
        {
            BattleFrameController fight = fights.Begin(battle.Record(fights));
            fight.View = new Spectator();
            fight.UpdateFrameSizeModifier(speed);
            Assert.Equal(battle.Course[^1], StoredBattle.Follow(fight, static fight => fight.FrameHandler(0.31))[^1]);
        }
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void All_damage_that_was_given_stands_in_the_report_as_received(string name)
    {
        BattleFrameController fight = fights.Begin(battles.First(known => known.Name == name).Record(fights));
        DamageBalance damage = new(fight);
        fight.RunTo(int.MaxValue);
        Assert.True(damage.Given > 0);
        Assert.Equal(damage.Given, damage.Received, 2);
        BattleReport.ShipReport attacker = fight.attackingShipEntity!.OvBattleShip!.ShipReport!;
        BattleReport.ShipReport defender = fight.defendingShipEntity!.OvBattleShip!.ShipReport!;
        Assert.All([(attacker, defender), (defender, attacker)], static sides =>
        {
            double shots = sides.Item2.missileReports.Values.Sum(static shot => shot.dealtHp);
            double rooms = sides.Item1.roomReports.Values.Sum(static room => room.damageHp);
            Assert.InRange(shots, sides.Item1.shieldDamage - 0.01, sides.Item1.shieldDamage + sides.Item1.hullDamage + rooms + 0.01);
        });
    }

    /// <summary>When one is missing after a change of rules, a battle wants another seed or other commands.</summary>
    [Fact]
    public void Nothing_that_a_battle_knows_is_missing()
    {
        Spectator seen = new();
        foreach (StoredBattle battle in battles)
        {
            BattleFrameController fight = fights.Begin(battle.Record(fights));
            fight.View = seen;
            while (fight.battleRunning)
            {
                fight.UpdateNextFrame();
                if (fight.liftObjects.Exists(static lift => ((LiftBattleEntity)lift).TakingCharacter != null)) seen.Events.Add("lift");
            }
            seen.Events.Add(fight.Outcome);
        }
        object[] wanted =
        [
            .. Enum.GetValues<SpecialAbilityType>()
            .Where(static power =>
                power is not (SpecialAbilityType.None or (>= SpecialAbilityType.Clone and <= SpecialAbilityType.Summon))),
            .. Enum.GetValues<ExplosionType>().Where(static kind => kind != ExplosionType.Line),
            OutcomeType.AttackerWon, OutcomeType.DefenderWon, OutcomeType.AttackerRetreated, OutcomeType.Draw, "craft", "teleport", "lift",
        ];
        Assert.Empty(wanted.Except(seen.Events));
    }

    [Fact]
    public void A_thousand_battles_go_the_same_way_twice()
    {
        const int Frames = 300;
        int[] other = [.. ParallelEnumerable.Range(1, 1000).Where(static seed =>
        {
            OvBattle battle = fights.Draw(seed);
            return Fight(battle.Copy(), 0.025) != Fight(battle, 0.3);
        })];
        Assert.Empty(other);

        static ulong Fight(OvBattle battle, double picture)
        {
            BattleFrameController fight = fights.Begin(battle);
            while (fight.battleRunning && fight.currentFrame < Frames) fight.FrameHandler(picture);
            fight.RunTo(Frames + 20);
            return fight.State.Value;
        }
    }

    private sealed class Spectator : BattleView
    {
        public readonly HashSet<object> Events = [];

        public override void Fired(MissileEntity missile) => Events.Add(missile.missileDesign!.ExplosionType);
        public override void Launched(CraftEntity craft) => Events.Add("craft");
        public override void Teleported(CharacterBattleEntity member, bool arrives) => Events.Add("teleport");
        public override void UsedPower(CharacterBattleEntity member, SpecialAbilityType power) => Events.Add(power);
    }
}
