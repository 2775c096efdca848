namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Fills the shield. Scientists make it charge sooner.</summary>
public sealed class ShieldRoomEntity : ReloadRoomEntity
{
    protected override bool CanDo =>
        base.CanDo && ShipBattleEntity is { } ship && ship.AvailableShield < (ship.OvShip?.AvailableShield ?? 0) + RoomDesign.Range;

    public override void RunActions()
    {
        if (!isWorking || RoomDesign is not { ReloadTime: > 0, ManufactureCapacity: > 0 }) return;
        if (CooldownRemaining < 1) UpdateProgress();
        Reload();
    }

    public override void AssignPower(int value)
    {
        if (RoomDesign.HasFlag(RoomFlags.RequirePower)) base.AssignPower(value);
    }

    public override void Respawned()
    {
        base.Respawned();
        ShipBattleEntity?.CheckShieldStatus();
    }

    public override void Destroyed()
    {
        base.Destroyed();
        ShipBattleEntity?.ShieldGeneratorDestroyed();
    }

    protected override void RoomAction()
    {
        base.RoomAction();
        if (AssignedPower < 1) return;
        ShipBattleEntity!.RegenerateShields(RoomDesign.ManufactureCapacity, RoomDesign.Range);
        CooldownRemaining = CooldownTime;
        ResetProgress();
    }
}
