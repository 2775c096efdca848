using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Missiles;

/// <summary>A shot that takes its time. Its ship may evade it, and a craft that it is for may be gone.</summary>
public class RocketMissileEntity : MissileEntity
{
    public override GameEntityType GameEntityType => GameEntityType.Rocket;

    public override bool Flies(FlightType flight) => flight is FlightType.Linear or FlightType.Ion;

    public override void ShootFrom(Vector2Double startPosition, Vector2Double targetPosition)
    {
        base.ShootFrom(startPosition, targetPosition);
        shootStartLocation = Muzzle(startPosition, targetPosition, inSinglePrecision: true);
        Position = shootStartLocation;
    }

    public override void RunActions()
    {
        if (targetCraft is { IsAlive: false })
        {
            LostTarget();
            return;
        }
        Vector2Double aim = Aim;
        recordTargetLocalPosition = aim;
        int step = DesignSpeed;
        if (DistanceTo(aim) <= step)
        {
            Position = aim;
            MissileUpdate(true);
            return;
        }
        Position += (aim - Position).Step(step);
        MissileUpdate(HasMissileHitShield);
    }

    protected Vector2Double Aim => targetRoom?.PositionInWorld ?? targetCraft?.Position ?? recordTargetLocalPosition;

    /// <summary>Rockets go through shields.</summary>
    protected bool HasMissileHitShield =>
        missileDesign!.MissileType == MissileType.Laser && targetRoom?.ShipBattleEntity is { } ship && ship.AvailableShield != 0
        && ship.IsPointInShield(Position.x, Position.y);

    /// <summary>Ends a step. A rocket without a target looks for another craft.</summary>
    protected void MissileUpdate(bool hit)
    {
        if (hit) TargetHit();
        else if (recordTargetLocalPosition is { x: 0, y: 0 }) LostTarget();
    }

    private void TargetHit()
    {
        ShipBattleEntity enemy = ShipBattleEntity!.enemyShipEntity!;
        bool hitsShield = missileDesign!.MissileType == MissileType.Laser && targetRoom?.ShipBattleEntity is { AvailableShield: > 0 };
        bool isDodged = (hitsShield || !enemy.Cloaking) && ShouldDodge();
        if (targetCraft == null && ((!hitsShield && enemy.Cloaking) || isDodged)) Battle.MissileMissed(this, enemy, !enemy.Cloaking);
        else Battle.MissileHit(this, hitsShield);
    }

    /// <summary>Turns to the nearest other craft, if its way was long enough.</summary>
    private void LostTarget()
    {
        if (targetCraft == null || firingRoom?.RoomDesign is not { } design) return;
        double left = design.Range - Vector2Double.Distance(targetCraft.Position, Position);
        CraftInterface? best = null;
        if (left > 0)
        {
            using ListStack<CraftEntity>.Loan crafts = Battle.CraftLists.Lend();
            ShipBattleEntity!.enemyShipEntity!.GetDeployedCraftsFromShip(crafts.List);
            crafts.List.Sort(static (one, other) => one.Id.CompareTo(other.Id));
            foreach (CraftEntity craft in crafts)
                foreach (CraftPartEntity part in craft.craftParts)
                {
                    float distance = DistanceTo(part.Position);
                    if (!craft.IsAlive || left <= distance) continue;
                    left = distance;
                    best = part;
                }
        }
        if (best != null)
        {
            targetCraft = best;
            return;
        }
        Battle.View.Burst(this);
        Battle.View.Missed(this);
        Battle.RemoveFromSceneObjectRegister(this);
        RemoveAndCleanup();
    }
}
