/*
 * Fires missiles at rooms and tracks them in deployedMissiles from FireWeapon until
 * HandleRemovedMissile. The base class handles charge, volley and aim; AICheck picks ammunition
 * before it lets the base aim.
 */
using Orvane.Game.Battle.Missiles;

namespace Orvane.Game.Battle.Ship.Rooms.Weapons;

/// <summary>Launches missiles: its own, or better ones from the ship's stock.</summary>
public sealed class MissileRoomEntity : WeaponRoomEntity
{
    /// <summary>The missiles in flight.</summary>
    [Sync] public List<MissileEntity> deployedMissiles = new(16);

    public override void HandleRemovedMissile(MissileEntity missile) => deployedMissiles.Remove(missile);

    public override void AICheck()
    {
        // Only a different missile design is wielded, since wielding throws away a loaded volley.
        // Two missing designs count as equal.
        if (!IsManualItem && TryChooseAmmo(ItemType.Missile, MissileDesign?.Volley, out OvItem? item)
            && item?.ItemDesign?.MissileDesignId != AmmoItem?.ItemDesign?.MissileDesignId)
            WieldMissile(item as OvBattleItem);
        base.AICheck();
    }

    protected override void ManualSetAmmo(OvBattleItem? item) => WieldMissile(item);

    protected override void FireWeapon(RoomBattleEntity target, MissileDesign missile)
    {
        if (Battle.AttackFromRoomWithMissile(this, target, missile, shotsInVolley, maxVolley, Room.MissileSkin,
            damageModForVolley) is { } launched)
            deployedMissiles.Add(launched);
        // Recorded even when the attack returned no missile to track.
        RecordAmmoDeployment(ItemType.Missile);
    }
}
