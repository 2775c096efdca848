namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>A shot in flight.</summary>
public abstract class MissileEntity : GameEntity
{
    public MissileDesign? missileDesign;

    /// <summary>None for a craft's shot.</summary>
    public RoomBattleEntity? firingRoom;

    public TargetType targetType;
    public RoomBattleEntity? targetRoom;
    public CraftInterface? targetCraft;

    /// <summary>Counted from 1.</summary>
    public int shotInVolley;

    public Skin? missileSkin;

    /// <summary>Factors of its damage.</summary>
    public double bonusDamage = 1, hitDamageMod = 1;

    /// <summary>Where it leaves the launcher, and where it ends.</summary>
    public Vector2Double shootStartLocation, shootTargetLocation;

    public override bool IsAlive { get; set; } = true;

    // In hundredths.
    public int SystemDamage => Pending.Noted(0);
    public int CharacterDamage => Pending.Noted(0);
    public int DirectSystemDamage => Pending.Noted(0);
    public int HullDamage => Pending.Noted(0);
    public int ShieldDamage => Pending.Noted(0);

    public Vector2Double TargetLocation => Pending.Noted(shootTargetLocation);

    /// <summary>None when nobody keeps a report.</summary>
    public BattleReport.ShipReport.MissileReport? MissileReport => Pending.Noted<BattleReport.ShipReport.MissileReport?>(null);

    /// <summary>For a room's shot.</summary>
    public virtual void ShootFrom(Vector2Double startPosition, Vector2Double targetPosition) => Pending.Note();

    // For a craft's.
    public void SetStartLocation(Vector2Double location) => Pending.Note();
    public void SetTargetLocation(Vector2Double location) => Pending.Note();

    /// <summary>Draws from the battle's chance.</summary>
    public bool ShouldDodge() => Pending.Noted(false);

    /// <summary>The end of its life; its picture waits for another shot unless it is destroyed.</summary>
    public void RemoveAndCleanup(bool destroy) => Pending.Note();

    public void ResetMissile() => Pending.Note();
    public void FadeLight(float duration) => Pending.Note();
}
