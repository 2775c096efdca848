/*
 * Shoots volleys at enemy crafts instead of rooms. WeaponRoomEntity charges the room, loads the
 * volley and asks CanShoot, which looks for a target if there is none, before it calls Attack.
 * SelectTargetCraft sets targetCraft to the nearest craft and fills targetCraftArray with all that
 * are in reach; Shoot then picks from these by the missile's ExplosionType. The array serves a
 * single shot: Attack empties it afterwards, so that a random pick searches afresh.
 */
using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Ship.Rooms.Weapons;

/// <summary>Shoots at crafts in reach, the nearest first. A craft's parts are targets of their own.</summary>
public sealed class AntiCraftRoomEntity : WeaponRoomEntity
{
    private const int TARGET_CHECK_COOLDOWN = 20;

    [Sync] public CraftInterface? targetCraft;

    /// <summary>The crafts in reach that the last search has found.</summary>
    [Sync] private readonly List<CraftInterface> targetCraftArray = new(16);

    [Sync] private int lastTargetCheckFrame;

    public override bool BlockedByCloak => ShipBattleEntity is { Cloaking: true };

    protected override bool CanShoot
    {
        get
        {
            // Reading this property can start a search and change targetCraft.
            if (targetCraft == null) SelectTargetCraft(ignoreFrameCheck: false);
            // The rest of a volley is spent, with or without a target.
            if (targetCraft == null) return volley < maxVolley && MissileDesign != null;
            return targetCraft.HostEntity is { InUse: true } craft && craft.firingRoom?.OwnerId != OwnerId && MissileDesign != null;
        }
    }

    public override void RunActions()
    {
        if (BlockedByCloak)
        {
            targetCraft = null;
            // Lets the search run at once when the cloak drops: at frame 500, 500 - 0 is well past
            // the cooldown.
            lastTargetCheckFrame = 0;
        }
        base.RunActions();
    }

    protected override void Attack()
    {
        if (damageModForVolley < 0) damageModForVolley = NextDamageMod();
        for (int shots = volleyDelay > 0 ? 1 : volley; shots > 0; shots--)
        {
            // Each volley starts with a fresh search, whatever the cooldown says; later shots keep
            // the target unless it is gone.
            if (targetCraft == null || volley == maxVolley) SelectTargetCraft(ignoreFrameCheck: true);
            if (targetCraft is { HostEntity.InUse: true } && !Shoot(MissileDesign!)) return;
            volley--;
            targetCraftArray.Clear();
        }
    }

    /// <summary>False when each craft has had its one shot: then the attack ends where it is.</summary>
    private bool Shoot(MissileDesign missile)
    {
        shotsInVolley++;
        // Kept in a local because the searches below overwrite targetCraft, with null if nothing
        // is in reach. Random and RandomUnique then still shoot at the earlier target.
        CraftInterface? target = targetCraft!;
        // The first of several shots goes to the nearest craft, whatever the ExplosionType. With a
        // maxVolley of 1 this branch is skipped, so the type decides even the only shot and the
        // list of those already hit lasts from volley to volley.
        if (shotsInVolley == 1 && maxVolley != 1) targetedEntities.Clear();
        else if (missile.ExplosionType is ExplosionType.RandomUnique or ExplosionType.RandomOnce)
        {
            if (targetCraftArray.Count == 0) SelectTargetCraft(ignoreFrameCheck: true);
            // With three targets in reach and three already shot at, RandomOnce stops here, while
            // RandomUnique forgets them and begins another round.
            if (targetedEntities.Count >= targetCraftArray.Count)
            {
                if (missile.ExplosionType == ExplosionType.RandomOnce) return false;
                targetedEntities.Clear();
            }
            target = NotYetTargeted(Battle.GetRandomNumberWithCurrentFrame(CountNotYetTargeted(), shotsInVolley, 0)) ?? target;
        }
        else if (missile.ExplosionType == ExplosionType.Random)
        {
            if (targetCraftArray.Count == 0) SelectTargetCraft(ignoreFrameCheck: true);
            if (targetCraftArray.Count > 0)
                target = targetCraftArray[BattleRandom.Place(Battle.GetRandomNumberWithCurrentFrame(targetCraftArray.Count, shotsInVolley,
                    shotsInVolley), targetCraftArray.Count)];
        }
        if (target is not GameEntity entity) return true;
        targetedEntities.Add(entity);
        if (missile.Metadata is { DisableFiring: true }) return true;
        if (Battle.AttackFromRoomWithMissile(this, entity, missile, shotsInVolley, maxVolley, Room.MissileSkin,
            damageModForVolley) is { } shot)
            shot.bonusDamage = 1;
        RecordAmmoDeployment(ItemType.None);
        return true;
    }

    private int CountNotYetTargeted()
    {
        int count = 0;
        foreach (CraftInterface craft in targetCraftArray)
            if (!targetedEntities.Contains((GameEntity)craft)) count++;
        return count;
    }

    private CraftInterface? NotYetTargeted(int draw)
    {
        int count = CountNotYetTargeted();
        if (count == 0) return null;
        // Place counts only those not yet targeted. With A, B and C in the array, B already hit
        // and place 1, A lowers it to 0, B is passed over and C is returned.
        int place = BattleRandom.Place(draw, count);
        foreach (CraftInterface craft in targetCraftArray)
            if (!targetedEntities.Contains((GameEntity)craft) && place-- == 0) return craft;
        return null;
    }

    private void SelectTargetCraft(bool ignoreFrameCheck)
    {
        // After a search at frame 100 the next one may run at frame 121, not at 120.
        if (!ignoreFrameCheck && Battle.currentFrame - lastTargetCheckFrame <= TARGET_CHECK_COOLDOWN) return;
        lastTargetCheckFrame = Battle.currentFrame;
        targetCraftArray.Clear();
        CraftInterface? nearest = null;
        double best = RoomDesign.Range;
        using ListStack<CraftEntity>.Loan crafts = Battle.CraftLists.Lend();
        EnemyShip.GetDeployedCraftsFromShip(crafts.List);
        // A fixed order makes ties and the places drawn from the array independent of the order in
        // which the ship lists its crafts.
        crafts.List.Sort(static (one, other) => one.Id.CompareTo(other.Id));
        foreach (CraftEntity craft in crafts)
        {
            double distance = Vector2Double.RoundedDistance(craft.Position, PositionInWorld);
            if (!IsInReach(distance) || !craft.IsAlive) continue;
            // Of two crafts at the same distance the one with the lower Id stays, as it came
            // first.
            if (distance < best)
            {
                best = distance;
                nearest = craft;
            }
            if (craft.craftParts.Count == 0) targetCraftArray.Add(craft);
            else
            {
                // A craft with parts is never a target itself: its first part stands in for it as
                // the nearest, and its parts fill the array. The distance is still that of the
                // whole craft.
                if (nearest?.Id == craft.Id) nearest = craft.craftParts[0];
                foreach (CraftPartEntity part in craft.craftParts) targetCraftArray.Add(part);
            }
        }
        targetCraft = nearest;
    }

    private bool IsInReach(double distance) => RoomDesign.MinRange <= distance && distance <= RoomDesign.Range;
}
