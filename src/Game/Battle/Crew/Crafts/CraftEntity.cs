namespace Orvane.Game.Battle.Crew.Crafts;

/// <summary>A craft that a carrier launched: one ship, or some that fly as one.</summary>
public sealed class CraftEntity : GameEntity, CraftInterface, MemoryPoolObject
{
    public OvCraft? OvCraft;

    /// <summary>The ammunition that it was.</summary>
    public OvBattleItem? item;

    public List<CraftPartEntity> craftParts = [];
    public RoomBattleEntity? firingRoom, targetRoom;

    /// <summary>Crafts of one launch have the same.</summary>
    public int squadId;

    /// <summary>A factor of the damage of its shots.</summary>
    public double bonusDamage = 1;

    /// <summary>What its current volley has aimed at.</summary>
    public List<RoomBattleEntity> targetedRooms = [];

    public SceneObject? container;

    public override GameEntityType GameEntityType => GameEntityType.Craft;
    public override int Id => OvCraft?.CraftId ?? 0;
    public CraftEntity HostEntity => this;
    public bool InUse { get; set; }
    public bool CanReuse => Pending.Noted(!InUse);

    /// <summary>Once it has its record, its room and its target.</summary>
    public void Initialize() => Pending.Note();

    public void HitByMissile(MissileEntity missile) => Pending.Note();
    public void ResetCraft() => Pending.Note();
    public override void RunNextFrame() => Pending.Note();
}
