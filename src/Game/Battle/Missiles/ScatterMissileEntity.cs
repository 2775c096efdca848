using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Missiles;

/// <summary>A rocket that first swings back and to a side, each one a little differently, and then homes in.</summary>
public sealed class ScatterMissileEntity : RocketMissileEntity
{
    /// <summary>How many frames the missile swings.</summary>
    private const int _homingStartFrame = 20;

    [Sync] private int xHomingDistance, yHomingDistance;

    public override bool Flies(FlightType flight) => flight == FlightType.Homing;

    public override void ShootFrom(Vector2Double startPosition, Vector2Double targetPosition)
    {
        int across = missileDesign!.FlightArgumentX;
        int up = missileDesign.FlightArgumentY;
        xHomingDistance = across * Battle.GetRandomNumberWithCurrentFrameByGlobalIndex(50) / 100 + across / 2;
        yHomingDistance = up * Battle.GetRandomNumberWithCurrentFrameByGlobalIndex(100) * 2 / 100 - up;
        base.ShootFrom(startPosition, targetPosition);
    }

    public override void RunActions()
    {
        Vector2Double start = shootStartLocation, aim = Aim;
        shootTargetLocation = aim;
        int frameCost = BattleMath.Saturate(Math.Abs((start.x - aim.x) / speed));
        if (frameCost >= 1 && frameCounter >= frameCost)
        {
            Position = aim;
            MissileUpdate(true);
            return;
        }
        int towards = start.x < aim.x ? 1 : -1;
        int rises = start.y >= aim.y ? -1 : 1;
        Position = frameCounter < _homingStartFrame
            ? start + new Vector2Double(towards * Swing,
                BattleMath.Saturate(frameCounter / (double)_homingStartFrame * yHomingDistance) * rises)
            : HomeIn(start + new Vector2Double(0, yHomingDistance * rises), aim, towards, frameCost);
        MissileUpdate(HasMissileHitShield);
    }

    private int Swing
    {
        get
        {
            const double half = _homingStartFrame * 0.5;
            return BattleMath.Saturate(frameCounter < _homingStartFrame / 2
                ? -(Math.Sqrt(frameCounter) / Math.Sqrt(half)) * xHomingDistance
                : (frameCounter - half) * (frameCounter - half) / (half * half) * xHomingDistance - xHomingDistance);
        }
    }

    private Vector2Double HomeIn(Vector2Double from, Vector2Double aim, int towards, int frameCost)
    {
        double share = (frameCounter - _homingStartFrame) / (double)(frameCost - _homingStartFrame);
        return from + new Vector2Double(towards * BattleMath.Saturate(share * Math.Abs(from.x - aim.x)),
            BattleMath.Saturate(-share * Math.Abs(from.y - aim.y)) * (from.y >= aim.y ? 1 : -1));
    }
}
