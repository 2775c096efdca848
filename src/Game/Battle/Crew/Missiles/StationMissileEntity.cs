namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>A shot of the support station.</summary>
public sealed class StationMissileEntity : GameEntity
{
    public StationEntity? stationEntity;
    public MissileDesign? missileDesign;
    public ShipBattleEntity? targetShipEntity;
    public RoomBattleEntity? targetRoom;

    /// <summary>The battle frames of its launch and its hit.</summary>
    public int startFrame, arrivalFrame;

    public override bool IsAlive { get; set; } = true;
    public bool InUse { get; set; }

    // In hundredths.
    public int SystemDamage => Pending.Noted(0);
    public int CharacterDamage => Pending.Noted(0);
    public int DirectSystemDamage => Pending.Noted(0);
    public int HullDamage => Pending.Noted(0);

    public Vector2Double TargetLocation => Pending.Noted(Position);

    /// <summary>Draws from the battle's chance.</summary>
    public bool ShouldDodge() => Pending.Noted(false);

    /// <summary>Gets it ready for another shot.</summary>
    public void ResetMissile() => Pending.Note();

    public override void RunNextFrame() => Pending.Note();
}
