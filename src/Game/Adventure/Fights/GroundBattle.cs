using System.Collections;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Fights;

/// <summary>
/// Crew against crew, in turns. Everybody gets ready frame by frame; while somebody acts, the clock stands still. Wave follows
/// wave until the boss is down, or nobody of the player's crew stands. These are the rules alone: a <see cref="GroundStage"/>
/// shows them.
/// </summary>
public sealed partial class GroundBattle(GroundStage stage, Random chance)
{
    public const int FrameMilliseconds = 25;

    private const int MostMilliseconds = 100;

    /// <summary>After so many frames nobody has won: both sides may heal faster than they hit.</summary>
    private const int Patience = 12_000;

    private readonly Queue<List<OvBattleCharacter>> enemyWaves = new();
    private readonly List<CharacterAdventureEntity> enemyCharacterEntities = [], battleCharacterEntities = [];
    private bool transitioningWave;

    public GroundLine[] Lines { get; } = [new(), new(), new()];

    /// <summary>The crew among whom the player chooses. On "Auto" the first of them is struck when others are no weaker.</summary>
    public List<OvBattleCharacter> Crew { get; set; } = [];

    /// <summary>The crew that the player has chosen, in that order.</summary>
    public List<CharacterAdventureEntity> selectedCharacterEntities { get; } = [];

    /// <summary>Everybody who takes part now.</summary>
    public IReadOnlyList<CharacterAdventureEntity> BattleCharacterEntities => battleCharacterEntities;

    public IEnumerable<CharacterAdventureEntity> Survivors => selectedCharacterEntities.Where(static member => member.IsAlive);

    /// <summary>Frames for each tick of the clock.</summary>
    public int battleSpeed { get; set; } = 1;

    public int CurrentFrame { get; private set; } = 1;

    /// <summary>The frame at which both sides give up; 0 or less is never.</summary>
    public int EscapeFrame { get; set; } = Patience;

    public bool IsRunning { get; private set; }

    public void AddWave(List<OvBattleCharacter> wave) => enemyWaves.Enqueue(wave);

    /// <summary>Puts somebody on the first free line. Null when all are taken.</summary>
    public int? Choose(CharacterAdventureEntity member)
    {
        int line = Array.FindIndex(Lines, static line => line.playerSlotEntity == null);
        if (line < 0) return null;
        Lines[line].playerSlotEntity = member;
        selectedCharacterEntities.Add(member);
        return line;
    }

    /// <summary>Takes somebody out again. Those below move up, by a line at most.</summary>
    public void Dismiss(CharacterAdventureEntity member)
    {
        selectedCharacterEntities.Remove(member);
        foreach (GroundLine line in Lines)
            if (line.playerSlotEntity == member) line.playerSlotEntity = null;
        for (int i = 0; i < Lines.Length - 1; i++)
        {
            if (Lines[i].playerSlotEntity != null) continue;
            Lines[i].playerSlotEntity = Lines[i + 1].playerSlotEntity;
            Lines[i + 1].playerSlotEntity = null;
        }
    }

    /// <summary>The whole fight, for a routine that goes on with each picture.</summary>
    public IEnumerator Run()
    {
        battleCharacterEntities.AddRange(selectedCharacterEntities);
        IsRunning = true;
        foreach (object? waiting in StartTransitionToNextEnemyWave()) yield return waiting;
        float passed = 0;
        while (IsRunning)
        {
            yield return null;
            // A picture that came late brings several frames, but nobody misses a part of the fight for it.
            passed = Math.Min(passed + stage.Milliseconds, MostMilliseconds);
            for (; passed >= FrameMilliseconds && IsRunning; passed -= FrameMilliseconds)
                for (int i = 0; i < battleSpeed && IsRunning; i++)
                    foreach (object? waiting in Frame()) yield return waiting;
        }
    }

    /// <summary>The player gives up.</summary>
    public void Surrender() => End(OutcomeType.DefenderWon);

    public IEnumerable<CharacterAdventureEntity> Living(int team) =>
        battleCharacterEntities.Where(member => member.IsAlive && member.adventureTeam == team);

    /// <summary>Somebody of the team is alive. It is asked after each member's frame, so it makes no garbage.</summary>
    private bool Stands(int team)
    {
        foreach (CharacterAdventureEntity member in battleCharacterEntities)
            if (member.IsAlive && member.adventureTeam == team) return true;
        return false;
    }

    private static int Against(int team) => CharacterAdventureEntity.PlayersTeam + CharacterAdventureEntity.OtherTeam - team;

    private IEnumerable<object?> Frame()
    {
        if (EscapeFrame > 0 && CurrentFrame >= EscapeFrame) End(OutcomeType.Draw);
        foreach (CharacterAdventureEntity member in battleCharacterEntities)
        {
            member.PassiveStatusCheck();
            DoPassiveAbility(member);
            member.RunTimers();
            bool isFrozen = member.PauseCount > 0;
            if (isFrozen) member.PauseCount--;
            while (!isFrozen && IsRunning && member.AdventureCheck())
            {
                RunAdventureTurn(member);
                while (currentTurnCharacter != null && IsRunning) yield return null;
            }
            if (member.PauseCount == 0) member.SetFreezeAnimation(false);
            transitioningWave = !Stands(CharacterAdventureEntity.OtherTeam);
            if (BattleEnded()) yield break;
            if (transitioningWave) break;
        }
        if (transitioningWave)
            foreach (object? waiting in StartTransitionToNextEnemyWave()) yield return waiting;
        CurrentFrame++;
    }

    private bool BattleEnded()
    {
        if (!IsRunning) return true;
        if (!Stands(CharacterAdventureEntity.PlayersTeam)) End(OutcomeType.DefenderWon);
        else if (transitioningWave && enemyWaves.Count == 0) End(OutcomeType.AttackerWon);
        return !IsRunning;
    }

    private void End(OutcomeType outcome)
    {
        if (!IsRunning) return;
        IsRunning = false;
        currentTurnCharacter = null;
        // Nobody stays behind alone.
        if (outcome == OutcomeType.DefenderWon)
            foreach (CharacterAdventureEntity member in Survivors.ToArray()) member.CharacterDie();
        stage.End(outcome);
    }

    private IEnumerable<object?> StartTransitionToNextEnemyWave()
    {
        transitioningWave = true;
        CharacterAdventureEntity[] leaving = [.. battleCharacterEntities.Where(static member => !member.IsAlive)];
        foreach (CharacterAdventureEntity member in leaving) Bury(member);
        enemyCharacterEntities.Clear();
        bool isBoss = enemyWaves.Count == 1;
        foreach ((int line, OvBattleCharacter record) in enemyWaves.Dequeue().Take(GroundRules.Places).Index())
        {
            CharacterAdventureEntity enemy = stage.AddEnemy(record, line, isBoss);
            enemy.adventureTeam = CharacterAdventureEntity.OtherTeam;
            Lines[line].enemySlotEntity = enemy;
            enemyCharacterEntities.Add(enemy);
        }
        battleCharacterEntities.AddRange(enemyCharacterEntities);
        foreach (CharacterAdventureEntity member in battleCharacterEntities)
        {
            if (!member.InBattle) member.Hp = member.MaxHp;
            member.InBattle = true;
            member.characterDeathDelegate = CharacterKilled;
            member.Status = CharacterStatus.Move;
        }
        stage.ShowWave(leaving, enemyWaves.Count, () => transitioningWave = false);
        while (transitioningWave && IsRunning) yield return null;
    }

    private void Bury(CharacterAdventureEntity member)
    {
        battleCharacterEntities.Remove(member);
        foreach (GroundLine line in Lines)
        {
            if (line.playerSlotEntity == member) line.playerSlotEntity = null;
            if (line.enemySlotEntity == member) line.enemySlotEntity = null;
        }
    }

    /// <summary>Whoever has fallen no longer defends their side.</summary>
    private void CharacterKilled(CharacterAdventureEntity member)
    {
        if (defenders[member.adventureTeam] == member) defenders[member.adventureTeam] = null;
    }
}
