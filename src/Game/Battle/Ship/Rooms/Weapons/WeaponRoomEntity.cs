using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Ship.Rooms.Weapons;

/// <summary>
/// A room that shoots. When it is charged it loads a volley, and begins it as soon as it has a target that it may hit; once begun, a volley
/// goes on whatever happens, one shot after its delay or all at once.
/// </summary>
public partial class WeaponRoomEntity : RoomBattleEntity
{
    /// <summary>The targets of the current volley.</summary>
    [Sync] public List<GameEntity> targetedEntities = new(128);

    /// <summary>Shots of a whole volley, frames between two of them, and how many have been fired.</summary>
    [Sync] protected int maxVolley, volleyDelay, shotsInVolley;

    /// <summary>Shots left of the volley.</summary>
    [Sync] public int volley;

    /// <summary>A factor of the whole volley's damage; below 0 before it has begun.</summary>
    [Sync] protected double damageModForVolley = -1;

    [Sync] private int lastAttackFrame;

    public WeaponRoomEntity() => reloadFunction = true;

    /// <summary>The room that the volley fires at, whatever it is told meanwhile.</summary>
    [Sync] public RoomBattleEntity? CurrentAttackedRoom { get; protected set; }

    /// <summary>What the weapon shoots or launches now: its own, or what is loaded.</summary>
    [Sync] public MissileDesign? MissileDesign { get; private set; }

    [Sync] public CraftDesign? CraftDesign { get; private set; }

    public override bool BlockedByCloak => ShipBattleEntity is { Cloaking: true } or { enemyShipEntity.Cloaking: true };

    /// <summary>The ship that its shots are for.</summary>
    protected ShipBattleEntity EnemyShip => ShipBattleEntity!.enemyShipEntity!;

    protected bool NeedsTarget => RoomDesign.HasFlag(RoomFlags.RequireTarget);

    protected virtual bool CanShoot =>
        (!NeedsTarget || (CurrentAttackedRoom ?? TargetRoom) is { Id: not 0 }) && (volley >= 1 || HasCharge);

    /// <summary>Rooms that are filled with charges, and those that use ammunition, can run dry.</summary>
    protected bool HasCharge => UsesCharges ? Room.CapacityUsed > 0 : AmmoItem is not { Quantity: < 1 };

    /// <summary>Some weapons have shots of their own, for when nothing better is loaded.</summary>
    public override bool IsEmpty => base.IsEmpty && !CanLoad(AmmoItem);

    public override void PrepareForBattle()
    {
        base.PrepareForBattle();
        MissileDesign = Room.MissileDesign;
        CraftDesign = Room.CraftDesign;
        maxVolley = CraftDesign?.Volley ?? MissileDesign?.Volley ?? 1;
        volleyDelay = CraftDesign?.VolleyDelay ?? MissileDesign?.VolleyDelay ?? 1;
    }

    /// <summary>The weapon loads, or has shots of a volley left.</summary>
    public bool IsLoading => isWorking && (CooldownRemaining < 1 || volley >= 1);

    public override void RunActions()
    {
        if (!IsLoading) return;
        if (CooldownRemaining < 1 && volley == 0) UpdateProgress();
        BattleEvent();
    }

    public override void StopWorking()
    {
        base.StopWorking();
        ResetProgress();
        RemoveVolley();
    }

    public override void AffectedByEMP(int empLength, bool checkCap)
    {
        base.AffectedByEMP(empLength, checkCap);
        if (empLength >= 1 && InvulnerableCount < 1) ResetActivation();
    }

    protected virtual void BattleEvent()
    {
        if (Waits()) return;
        OvBattleItem? ammo = AmmoItem;
        if (!_isActivating && AssignedPower >= 1 && volley == 0 && IsFullProgress && CanLoad(ammo)) AssignVolley();
        bool isFirst = volley == maxVolley;
        // A volley that was broken off leaves its target to the next one. Nothing could ever be fired at a room that is torn open.
        if (isFirst && !_isActivating && CurrentAttackedRoom is { IsDisabled: true }) CurrentAttackedRoom = null;
        if (volley < 1 || (!isFirst && Battle.currentFrame - lastAttackFrame < volleyDelay) || !CanShoot) return;

        RoomBattleEntity? target = CurrentAttackedRoom ?? TargetRoom;
        if (isFirst)
        {
            if (IsKeptFrom(target)) return;
            if (CurrentAttackedRoom == null || (TargetRoom != null && !CurrentAttackedRoom.CanFunction)) CurrentAttackedRoom = TargetRoom;
            if (BeginsActivation()) return;
            Pay(ammo);
            if (damageModForVolley < 0) damageModForVolley = NextDamageMod();
        }
        Battle.View.Recoiled(this);
        hasActivated = true;
        lastAttackFrame = Battle.currentFrame;
        CurrentAttackedRoom = ForcedTargetRoom ?? CurrentAttackedRoom;
        Attack();
        if (isFirst && IsFullProgress)
        {
            ResetProgress();
            CooldownRemaining = CooldownTime;
        }
        if (volley == 0) EndVolley();
    }

    /// <summary>It can't begin to shoot at a room, or at nothing. What it has begun, nothing stops.</summary>
    protected bool IsKeptFrom(RoomBattleEntity? target) =>
        !_isActivating && (BlockedByCloak || InvulnerableCount > 0 || (target == null ? NeedsTarget : !target.CanFunction));

    /// <summary>Some rooms need a while before their first shot, and can't be kept from it then.</summary>
    protected bool BeginsActivation()
    {
        _isActivating = !_isActivating && RoomDesign.ActivationDelay >= 1;
        if (_isActivating) activateDelay = RoomDesign.ActivationDelay;
        return _isActivating;
    }

    private void EndVolley()
    {
        hasActivated = false;
        hasAttackedTarget |= CurrentAttackedRoom == TargetRoom;
        CurrentAttackedRoom = null;
        damageModForVolley = -1;
        ForcedTargetRoom = null;
    }

    protected virtual void Attack()
    {
        if (CurrentAttackedRoom == null && !NeedsTarget)
            CurrentAttackedRoom = EnemyShip.RoomEntitiesWithHp.Find(static room => room.CanFunction);
        for (int shots = volleyDelay > 0 ? 1 : volley; shots > 0; shots--)
        {
            if (CurrentAttackedRoom != null && MissileDesign != null)
            {
                shotsInVolley++;
                if (MissileDesign.Metadata is not { DisableFiring: true }) FireWeapon(CurrentAttackedRoom, MissileDesign);
            }
            volley--;
        }
    }

    protected virtual void FireWeapon(RoomBattleEntity target, MissileDesign missile)
    {
        Battle.AttackFromRoomWithMissile(this, target, missile, shotsInVolley, maxVolley, Room.MissileSkin, damageModForVolley);
        RecordAmmoDeployment(ItemType.None);
    }

    protected double NextDamageMod() => damageBonusQueue.TryDequeue(out double factor) ? factor : 1;

    /// <summary>A volley, or whatever else its charge is for, costs one of its ammunition or one of its charges.</summary>
    protected void Pay(OvBattleItem? ammo)
    {
        BattleReport.ShipReport.RoomReport? report = Room.RoomReport;
        if (ammo != null)
        {
            ammo.Quantity--;
            RecordUserItemUsed();
        }
        else if (UsesCharges)
        {
            Room.CapacityUsed--;
            if (report != null) report.chargesUsed++;
        }
        if (report != null) report.activations++;
        Battle.View.Activated(this);
    }

    private bool CanLoad(OvBattleItem? ammo) =>
        ammo != null ? ammo.Quantity > 0 : (MissileDesign != null || CraftDesign != null) && (!UsesCharges || Room.CapacityUsed >= 1);

    private void AssignVolley()
    {
        shotsInVolley = 0;
        volley = maxVolley;
    }

    private void RemoveVolley()
    {
        volley = 0;
        damageModForVolley = -1;
    }
}
