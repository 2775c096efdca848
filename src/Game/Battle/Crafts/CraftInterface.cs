using Orvane.Game.Battle.Missiles;

namespace Orvane.Game.Battle.Crafts;

/// <summary>A craft, or a part of one, as a target.</summary>
public interface CraftInterface
{
    int Id { get; }
    CraftEntity? HostEntity { get; }
    bool IsAlive { get; set; }
    Vector2Double Position { get; set; }

    void HitByMissile(MissileEntity missile);
}
