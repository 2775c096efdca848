/*
 * Replays a recorded fight without a player and returns a verdict on it. The constructor rebuilds
 * waves and crew from the battle's plan, seed and commands; Judge then runs the fight to its end,
 * while the fight calls back into this stage. BeginTurn and AskForCommand share one queue of
 * decisions, so BeginTurn has to remove an automatic entry before the next command is read.
 */
using System.Collections;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Adventure.Fights;

/// <summary>Fights on foot again what a player has fought, with their decisions.</summary>
internal sealed class GroundJudge : GroundStage
{
    private readonly GroundBattle fight;
    private readonly Queue<GroundTurn> turns;
    private OutcomeType outcome = OutcomeType.DefenderWon;

    private GroundJudge(OvBattle battle)
    {
        turns = new(BattleCommands.Read<GroundTurn>(battle.Commands));
        Random chance = new(battle.RandomSeed);
        fight = new(this, chance);
        // The waves draw from the same Random as the fight, so they must be drawn before it runs.
        foreach (List<OvBattleCharacter> wave in WavePlan.Parse(battle.AdventureXml)!.Draw(chance)) fight.AddWave(wave);
        OvBattleShip ship = battle.AttackingOvShip!;
        ship.InitializeShipContent();
        fight.Crew = [.. ship.OvBattleCharacters.Array];
        // This order fills the lines and sets the list positions that recorded targets refer to.
        foreach (int id in BattleCommands.ChosenIn(BattleCommands.Read(battle.Commands)))
            fight.Choose(new() { adventureTeam = CharacterAdventureEntity.PlayersTeam, Character = ship.GetCharacterbyCharacterId(id) });
    }

    public static BattleVerdict Judge(OvBattle battle)
    {
        GroundJudge judge = new(battle.Copy());
        for (IEnumerator run = judge.fight.Run(); run.MoveNext();) { }
        IEnumerable<CharacterAdventureEntity> fallen = judge.fight.selectedCharacterEntities.Except(judge.fight.Survivors);
        return new(judge.outcome, judge.fight.CurrentFrame, 0, 0) { Fallen = fallen.Select(static member => member.Id).ToHashSet() };
    }

    public override void BeginTurn(CharacterAdventureEntity member)
    {
        // Only peeks, since a command must stay for AskForCommand: an entry for turn 3 is left
        // alone in turn 2.
        fight.autoBattleEnabled = turns.TryPeek(out GroundTurn? next) && next.Number == fight.Turn && next.IsAuto;
        if (fight.autoBattleEnabled) turns.Dequeue();
    }

    /// <summary>Whoever has decided nothing here, or what can't be chosen, has lost: that is another fight.</summary>
    public override void AskForCommand(CharacterAdventureEntity member)
    {
        // A Target of -1 gives null here, which suits only commands without a target.
        if (turns.TryDequeue(out GroundTurn? decided) && decided.Number == fight.Turn
            && fight.BattleCharacterEntities.ElementAtOrDefault(decided.Target) is var target
            && CanCommand(member, decided.CommandType, target)) fight.Obey(decided.CommandType, target);
        else fight.Surrender();
    }

    public override void End(OutcomeType ended) => outcome = ended;

    /// <summary>
    /// Ability without a charge means charging and takes no target; once charged, it needs one.
    /// </summary>
    private bool CanCommand(CharacterAdventureEntity member, AdventureCommandTypes command, CharacterAdventureEntity? target) =>
        command switch
        {
            AdventureCommandTypes.Attack => target != null && fight.IsOpen(target, GroundTargets.Foes),
            AdventureCommandTypes.Ability when member.charged => target != null && fight.IsOpen(target, GroundAbility.Of(member).Targets),
            AdventureCommandTypes.Ability => target == null && GroundBattle.HasPower(member),
            _ => target == null && command is AdventureCommandTypes.Defend or AdventureCommandTypes.Wait,
        };
}
