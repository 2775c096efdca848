using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship;

/// <summary>The shield and the evasion.</summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>The shield's ellipse reaches this much beyond the ship.</summary>
    private const double ShieldReach = 1.2;

    /// <summary>How many frames the shield lights up after a hit.</summary>
    public const int FlashFrames = 10;

    /// <summary>Shield beyond its capacity. The next charge replaces it.</summary>
    [Sync] public double overchargedShields;

    /// <summary>Frames for which the shield still shows that it was hit.</summary>
    [NoSync] public int shieldRecoverCounter;

    /// <summary>Shots evaded and not evaded since a row of them was last broken.</summary>
    [Sync] private int missilesEvaded, missilesHit;

    public override double MaxShield => OvBattleShip?.MaxShield ?? 0;
    public override double AvailableShield => Shield + overchargedShields;

    /// <summary>The evasion that the engines can keep up with their present power.</summary>
    public override double MaxEvasion => SumOfEngines(static engine => engine.Evasion);

    public override double StartingEvasion => SumOfEngines(static engine => engine.IndividualEvasion);

    private double ShieldCapacity => OvShip?.AvailableShield ?? 0;

    /// <summary>
    /// True when the ship evades a shot. Each call draws from the battle's chance and wears the evasion down. Chance alone would give long
    /// rows of luck: with 35 % no more than four in a row are evaded, and no more than seven hit.
    /// </summary>
    public bool RunEvasion(double precisionModifier)
    {
        if (AvailableEvasion <= 0) return false;
        int roll = battle.GetRandomNumberWithCurrentFrameByGlobalIndex(100);
        int chance = BattleMath.Saturate(Math.Ceiling(AvailableEvasion - precisionModifier));
        bool evades;
        if (chance >= 100)
        {
            evades = true;
            missilesEvaded = 0;
            missilesHit = 0;
        }
        else if (roll < chance) evades = Continue(ref missilesEvaded, chance);
        else evades = !Continue(ref missilesHit, 100 - chance);
        AvailableEvasion = Math.Max(0, AvailableEvasion - (evades ? precisionModifier : precisionModifier * 0.5));
        return evades;
    }

    public void IncrementEvasion(double evasionGain)
    {
        double most = MaxEvasion;
        if (AvailableEvasion < most) AvailableEvasion = Math.Min(most, AvailableEvasion + evasionGain);
    }

    /// <summary>What goes beyond the capacity is kept up to a limit, until the next charge.</summary>
    public void RegenerateShields(int shieldRegen, int overcharge)
    {
        double capacity = ShieldCapacity;
        overchargedShields = Math.Min(Math.Max(Shield + shieldRegen - capacity, 0), overcharge);
        Shield = Math.Min(capacity, Shield + shieldRegen);
        CheckShieldStatus();
    }

    /// <returns>What the shield has lost.</returns>
    public double ShieldDamage(double amount)
    {
        double before = AvailableShield;
        double lost = Math.Min(before, amount);
        OvBattleShip?.ShipReport?.shieldDamage += lost;
        double beyond = Math.Min(overchargedShields, amount);
        overchargedShields -= beyond;
        Shield = Math.Max(0, Shield - (amount - beyond));
        shieldRecoverCounter = FlashFrames;
        battle.View.ShieldHit(this, before - AvailableShield);
        CheckShieldStatus();
        return lost;
    }

    public void CheckShieldStatus() => Shield = Math.Max(0, Math.Min(Shield, ShieldCapacity));

    public void ShieldGeneratorDestroyed()
    {
        double capacity = ShieldCapacity;
        if (Shield > capacity)
        {
            if (capacity <= 0) overchargedShields = 0;
            battle.View.Sound("PowerDown.ogg", this);
        }
        CheckShieldStatus();
    }

    /// <summary>Inside the ellipse of the shield, which drifts with the ship.</summary>
    public bool IsPointInShield(double pointX, double pointY)
    {
        double across = Width * 0.5 * ShieldReach;
        double up = Height * 0.5 * ShieldReach;
        double x = pointX - Position.x;
        double y = pointY - Position.y;
        return x * x / (across * across) + y * y / (up * up) < 1;
    }

    /// <summary>Where a shot on its way to a point is seen to meet the shield; the point itself when it doesn't.</summary>
    public Vector2Double GetShieldHitPosition(Vector2Double originalPosition, Vector2Double startedPosition)
    {
        if (AvailableShield <= 0) return originalPosition;
        if (IsPointInShield(startedPosition.x, startedPosition.y))
            return Vector2Double.MoveTowards(startedPosition, originalPosition,
                Vector2Double.Distance(startedPosition, originalPosition) / 3);
        Vector2Double way = originalPosition - startedPosition;
        double steps = Math.Min(Math.Abs(way.x), 10_000);
        double slope = way.x == 0 ? 0 : way.y / Math.Abs(way.x);
        for (int i = 0; i < steps; i++)
        {
            Vector2Double point = startedPosition + new Vector2Double(Math.Sign(way.x) * i, slope * i);
            if (IsPointInShield(point.x, point.y)) return point;
        }
        return originalPosition;
    }

    private double SumOfEngines(Func<EngineRoomEntity, double> evasion)
    {
        double sum = 0;
        foreach (RoomBattleEntity room in RoomsOfType(RoomType.Engine))
            if (room is EngineRoomEntity { Room.RoomStatus: RoomStatus.Normal } engine) sum += evasion(engine);
        return sum;
    }

    /// <summary>Counts one more in a row of evaded shots, or of hits. False when the row is long enough: then it ends.</summary>
    private static bool Continue(ref int row, int chance)
    {
        if (row < (int)MathF.Ceiling(chance / 10f))
        {
            row++;
            return true;
        }
        row = 0;
        return false;
    }
}
