using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship;

/// <summary>Damage to the hull, and the chance to get away.</summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>The share of its reactors with which a ship can't flee any more.</summary>
    private const float CriticalReactors = 0.33333337f;

    private const double FailingHull = 0.125;

    /// <summary>What is left of the hull, in points as players read it.</summary>
    public double HullPoints => Math.Max(0, Hp) / 100;

    /// <summary>What is left of the hull, as a share of the whole.</summary>
    public double HullShare => Math.Max(0, Hp) / MaxHp;

    /// <summary>The ship still flies, but not for long.</summary>
    public bool IsFailing => Hp > 0 && Hp <= MaxHp * FailingHull;

    /// <summary>In hundredths. A wreck that is hit again has nothing left to lose.</summary>
    public void TakeDamage(int damage)
    {
        double loss = Math.Min(Hp, damage);
        OvBattleShip?.ShipReport?.hullDamage += loss;
        Hp -= loss;
        battle.View.Damaged(this, damage);
        if (Hp > 0) return;
        if (!battle.AskForRevival(this)) battle.ShipDestroyed(this);
    }

    /// <summary>The ship's fight is over.</summary>
    public void Defeated()
    {
        IsAlive = false;
        Hp = 0;
    }

    /// <summary>With so little left of its reactors a ship cannot flee.</summary>
    public static bool CheckReactorsCritical(ShipBattleEntity entity)
    {
        int whole = 0, left = 0;
        foreach (RoomBattleEntity reactor in entity.RoomsOfType(RoomType.Reactor))
        {
            if (reactor.MaxHp <= 0) continue;
            whole += BattleMath.Saturate(reactor.MaxHp);
            left += BattleMath.Saturate(reactor.Hp);
        }
        return whole > 0 && left / (float)whole <= CriticalReactors;
    }

    /// <summary>In percent: the skill of its pilots against the enemy's.</summary>
    public int GetEscapeProbability(ShipBattleEntity enemyShip)
    {
        if (CheckReactorsCritical(this)) return 0;
        float own = EscapePoints(this);
        float enemy = EscapePoints(enemyShip);
        if (TotalPowerGenerated < (OvShip?.MaxPower ?? 0) / 3 || own + enemy == 0) return 0;
        return (int)MathF.Floor(own * 100 / (own + enemy));
    }

    private static float EscapePoints(ShipBattleEntity ship)
    {
        float sum = 0;
        foreach (RoomBattleEntity bridge in ship.RoomsOfType(RoomType.Bridge))
            if (bridge is { IsDisabled: false, Room.RoomStatus: RoomStatus.Normal or RoomStatus.Upgrading }) sum += bridge.EscapePoint;
        return sum;
    }
}
