using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Missiles;

/// <summary>A shot of the support station. It is on its way for a time, not a distance, and no shield holds it.</summary>
public sealed class StationMissileEntity : GameEntity
{
    [Sync] public StationEntity? stationEntity;
    [Sync] public MissileDesign? missileDesign;
    [Sync] public ShipBattleEntity? targetShipEntity;
    [Sync] public RoomBattleEntity? targetRoom;

    /// <summary>The battle frames of its launch and its hit.</summary>
    [Sync] public int startFrame, arrivalFrame;

    [Sync] private bool exploded;

    public override bool IsAlive { get; set; } = true;
    [Sync] public bool InUse { get; set; }

    public Damage Damage => Damage.Of(missileDesign!, 1, targetRoom?.shipEntity?.OvShip?.MaxHp ?? 0);

    public Vector2Double TargetLocation => targetRoom?.PositionInWorld ?? Position;

    /// <summary>The share of its way that the missile has behind it, for whoever draws it.</summary>
    public float Progress => startFrame == arrivalFrame ? 1
        : Math.Clamp(1 - MathF.Cos((Battle.currentFrame - startFrame) / (float)(arrivalFrame - startFrame) * MathF.PI * 0.5f), 0, 1);

    /// <summary>Draws from the battle's chance.</summary>
    public bool ShouldDodge() =>
        missileDesign is { MissileType: not MissileType.Laser } design && targetRoom != null
        && targetShipEntity!.RunEvasion(design.ShieldDamage);

    public void ResetMissile()
    {
        InUse = false;
        Battle.View.Gone(this);
    }

    public override void RunNextFrame()
    {
        if (exploded || !InUse || Battle.currentFrame != arrivalFrame) return;
        exploded = true;
        Battle.StationMissileHit(this);
    }
}
