using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Simulation;

/// <summary>The space in which both ships lie. Larger ships have more of it.</summary>
public readonly record struct BattleField(float Width, float Height)
{
    private const int Cell = (int)Grid.GRID_WIDTH;

    public static BattleField Of(ShipDesign? attacker, ShipDesign? defender) =>
        new(((attacker?.Columns ?? 0) + (defender?.Columns ?? 0)) * Cell * 5 / 2, ((attacker?.Rows ?? 0) + (defender?.Rows ?? 0)) * Cell);

    public Vector2Double AttackersPlace => new(Width * 0.1f, Height * 0.5f);
    public Vector2Double DefendersPlace => new(Width * 0.9f, Height * 0.5f);
}
