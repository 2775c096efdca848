/*
 * Refills the ship's shield on the charge cycle of ReloadRoomEntity. A full charge is held until
 * CanDo finds the shield below the amount of the ship's OvShip plus the design's Range, and
 * RoomAction then spends it. Rooms without reload time or capacity skip the cycle altogether.
 */
namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Fills the shield. Scientists make it charge sooner.</summary>
public sealed class ShieldRoomEntity : ReloadRoomEntity
{
    protected override bool CanDo =>
        base.CanDo && ShipBattleEntity is { } ship && ship.AvailableShield < (ship.OvShip?.AvailableShield ?? 0) + RoomDesign.Range;

    public override void RunActions()
    {
        if (RoomDesign is { ReloadTime: > 0, ManufactureCapacity: > 0 }) base.RunActions();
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
        // With an activation delay this call only begins the wait, yet the shield is filled now
        // and once more after it; isReady stays set meanwhile, so the second fill needs no new
        // charge.
        base.RoomAction();
        if (AssignedPower < 1) return;
        ShipBattleEntity!.RegenerateShields(RoomDesign.ManufactureCapacity, RoomDesign.Range);
        CooldownRemaining = CooldownTime;
        ResetProgress();
    }
}
