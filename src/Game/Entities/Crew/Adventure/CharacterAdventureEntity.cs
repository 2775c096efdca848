using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>A crew member in an adventure, where two teams fight in turns.</summary>
public sealed partial class CharacterAdventureEntity : CharacterUIEntity
{
    public const int PlayersTeam = 1, OtherTeam = 2;

    /// <summary>Which team the member fights for.</summary>
    public int adventureTeam;

    public Action<CharacterAdventureEntity>? characterDeathDelegate;

    public bool defending, charged, firewalkActivated;

    /// <summary>The member can be chosen as a target now.</summary>
    public bool targetAble;

    /// <summary>Frames on the way to the next action.</summary>
    public int actionProgress;

    /// <summary>The whole length of the freeze that runs.</summary>
    public int maxPauseCount = 1;

    /// <summary>Null while nobody looks.</summary>
    public CrewAdventureFigure? AdventureFigure => Picture as CrewAdventureFigure;

    public override GameEntityType GameEntityType => GameEntityType.AdventureCharacter;
    public override double StartingHp => MaxHp;

    /// <summary>Whoever has not lost the last point has a whole one.</summary>
    public override double Hp
    {
        get => base.Hp is > 0 and < 1 ? 1 : base.Hp;
        set
        {
            if (Character is not { } record) return;
            if (value < record.Hp) AdventureFigure?.Bleed();
            if (value <= 0 && IsAlive) CharacterDie();
            record.Hp = Math.Max(0, value);
        }
    }

    /// <summary>How strong the special ability is; 0 until the member is able to use it.</summary>
    public double AbilityPower => Character?.currentStats.ABL ?? 0;

    /// <summary>The stronger the stamina, the nearer to running.</summary>
    public double CharacterSpeed => Character is { CharacterDesign: { } design } record
        ? design.WalkingSpeed + (design.RunSpeed - design.WalkingSpeed) * (int)record.currentStats.STA / 100.0
        : 0;

    public int RequiredFramesForAction =>
        Math.Max(1, (int)Math.Min(int.MaxValue / 2, GroundRules.FramesPerTurn / (CharacterSpeed * speedModifier)) + frameModifier);

    /// <summary>From 0 to 1: of the way to the next action, or what is left of a freeze.</summary>
    public float CurrentActionProgress => PauseCount > 0
        ? Math.Clamp(PauseCount / (float)maxPauseCount, 0, 1)
        : actionProgress * 100 / RequiredFramesForAction / 100f;

    public override int PauseCount
    {
        get => base.PauseCount;
        set
        {
            if (value < 1) AdventureFigure?.ResetColors();
            else AdventureFigure?.CoolGroundCircle();
            base.PauseCount = value;
        }
    }

    public override void SetHP(double newHP) => Hp = newHP;

    /// <summary>Counts one frame on the way to the next action. True when it may be taken.</summary>
    public bool AdventureCheck()
    {
        if (!IsAlive) return false;
        CountModifierFrames();
        bool isReady = actionProgress >= RequiredFramesForAction;
        if (!isReady) actionProgress++;
        return isReady;
    }

    public override void RunTimers()
    {
        if (IsInvulnerable) InvulnerableCount--;
        if (IsPhaseShifted) PhaseShiftCount--;
    }

    public override void SetFreezeAnimation(bool state)
    {
        if (!state) AdventureFigure?.Thaw();
    }

    public override void CharacterDie()
    {
        defending = false;
        base.CharacterDie();
        characterDeathDelegate?.Invoke(this);
    }
}
