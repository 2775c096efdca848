using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Entities.Crew;

/// <summary>What a battle or an adventure does to the member. Counters are the frames that are left.</summary>
public partial class CharacterEntity
{
    /// <summary>The battle frame in which the special power was used; 0 for not yet.</summary>
    [Sync] public int usePowerFrame;

    /// <summary>The cells still to walk, the next one first.</summary>
    [Sync] public List<Grid> Path { get; set; } = [];

    /// <summary>Rooms that cannot be reached.</summary>
    [Sync] public List<RoomEntity> noPathRoom = [];

    [Sync] public Grid? previousGrid, currentGrid, targetGrid, preferredTargetGrid;
    [Sync] public bool isWaitingLift, isBoardingLift, isTurning, isTargetingAnotherShip, isManualUsePower;

    public override bool IsPaused => PauseCount >= 1 || StunCount > 0;
    public bool IsPhaseShifted => PhaseShiftCount > 0;
    public bool HasBloodlust => BloodlustCount > 0;

    /// <summary>The special power can be used.</summary>
    public bool IsPowerReady =>
        IsAlive && usePowerFrame == 0
        && Character is { Level: >= CrewLevels.FirstAbility, CharacterDesign.SpecialAbilityType: not SpecialAbilityType.None };

    public override int PauseCount
    {
        get;
        set
        {
            if (value > field) Figure?.ShowFrozen();
            if (value >= 0) field = value;
        }
    }

    [Sync] public virtual int StunCount
    {
        get;
        set
        {
            if (value > field) Figure?.ShowStunned();
            if (value >= 0) field = value;
        }
    }

    [Sync] public int PoisonCount
    {
        get;
        set
        {
            if (value >= 0) field = value;
        }
    }

    [Sync] public virtual int BloodlustCount
    {
        get;
        set
        {
            if (value > field || value <= 0) Figure?.ShowBloodlust(value > 0);
            field = value;
        }
    }

    public override int InvulnerableCount
    {
        get;
        set
        {
            if (value > field || value <= 0) Figure?.ShowInvulnerable(value > 0);
            field = value;
        }
    }

    [Sync] public virtual int PhaseShiftCount
    {
        get;
        set
        {
            if (value > field || value <= 0) Figure?.ShowPhaseShift(value > 0);
            field = value;
        }
    }

    public void ClearAllDebuffs() => StunCount = PauseCount = PoisonCount = 0;
}
