namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Launches what flies in a battle, and shows it where somebody looks.</summary>
public sealed partial class BattleEffectsController
{
    /// <summary>The one of the running battle, or none.</summary>
    public static BattleEffectsController? Instance => BattleController.Instance?.CurrentBattleEffectsController;

    /// <summary>
    /// Chooses where a shot goes and sends it. Some missiles hit each room only once: none is launched when there is no other.
    /// This and the next three draw from the battle's chance.
    /// </summary>
    public MissileEntity? AttackFromRoomWithMissile(WeaponRoomEntity firingRoom, GameEntity newTarget, MissileDesign missileDesign,
        int shotInVolley, int maxVolley, Skin? missileSkin, double damageMod) => Pending.Noted<MissileEntity?>(null);

    public CraftEntity? AttackFromRoomWithCraft(CarrierRoomEntity firingRoom, RoomBattleEntity targetRoom, CraftDesign craftDesign,
        int shotInVolley, int maxVolley, OvBattleItem ammoItem, double damageMod) => Pending.Noted<CraftEntity?>(null);

    public MissileEntity? AttackFromCraft(CraftPartEntity craftEntity, RoomBattleEntity targetRoomEntity, MissileDesign missileDesign,
        int shotInVolley, int craftSkinId, double bonusDamage, double damageMod) => Pending.Noted<MissileEntity?>(null);

    public StationMissileEntity? AttackFromStationWithMissile(StationEntity firingStation, ShipBattleEntity targetEntity,
        MissileDesign missileDesign) => Pending.Noted<StationMissileEntity?>(null);

    /// <summary>The craft is gone from its carrier, from those who aimed at it and from the clock.</summary>
    public void CraftDie(CraftEntity craftEntity) => Pending.Note();

    public void CraftPartDie(CraftPartEntity craftPartEntity) => Pending.Note();
}
