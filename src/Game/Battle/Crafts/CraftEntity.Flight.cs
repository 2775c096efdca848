using Orvane.Game.Battle.Ship;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Crafts;

/// <summary>How a craft flies: to its place, around the enemy, or into it.</summary>
public sealed partial class CraftEntity
{
    private const int Clearance = 50, FullTurn = 360;
    private const double SharpTurn = 60;

    [Sync] private Vector2Double targetLocation;
    [Sync] private double _moveRate;

    /// <summary>The craft has begun to circle.</summary>
    [Sync] private bool hasArrived;

    /// <summary>The direction of its flight, in degrees below a full turn.</summary>
    [Sync] public float FacingAngle { get; private set => field = (value % FullTurn + FullTurn) % FullTurn; }

    private void FlyOut()
    {
        if (Vector2Double.Distance(Position, targetLocation) <= (float)_moveRate * 1.5)
        {
            Position = targetLocation;
            hasArrived = true;
            OvCraft.ArrivedFrame = Battle.currentFrame;
            targetLocation = targetRoom!.PositionInWorld;
            return;
        }
        Position += (targetLocation - Position).Step(_moveRate * 1.5);
    }

    /// <summary>
    /// The place on its circle around the enemy, which the craft entered above or below. Odd squads fly the other way round.
    /// </summary>
    private Vector2Double GetPosition()
    {
        ShipBattleEntity ship = TargetShip;
        double width = ship.InnerWidth, height = ship.InnerHeight;
        int period = Math.Max(1, BattleMath.Saturate(3 * width / (Design.FlightSpeed * (width / (height + width)) * 0.5)));
        int frame = (Battle.currentFrame - OvCraft.ArrivedFrame) % period;
        double angle = (frame / (double)period * Math.PI * 2 + (ship == Battle.defendingShipEntity ? -Math.PI / 2 : Math.PI / 2))
            * (squadId % 2 == 1 ? -1 : 1);
        int distance = Design.AttackDistance + Clearance;
        int across = (int)(width * 0.5) + distance;
        int up = (int)(height * 0.5) + distance;
        return ship.InnerCenterPosition + new Vector2Double(BattleMath.Cos(angle) * across, BattleMath.Sin(angle) * up);
    }

    /// <summary>Steers into the target, or past one that the craft can't see.</summary>
    private void Dive()
    {
        float distance = DistanceTo(targetLocation);
        if (!(Battle.Rules.KamikazeCraftEvasion && TargetShip.Cloaking) && distance <= (float)_moveRate)
        {
            for (int i = craftParts.Count - 1; i >= 0 && craftParts.Count > 0; i--) craftParts[0].KamikazeAttack();
            return;
        }
        RotateTowardsTarget(distance);
        double heading = FacingAngle * Math.PI / 180;
        Position += new Vector2Double(_moveRate * BattleMath.Cos(heading), _moveRate * BattleMath.Sin(heading));
    }

    /// <summary>The slower the craft is and the nearer its target, the sharper it turns.</summary>
    private void RotateTowardsTarget(float distance)
    {
        float wanted = HeadingTo(targetRoom!.PositionInWorld);
        if (wanted < 0) wanted += FullTurn;
        double difference = FacingAngle - wanted;
        double size = Math.Abs(difference);
        double most = size == 0 || _moveRate == 0 ? SharpTurn : Math.Min(SharpTurn, _moveRate * 0.25 + 480 / (size * _moveRate));
        if (size < 120 && distance < 300 && !TargetShip.Cloaking) most = Math.Max(most * 3, size * 0.25);
        float step = (float)most;
        if (size <= step) FacingAngle = wanted;
        else FacingAngle += (difference < 0 ? size > 180 : size < 180) ? -step : step;
    }

    private float HeadingTo(Vector2Double point) => (float)(BattleMath.Atan2(point.y - Position.y, point.x - Position.x) * 180 / Math.PI);
}
