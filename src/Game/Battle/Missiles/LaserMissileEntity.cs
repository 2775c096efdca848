using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Missiles;

/// <summary>A beam: it hits in the frame in which it is fired.</summary>
public sealed class LaserMissileEntity : MissileEntity
{
    public override GameEntityType GameEntityType => GameEntityType.Laser;

    public override bool Flies(FlightType flight) => flight == FlightType.Immediate;

    public override void RunActions()
    {
        bool isLaser = missileDesign!.MissileType == MissileType.Laser;
        Vector2Double end = targetRoom?.ShipBattleEntity is { } ship && isLaser
            ? ship.GetShieldHitPosition(recordTargetLocalPosition, recordStartLocalPosition) : recordTargetLocalPosition;
        if (end.x == recordStartLocalPosition.x)
            end = Vector2Double.MoveTowards(recordStartLocalPosition, recordTargetLocalPosition,
                Vector2Double.Distance(recordStartLocalPosition, recordTargetLocalPosition) / 10);
        shootTargetLocation = end;
        shootStartLocation = Muzzle(recordStartLocalPosition, end, inSinglePrecision: false);
        Position = shootStartLocation;
        Battle.MissileHit(this, isLaser && targetRoom?.ShipBattleEntity is { AvailableShield: > 0 });
    }
}
