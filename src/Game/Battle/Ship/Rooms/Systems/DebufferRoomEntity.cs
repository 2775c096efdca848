using Orvane.Game.Battle.Crew;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Slows the enemy crew aboard.</summary>
public sealed class DebufferRoomEntity : RoomBattleEntity
{
    private const double Most = 99;

    public double BaseDebuff => PoweredCapacity;

    /// <summary>How much slower enemy crew walks aboard, in percent.</summary>
    public double DebuffValue => IsHindered ? 0 : Math.Min(Most, BaseDebuff * (CharacterBonus + 100));

    public override void AssignPower(int value)
    {
        base.AssignPower(value);
        Recalculate();
    }

    /// <summary>The enemy's speed is worked out before the pulse takes hold, so they stay slow until something else changes.</summary>
    public override void AffectedByEMP(int empLength, bool checkCap)
    {
        if (empLength > 0 && PauseCount == 0) Recalculate();
        base.AffectedByEMP(empLength, checkCap);
    }

    public override void Destroyed()
    {
        base.Destroyed();
        Recalculate();
    }

    public override void CharacterEnter(CharacterBattleEntity characterEntity)
    {
        base.CharacterEnter(characterEntity);
        Recalculate();
    }

    public override void CharacterLeave(CharacterBattleEntity characterEntity)
    {
        base.CharacterLeave(characterEntity);
        Recalculate();
    }

    protected override void WorkAgain() => Recalculate();

    private void Recalculate() => ShipBattleEntity?.RecalculateEnemyMoveSpeedModifier();
}
