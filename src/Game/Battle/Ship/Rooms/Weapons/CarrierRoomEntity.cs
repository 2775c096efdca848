/*
 * Launches crafts at the target room and keeps those in flight in the crafts list.
 * WeaponRoomEntity runs the charge and the volley, asking CanShoot before each call of Attack,
 * which adds the new crafts. AICheck and ManualSetAmmo change the loaded craft through WieldCraft,
 * and a new TargetRoom is passed on to crafts already flying.
 */
using Orvane.Game.Battle.Crafts;

namespace Orvane.Game.Battle.Ship.Rooms.Weapons;

/// <summary>Launches crafts. The enemy's cloak doesn't hold them back.</summary>
public sealed class CarrierRoomEntity : WeaponRoomEntity
{
    /// <summary>The crafts in flight.</summary>
    [Sync] public List<CraftEntity> crafts = new(8);

    /// <summary>Counts the launches; crafts of odd ones fly on the other side.</summary>
    [Sync] public int launchIndex;

    public override int DeployCount => crafts.Count;
    public override int MaxDeploy => RoomDesign.Range;
    public override bool BlockedByCloak => ShipBattleEntity is { Cloaking: true };

    /// <summary>
    /// A full list also holds up a volley under way: with a Range of 3 and three crafts flying, its
    /// next launch waits until one leaves the list.
    /// </summary>
    protected override bool CanShoot =>
        TargetRoom is { Id: not 0 } && !BlockedByCloak && crafts.Count < MaxDeploy
        && (CraftDesign != null || AmmoItem is { Quantity: > 0 });

    /// <summary>Crafts in flight turn to the new target, unless they choose for themselves.</summary>
    public override RoomBattleEntity? TargetRoom
    {
        get => base.TargetRoom;
        set
        {
            base.TargetRoom = value;
            // Without a target or a CraftDesign, crafts in flight keep the room they have.
            if (value == null || CraftDesign is not { CraftTargetType: not CraftTargetType.Random }) return;
            foreach (CraftEntity craft in crafts) craft.targetRoom = value;
        }
    }

    public override void AICheck()
    {
        base.AICheck();
        if (IsManualItem || !TryChooseAmmo(ItemType.Craft, CraftDesign?.Volley, out OvItem? item)) return;
        int wanted = item?.ItemDesign?.CraftDesignId ?? 0;
        // Wielding drops the loaded volley and any activation, so it is done only when the design
        // changes; 0 stands for no item.
        if (wanted != (AmmoItem?.ItemDesign?.CraftDesignId ?? 0))
            WieldCraft(item == null ? null : shipEntity?.OvShip?.GetCraftItemByCraftDesignId(wanted) as OvBattleItem);
    }

    protected override void ManualSetAmmo(OvBattleItem? item) => WieldCraft(item);

    protected override void Attack()
    {
        if (damageModForVolley < 0) damageModForVolley = NextDamageMod();
        for (int shots = volleyDelay > 0 ? 1 : volley; shots > 0; shots--)
        {
            if (CurrentAttackedRoom != null && CraftDesign != null)
            {
                launchIndex++;
                shotsInVolley++;
                crafts.Add(Battle.AttackFromRoomWithCraft(this, CurrentAttackedRoom, CraftDesign, shotsInVolley, maxVolley,
                    AmmoItem, damageModForVolley));
                RecordAmmoDeployment(ItemType.Craft);
            }
            // Counts down even if nothing was launched; otherwise the volley would never reach 0
            // and end.
            volley--;
        }
    }
}
