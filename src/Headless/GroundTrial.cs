using System.Collections;
using Orvane.Game.Adventure.Fights;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Headless;

/// <summary>
/// Fights of crew against crew, by the people whom every captain has at that ship level: the captain, the first three, and those whom the
/// story brings. They have learned half of what the ship allows.
/// </summary>
public sealed class GroundTrial
{
    private readonly CharacterDesign[] people;
    private readonly int crewLevel;

    public GroundTrial(Fights fights, DesignTables tables, int shipLevel)
    {
        Lookups.Current = fights.Lookups;
        IEnumerable<int> first = tables.All<ReadyShip>().First(static ship => ship.ShipUse == "Starter").Rooms
            .SelectMany(static room => ReadyShip.Pairs(room.Crew)).Select(static one => one.Item1);
        IEnumerable<int> brought = MissionFight.All(tables)
            .Where(fight => fight.Mission is { MissionType: MissionDesignType.Single, IsSinglePlay: true } && fight.Level < shipLevel)
            .SelectMany(static fight => OvResourceGroup.ParseRewardStrings(fight.Step.RewardString))
            .Where(static prize => prize.resourceType == CurrencyType.Character).Select(static prize => prize.resourceId);
        people =
        [
            .. first.Concat(brought).Append(fights.Opponents(shipLevel).First().CaptainDesignId).Distinct()
                .Select(id => tables.Find<CharacterDesign>(id)!)
                .OrderByDescending(static design => design.FinalHp * design.FinalAttack).Take(GroundRules.Places),
        ];
        crewLevel = CrewLevels.ForShipLevel * shipLevel / 2;
    }

    /// <summary>The same by anybody else.</summary>
    public GroundTrial(Fights fights, IEnumerable<CharacterDesign> team, int level)
    {
        Lookups.Current = fights.Lookups;
        people = [.. team];
        crewLevel = level;
    }

    /// <summary>
    /// The part of the fights that is won: on "Auto", and by a player who knows what everybody can do. And how many turns both sides take
    /// together on "Auto": that is how long somebody looks on.
    /// </summary>
    public (double Auto, double ByHand, double Turns) Measure(string waves, int rounds)
    {
        SensibleHand[] auto = All(isAuto: true);
        return (Share(auto), Share(All(isAuto: false)), auto.Average(static hand => hand.Turns));

        SensibleHand[] All(bool isAuto) => [.. Enumerable.Range(1, rounds).Select(seed => Fight(waves, seed, isAuto))];
        static double Share(SensibleHand[] hands) => hands.Average(static hand => hand.Outcome == OutcomeType.AttackerWon ? 1.0 : 0);
    }

    /// <summary>How many turns in a row somebody who only strikes looks on at the enemies, the longest time of each fight.</summary>
    public double MeasureWait(string waves, int rounds) =>
        Enumerable.Range(1, rounds).Average(seed => Fight(waves, seed, isAuto: false, onlyStrikes: true).LongestWait);

    private SensibleHand Fight(string waves, int seed, bool isAuto, bool onlyStrikes = false)
    {
        Random chance = new(seed);
        SensibleHand hand = new() { OnlyStrikes = onlyStrikes };
        GroundBattle battle = hand.Battle = new(hand, chance) { autoBattleEnabled = isAuto };
        foreach (List<OvBattleCharacter> wave in WavePlan.Parse(waves)!.Draw(chance)) battle.AddWave(wave);
        foreach (CharacterDesign design in people)
            battle.Choose(new()
            {
                adventureTeam = CharacterAdventureEntity.PlayersTeam,
                Character = new OvBattleCharacter(design) { CharacterDesignId = design.CharacterDesignId, Level = crewLevel },
            });
        for (IEnumerator run = battle.Run(); run.MoveNext();) { }
        return hand;
    }

    /// <summary>Strikes the weakest, and uses a power where it does more than two blows: getting it ready takes a turn.</summary>
    private sealed class SensibleHand : GroundStage
    {
        private const int TurnsOfPower = 2;

        private int wait;

        public GroundBattle Battle { get; set; } = null!;
        public bool OnlyStrikes { get; init; }
        public OutcomeType Outcome { get; private set; }
        public int Turns { get; private set; }
        public int LongestWait { get; private set; }

        public override void BeginTurn(CharacterAdventureEntity member)
        {
            Turns++;
            wait = member.adventureTeam == CharacterAdventureEntity.PlayersTeam ? 0 : wait + 1;
            LongestWait = Math.Max(LongestWait, wait);
        }

        public override void AskForCommand(CharacterAdventureEntity member)
        {
            CharacterAdventureEntity[] foes = [.. Battle.Living(CharacterAdventureEntity.OtherTeam)];
            CharacterAdventureEntity weakest = foes.OrderBy(static foe => foe.IsInvulnerable).ThenBy(static foe => foe.Hp).First();
            if (member.charged)
                Battle.CastCharacterAbility(member,
                    GroundAbility.Of(member).Targets.HasFlag(GroundTargets.Foes) ? foes.MaxBy(static foe => foe.Hp)! : Friend());
            else if (!OnlyStrikes && GroundBattle.HasPower(member) && IsWorthwhile(member, foes)) Battle.Charge(member);
            else Battle.MoveCharacterToAttackTarget(member, weakest);

            CharacterAdventureEntity Friend() => !GroundAbility.Of(member).Targets.HasFlag(GroundTargets.Friends) ? member
                : Battle.Living(CharacterAdventureEntity.PlayersTeam)
                    .MaxBy(static friend => friend.Character!.currentStats.ATK * friend.Hp)!;
        }

        public override void End(OutcomeType outcome) => Outcome = outcome;

        private bool IsWorthwhile(CharacterAdventureEntity member, CharacterAdventureEntity[] foes)
        {
            GroundAbility power = GroundAbility.Of(member);
            SpecialAbilityType type = member.Character!.CharacterDesign!.SpecialAbilityType;
            double blows = TurnsOfPower * member.Character.currentStats.ATK;
            return type switch
            {
                _ when power.Effect == null => false,
                SpecialAbilityType.FireWalk => false,
                SpecialAbilityType.DamageToCurrentEnemy => member.AbilityPower > blows,
                SpecialAbilityType.DamageToSameRoomCharacters => member.AbilityPower * foes.Length / 2 > blows,
                SpecialAbilityType.HealSelfHp => member.Hp < member.MaxHp / 2,
                _ when power.IsCure =>
                    Battle.Living(CharacterAdventureEntity.PlayersTeam).Any(static friend => friend.Hp < friend.MaxHp / 2),
                // While it lasts, nothing is won by doing it again.
                _ => foes.Sum(static foe => foe.Hp) > TurnsOfPower * blows * 100 && !Battle.BattleCharacterEntities.Any(any =>
                    any.IsInvulnerable || any.PauseCount > 0 || any.AbilityModifiers.Any(its => its.abilityType == type)),
            };
        }
    }
}
