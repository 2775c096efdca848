/*
 * Plays ground battles without a scene by stepping the enumerator of GroundBattle.Run by hand, and
 * checks turns, powers, waves and the odds of missions. A battle is given its crew with Choose and
 * its enemies with AddWave, then Run is stepped. It speaks to the outside through a GroundStage:
 * Hand answers with random commands and notes the end, Witness counts powers. Tests that need the
 * design tables run inside Game.Do on one game shared by the class. The odds of missions come from
 * GroundTrial, which measures many rounds, so those limits apply to averages.
 */
using System.Collections;
using DesignTables = Orvane.LocalServer.DesignTables;
using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Fights;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Home.Crew;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Tests.Adventure.Fights;

/// <summary>The rules of fights in turns, without anybody who looks.</summary>
public sealed class GroundBattleTests(SharedGame shared) : IClassFixture<SharedGame>
{
    /// <summary>
    /// The first limits steps of the enumerator in a single fight, the second the turns a fight
    /// takes, the third how many turns enemies have in a row.
    /// </summary>
    private const int LongestFight = 400_000, MostTurns = 110, LongestWait = 30;

    /// <summary>
    /// Picked by the seed in turn: seeds 0 to 3 play at 1, 2, 3 and 5, and seed 4 begins again at
    /// 1.
    /// </summary>
    private static readonly int[] speeds = [1, 2, 3, 5];

    private Bench Game => shared.Aboard;

    /// <summary>Every kind of power, against the enemies of the missions, with and without somebody who decides.</summary>
    [Fact]
    public void Every_fight_comes_to_its_end_and_tells_it_once() => Game.Do(() =>
    {
        // People without health or attack are left out, as they would make no fighter.
        CharacterDesign[] people = [.. CharacterManager.Instance.GetAllCharacterDesigns()
            .Where(static design => design is { Hp: > 0, Attack: > 0 })];
        string[] plans = [.. MissionManager.Instance.GetAllMissionDesigns().SelectMany(static mission => mission.MissionEvents)
            .Where(static step => step.MissionEventType == MissionEventType.Adventure).Select(static step => step.EventXmlString)];
        // Besides telling of empty tables plainly, this guards the remainder by plans.Length
        // below, which would divide by zero.
        Assert.NotEmpty(plans);
        // The seed settles speed, mode, plan and number of crew, and starts the random numbers, so
        // a fight named in a failure can be played again by itself.
        for (int seed = 0; seed < 500; seed++)
        {
            // The hand and the battle draw from this same generator. One more draw anywhere
            // changes everything that follows in the fight of that seed.
            Random chance = new(seed);
            Hand hand = new(chance);
            // Hand and battle need each other, so the hand is made first and learns of its battle
            // here, before the first step can ask it for a command. Every third seed plays on
            // auto.
            GroundBattle battle = hand.Battle = new(hand, chance)
                { battleSpeed = speeds[seed % speeds.Length], autoBattleEnabled = seed % 3 == 0 };
            foreach (List<OvBattleCharacter> wave in WavePlan.Parse(plans[seed % plans.Length])!.Draw(chance)) battle.AddWave(wave);
            // Sends between one and GroundRules.Places people. Their levels run from 1 to 40,
            // since the upper bound of Next is left out.
            for (int i = 0; i < 1 + seed % GroundRules.Places; i++)
                battle.Choose(Member(people[chance.Next(people.Length)], chance.Next(1, 41)));
            int steps = 0;
            // The check sits inside the loop, so that a fight without an end fails with its seed
            // instead of blocking the run.
            for (IEnumerator run = battle.Run(); run.MoveNext(); steps++)
                Assert.True(steps < LongestFight, $"The fight {seed} doesn't end.");
            // The pattern matches a list of exactly one item, so a fight that ends twice, never,
            // or with Playing fails alike.
            Assert.True(hand.Ends is [OutcomeType.AttackerWon or OutcomeType.DefenderWon or OutcomeType.Draw],
                $"The fight {seed} has ended {hand.Ends.Count} times.");
            // Only a defeat leaves nobody standing; after a draw, as after a victory, somebody
            // must be left.
            Assert.Equal(hand.Ends[0] != OutcomeType.DefenderWon, battle.Survivors.Any());
        }
    });

    [Fact]
    public void Crew_who_are_sent_back_make_room_for_those_below()
    {
        GroundBattle battle = new(new(), new());
        CharacterAdventureEntity[] crew = [new(), new(), new(), new()];
        // Choose returns the line that somebody has got, or null when all three are taken, as for
        // the fourth here.
        Assert.Equal([0, 1, 2, null], crew.Select(battle.Choose));
        battle.Dismiss(crew[0]);
        Assert.Equal([crew[1], crew[2], null], battle.Lines.Select(static line => line.playerSlotEntity));
        Assert.Equal([crew[1], crew[2]], battle.selectedCharacterEntities);
    }

    [Fact]
    public void A_mission_writes_down_its_waves() => Game.Do(() =>
    {
        // Entries are an id and a level. The last one is the boss, with the number of waves behind
        // the comma. Levels are brought into range: 0 becomes 1 and 99 becomes 40.
        WavePlan plan = WavePlan.Parse("502:3|503:0|504:99,3")!;
        Assert.Equal([(502, 3), (503, 1)], plan.Pool.Select(static enemy => (enemy.Design.CharacterDesignId, enemy.Level)));
        Assert.Equal((504, 40), (plan.Boss.Design.CharacterDesignId, plan.Boss.Level));
        // The boss comes alone in the last of the three waves, after two full ones.
        Assert.Equal([3, 3, 1], plan.Draw(new(1)).Select(static wave => wave.Count));
        // Somebody unknown is left out; without others there is only the boss, and without anybody no fight.
        Assert.Equal(1, WavePlan.Parse("999999:3|504:5,4")!.Waves);
        Assert.Null(WavePlan.Parse("999999:3"));
        Assert.Null(WavePlan.Parse(""));
    });

    /// <summary>
    /// The numbers are speed, frames and damage received after a power with an argument of 30.
    /// AddReload makes 1 + 0.3 = 1.3, HealRoomHp 1 - 0.3 = 0.7, DeductReload 3 frames. What a power
    /// leaves alone stays at 1, 0 and 1.
    /// </summary>
    [Theory]
    [InlineData(SpecialAbilityType.AddReload, 1.3, 0, 1)]
    [InlineData(SpecialAbilityType.DamageToRoom, 1, 0, 1.3)]
    [InlineData(SpecialAbilityType.HealRoomHp, 1, 0, 0.7)]
    [InlineData(SpecialAbilityType.DeductReload, 1, 3, 1)]
    [InlineData(SpecialAbilityType.Bloodlust, 2, 0, 1)]
    public void A_power_changes_its_target_for_a_while(SpecialAbilityType power, double speed, int frames, double damage) => Game.Do(() =>
    {
        // First and final values are equal, so that level 10 of 40 has no part in the expected
        // numbers.
        CharacterAdventureEntity caster = Member(new()
        {
            SpecialAbilityType = power,
            SpecialAbilityArgument = 30,
            SpecialAbilityFinalArgument = 30,
            Hp = 20,
            FinalHp = 20,
            MaxCharacterLevel = 40,
            WalkingSpeed = 2,
            RunSpeed = 2,
        }, 10);
        GroundBattle battle = new(new Hand(new()), new(1));
        battle.Choose(caster);
        battle.AddWave([new(caster.Character!.CharacterDesign!) { Level = 1 }]);
        IEnumerator run = battle.Run();
        // One step brings the wave onto its lines; the enemy there is read right afterwards.
        run.MoveNext();
        // The two harmful powers are cast at the enemy, the others at the caster, so the result is
        // read from whoever was the target.
        CharacterAdventureEntity target = power is SpecialAbilityType.DamageToRoom or SpecialAbilityType.DeductReload
            ? battle.Lines[0].enemySlotEntity! : caster;
        battle.CastCharacterAbility(caster, target);
        // Rounded because sums such as 1 + 0.3 aren't exact in binary.
        Assert.Equal((speed, frames, damage), (target.speedModifier, target.frameModifier, Math.Round(target.damageReceivedModifier, 5)));
        // A power cast outside a turn must not leave the caster behind as the one whose turn it
        // is.
        Assert.Null(battle.currentTurnCharacter);
    });

    /// <summary>As a rule it works on until the end of the turn.</summary>
    [Fact]
    public void What_has_run_out_ends_at_once_while_somebody_walks_in_flames() => Game.Do(() =>
    {
        CharacterAdventureEntity walker = Member(new()
        {
            SpecialAbilityType = SpecialAbilityType.FireWalk,
            Hp = 20,
            FinalHp = 20,
            MaxCharacterLevel = 40,
            WalkingSpeed = 1,
            RunSpeed = 1,
        }, 10);
        GroundBattle battle = new(new Hand(new()), new(1));
        battle.Choose(walker);
        battle.AddWave([new(walker.Character!.CharacterDesign!) { Level = 1 }]);
        // This one is counted in frames and not in turns, which is what lets it run out in the
        // middle of a turn.
        walker.AddAbilityModifier(new() { useFramesDuration = true, framesRemaining = 10, speedModifier = 2 });
        IEnumerator run = battle.Run();
        walker.firewalkActivated = true;
        // Both looks share one run, so the steps add up: after 5 the modifier still has half its
        // time and speed is 2; after 15 its 10 frames are over and speed is back at 1.
        Assert.Equal([2, 1], new[] { 5, 10 }.Select(frames =>
        {
            for (int i = 0; i < frames; i++) run.MoveNext();
            return walker.speedModifier;
        }));
    });

    [Fact]
    public void A_shield_covers_all_but_the_one_who_raises_it() => Game.Do(() =>
    {
        CharacterDesign design = CharacterManager.Instance.GetAllCharacterDesigns()
            .First(static design => design.SpecialAbilityType == SpecialAbilityType.ProtectRoom);
        CharacterAdventureEntity[] crew = [Member(design, 40), Member(design, 40), Member(design, 40)];
        GroundBattle battle = new(new Hand(new()), new(1));
        foreach (CharacterAdventureEntity member in crew) battle.Choose(member);
        battle.AddWave([new(design) { Level = 1 }]);
        battle.Run().MoveNext();
        // Aimed at the second, yet the third must be covered too, which shows that the shield
        // doesn't stop at its target.
        battle.CastCharacterAbility(crew[0], crew[1]);
        Assert.Equal([false, true, true], crew.Select(static member => member.IsInvulnerable));
    });

    /// <summary>Somebody who is chosen for a power that does nothing there can read so before.</summary>
    [Fact]
    public void Every_power_of_the_tables_tells_what_it_does_on_the_ground() => Game.Do(() =>
    {
        foreach (CharacterDesign design in CharacterManager.Instance.GetAllCharacterDesigns()
            .Where(static design => design.SpecialAbilityType != SpecialAbilityType.None))
        {
            // Compared in both directions: a power without effect must say so, and one with an
            // effect must not. The sentence has to match to the letter.
            Assert.Equal(GroundAbility.Of(Member(design, 10)).Effect == null,
                design.GetAbilityDescriptionString(adventure: true) == "Works aboard ships only.");
        }
    });

    /// <summary>By those whom every captain has when a mission opens. On "Auto" the enemies spare them their powers.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(9)]
    [InlineData(10)]
    public void The_fights_of_missions_can_be_won_and_lost(int shipLevel)
    {
        DesignTables tables = DesignTables.Shipped;
        GroundTrial trial = new(new(tables), tables, shipLevel);
        foreach (MissionFight fight in MissionFight.All(tables).Where(fight => fight.IsOnFoot && fight.Level == shipLevel))
        {
            (double auto, double byHand, double turns) = trial.Measure(fight.Step.EventXmlString, rounds: 40);
            // By hand more than half must be won, and not both ways may be won every time. 60% on
            // auto with 100% by hand passes; 100% for both is too easy, and 50% by hand too hard.
            Assert.True(byHand > 0.5 && Math.Min(auto, byHand) < 1, $"{fight.Title} is won {auto:0%} on \"Auto\" and {byHand:0%} by hand.");
            // More are taken where enemies keep the crew from acting, or heal faster than the crew hit.
            Assert.True(turns < MostTurns, $"{fight.Title} takes {turns:0} turns.");
            // That is about a minute, in which all of the crew stand frozen.
            double wait = trial.MeasureWait(fight.Step.EventXmlString, rounds: 40);
            Assert.True(wait < LongestWait, $"In {fight.Title} the enemies have {wait:0} turns in a row.");
        }
    }

    /// <summary>A newcomer has five people who have learned next to nothing, and takes any three of them along.</summary>
    [Fact]
    public void Most_newcomers_win_the_first_fights_on_foot()
    {
        const int Joss = 150, BoLiri = 151, Durk = 152, Captain = 240, FirstHired = 109, Level = 2;
        int[] aboard = [Joss, BoLiri, Durk, Captain, FirstHired];
        DesignTables tables = DesignTables.Shipped;
        // Leaves out two of the five at a time. Asking for one < other counts each pair once, so
        // there are ten teams of three.
        int[][] teams = [.. from one in aboard from other in aboard where one < other select aboard.Except([one, other]).ToArray()];
        foreach (MissionFight fight in MissionFight.All(tables)
            .Where(static fight => fight is { IsOnFoot: true, Level: <= 2, Mission.RequiredMissionDesignId: 0 }))
        {
            // Averages over all ten teams, 400 fights for each mission fight. A single weak team
            // may stay below the limit as long as the others make up for it.
            double wins = teams.Average(team => new GroundTrial(new(tables), team.Select(id => tables.Find<CharacterDesign>(id)!), Level)
                .Measure(fight.Step.EventXmlString, rounds: 40).ByHand);
            Assert.True(wins > 0.75, $"{fight.Title} is won {wins:0%}.");
        }
    }

    [Fact]
    public void On_auto_nobody_uses_powers() => Game.Do(static () =>
    {
        CharacterDesign robot = CharacterManager.Instance.GetCharacterDesignByID(505)!;
        // Sees the powers of both sides, so the zero at the end covers the enemies as well as the
        // crew.
        Witness witness = new();
        GroundBattle battle = new(witness, new(1)) { autoBattleEnabled = true };
        battle.AddWave([.. Enumerable.Range(0, GroundRules.Places).Select(_ => new OvBattleCharacter(robot) { Level = 10 })]);
        battle.Choose(Member(robot, 10));
        battle.Choose(Member(robot, 10));
        // Nothing is done between steps; on auto the battle needs no answer from its stage.
        for (IEnumerator run = battle.Run(); run.MoveNext();) { }
        Assert.Equal(0, witness.Casts);
    });

    [Fact]
    public void On_auto_enemies_strike_whoever_comes_first_aboard_of_two_who_are_as_weak() => Game.Do(static () =>
    {
        CharacterDesign robot = CharacterManager.Instance.GetCharacterDesignByID(505)!;
        CharacterAdventureEntity[] crew = [Member(robot, 10), Member(robot, 10)];
        // Crew holds the order aboard. The two are then chosen in reverse, so the second stands on
        // the first line. A battle that went by lines would strike the second; one that goes by
        // the order aboard strikes the first.
        GroundBattle battle = new(new(), new(1))
            { autoBattleEnabled = true, Crew = [.. crew.Select(static member => (OvBattleCharacter)member.Character!)] };
        battle.AddWave([new(robot) { Level = 10 }]);
        foreach (CharacterAdventureEntity member in crew.Reverse()) battle.Choose(member);
        // Stops with the first wound, since later blows could fall on the other one too.
        for (IEnumerator run = battle.Run(); run.MoveNext() && crew.All(static member => member.Hp >= member.MaxHp);) { }
        Assert.Equal([true, false], crew.Select(static member => member.Hp < member.MaxHp));
    });

    /// <summary>
    /// Makes a fighter of the player's side without a figure or a scene. Enemies need no such
    /// wrapping, as AddWave takes their characters directly.
    /// </summary>
    private static CharacterAdventureEntity Member(CharacterDesign design, int level) =>
        new()
        {
            adventureTeam = CharacterAdventureEntity.PlayersTeam,
            Character = new OvBattleCharacter(design) { CharacterDesignId = design.CharacterDesignId, Level = level },
        };

    /// <summary>A player who presses whatever can be pressed.</summary>
    private sealed class Hand(Random chance) : GroundStage
    {
        public GroundBattle Battle { get; set; } = null!;
        public List<OutcomeType> Ends { get; } = [];

        /// <summary>
        /// Two numbers are drawn each time, foe and command, whether or not the foe is used. A
        /// power that can't be charged or cast falls through to an attack, so at least half of the
        /// commands are attacks. Somebody on the other side must be alive, or there would be no foe
        /// to pick.
        /// </summary>
        public override void AskForCommand(CharacterAdventureEntity member)
        {
            CharacterAdventureEntity[] foes = [.. Battle.Living(CharacterAdventureEntity.OtherTeam)];
            CharacterAdventureEntity foe = foes[chance.Next(foes.Length)];
            switch (chance.Next(8))
            {
                case 0: Battle.Wait(member); break;
                case 1: Battle.SetCharacterToDefend(member); break;
                case 2 when GroundBattle.HasPower(member) && !member.charged: Battle.Charge(member); break;
                // The power goes to the foe if it may be aimed at foes at all, and otherwise to
                // the caster.
                case 3 when member.charged: Battle.CastCharacterAbility(member,
                    GroundAbility.Of(member).Targets.HasFlag(GroundTargets.Foes) ? foe : member); break;
                default: Battle.MoveCharacterToAttackTarget(member, foe); break;
            }
        }

        /// <summary>
        /// Collects outcomes instead of keeping the last one, so that a second ending is noticed.
        /// </summary>
        public override void End(OutcomeType outcome) => Ends.Add(outcome);
    }

    /// <summary>Counts the powers that are used.</summary>
    private sealed class Witness : GroundStage
    {
        public int Casts { get; private set; }

        public override void Announce(CharacterAdventureEntity caster, Action done)
        {
            Casts++;
            // Called at once, because nobody watches an announcement here and the battle goes on
            // from this callback.
            done();
        }
    }
}
