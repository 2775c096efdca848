using System.Collections;
using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>
/// Crew against crew, in turns. Everybody gets ready frame by frame; while somebody acts, the clock stands still. Wave follows wave until the boss
/// is down, or nobody of the player's crew stands. These are the rules alone: a <see cref="GroundStage"/> shows them.
/// </summary>
public sealed partial class GroundBattle(GroundStage stage, Random chance)
{
    public const int Places = 3, FrameMilliseconds = 25;

    /// <summary>Where both sides heal faster than they hit, nobody would ever win.</summary>
    private const int Patience = 12_000;

    private readonly Queue<List<OvBattleCharacter>> waves = new();
    private readonly List<CharacterAdventureEntity> enemies = [], fighters = [];
    private bool isChangingWave;

    public GroundLine[] Lines { get; } = [new(), new(), new()];

    /// <summary>Those whom the player has chosen, in that order.</summary>
    public List<CharacterAdventureEntity> Crew { get; } = [];

    /// <summary>Everybody who takes part now.</summary>
    public IReadOnlyList<CharacterAdventureEntity> Fighters => fighters;

    public IEnumerable<CharacterAdventureEntity> Survivors => Crew.Where(static member => member.IsAlive);

    /// <summary>Frames for each tick of the clock.</summary>
    public int Speed { get; set; } = 1;

    public int CurrentFrame { get; private set; } = 1;

    /// <summary>At this frame the player's crew gives up; not above 0 is never.</summary>
    public int EscapeFrame { get; set; } = Patience;

    public bool IsRunning { get; private set; }

    public void AddWave(List<OvBattleCharacter> wave) => waves.Enqueue(wave);

    /// <summary>Puts somebody on the first free line. None when all are taken.</summary>
    public int? Choose(CharacterAdventureEntity member)
    {
        int line = Array.FindIndex(Lines, static line => line.Own == null);
        if (line < 0) return null;
        Lines[line].Own = member;
        Crew.Add(member);
        return line;
    }

    /// <summary>Takes somebody out again. Those below move up, by a line at most.</summary>
    public void Dismiss(CharacterAdventureEntity member)
    {
        Crew.Remove(member);
        foreach (GroundLine line in Lines)
            if (line.Own == member) line.Own = null;
        for (int i = 0; i < Lines.Length - 1; i++)
        {
            if (Lines[i].Own != null) continue;
            Lines[i].Own = Lines[i + 1].Own;
            Lines[i + 1].Own = null;
        }
    }

    /// <summary>The whole fight, for a routine that goes on with each picture.</summary>
    public IEnumerator Run()
    {
        fighters.AddRange(Crew);
        IsRunning = true;
        foreach (object? waiting in ChangeWave()) yield return waiting;
        int passed = 0;
        while (IsRunning)
        {
            yield return null;
            passed += stage.Milliseconds;
            if (passed < FrameMilliseconds) continue;
            passed = Math.Min(passed - FrameMilliseconds, FrameMilliseconds);
            for (int i = 0; i < Speed && IsRunning; i++)
                foreach (object? waiting in Frame()) yield return waiting;
        }
    }

    /// <summary>The player gives up.</summary>
    public void Surrender() => End(OutcomeType.DefenderWon);

    public IEnumerable<CharacterAdventureEntity> Living(int team) => fighters.Where(member => member.IsAlive && member.adventureTeam == team);

    private static int Against(int team) => CharacterAdventureEntity.PlayersTeam + CharacterAdventureEntity.OtherTeam - team;

    private IEnumerable<object?> Frame()
    {
        if (EscapeFrame > 0 && CurrentFrame >= EscapeFrame) Surrender();
        foreach (CharacterAdventureEntity member in fighters.ToArray())
        {
            member.PassiveStatusCheck();
            SpreadFlames(member);
            member.RunTimers();
            bool isFrozen = member.PauseCount > 0;
            if (isFrozen) member.PauseCount--;
            while (!isFrozen && IsRunning && member.AdventureCheck())
            {
                BeginTurn(member);
                while (current != null && IsRunning) yield return null;
            }
            if (member.PauseCount == 0) member.SetFreezeAnimation(false);
            isChangingWave = !Living(CharacterAdventureEntity.OtherTeam).Any();
            if (HasEnded()) yield break;
            if (isChangingWave) break;
        }
        if (isChangingWave)
            foreach (object? waiting in ChangeWave()) yield return waiting;
        CurrentFrame++;
    }

    private bool HasEnded()
    {
        if (!IsRunning) return true;
        if (!Living(CharacterAdventureEntity.PlayersTeam).Any()) End(OutcomeType.DefenderWon);
        else if (isChangingWave && waves.Count == 0) End(OutcomeType.AttackerWon);
        return !IsRunning;
    }

    private void End(OutcomeType outcome)
    {
        if (!IsRunning) return;
        IsRunning = false;
        current = null;
        // Nobody stays behind alone.
        if (outcome == OutcomeType.DefenderWon)
            foreach (CharacterAdventureEntity member in Survivors.ToArray()) member.CharacterDie();
        stage.End(outcome);
    }

    private IEnumerable<object?> ChangeWave()
    {
        isChangingWave = true;
        CharacterAdventureEntity[] leaving = [.. fighters.Where(static member => !member.IsAlive)];
        foreach (CharacterAdventureEntity member in leaving) Bury(member);
        enemies.Clear();
        bool isBoss = waves.Count == 1;
        foreach ((OvBattleCharacter record, int line) in waves.Dequeue().Take(Places).Select(static (record, line) => (record, line)))
        {
            CharacterAdventureEntity enemy = stage.Bring(record, line, isBoss);
            enemy.adventureTeam = CharacterAdventureEntity.OtherTeam;
            Lines[line].Enemy = enemy;
            enemies.Add(enemy);
        }
        fighters.AddRange(enemies);
        foreach (CharacterAdventureEntity member in fighters)
        {
            if (!member.InBattle) member.Hp = member.MaxHp;
            member.InBattle = true;
            member.characterDeathDelegate = Died;
            member.Status = CharacterStatus.Move;
            member.UpdateUI();
        }
        stage.ShowWave(leaving, waves.Count, () => isChangingWave = false);
        while (isChangingWave && IsRunning) yield return null;
    }

    private void Bury(CharacterAdventureEntity member)
    {
        fighters.Remove(member);
        foreach (GroundLine line in Lines)
        {
            if (line.Own == member) line.Own = null;
            if (line.Enemy == member) line.Enemy = null;
        }
    }

    /// <summary>Nobody defends a side any more who has fallen.</summary>
    private void Died(CharacterAdventureEntity member)
    {
        if (defenders[member.adventureTeam] == member) defenders[member.adventureTeam] = null;
        stage.Fall(member);
    }
}
