using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Battle.Ship.Rooms.Modules;

/// <summary>A module in a battle: it can be hit, paused and broken. Damage is in hundredths.</summary>
public class ModuleBattleEntity : ModuleEntity
{
    private const int BarFrames = 200;

    [Sync] private int _damageTaken, _pauseCount;
    private BattleReport.ShipReport.ModuleReport? _moduleReport;

    /// <summary>Called when it works again after a pause.</summary>
    [NoSync] public Action? reviveAction;

    /// <summary>Frames for which its hit points are still shown.</summary>
    [NoSync] public int hideHpBarTimer;

    public override bool IsAlive { get; set; } = true;

    public RoomBattleEntity RoomBattleEntity => (RoomBattleEntity)roomEntity!;

    public bool CanFunction => IsAlive && PauseCount < 1 && DisableCount < 1;

    /// <summary>Enemies set it off by coming into its room or by leaving it.</summary>
    public virtual bool IsTriggeredByEnemies => false;

    public virtual int ModuleMaxHp => 1;
    public virtual int HpRemaining => Math.Max(ModuleMaxHp - _damageTaken, 0);

    protected int DamageTaken => _damageTaken;

    private BattleReport.ShipReport.ModuleReport? ModuleReport =>
        _moduleReport ??= ShipBattleEntity?.OvBattleShip?.ShipReport?.moduleReports.GetValueOrDefault($"{roomEntity?.Id}-{Id}");

    public override int PauseCount
    {
        get => _pauseCount;
        set
        {
            bool isOver = value <= 0 && _pauseCount >= 1;
            _pauseCount = value;
            if (!isOver) return;
            // A module that broke while it was paused, and was mended, comes back.
            if (!IsAlive) IsAlive = HpRemaining > 0;
            reviveAction?.Invoke();
        }
    }

    public override void InitializeModule(OvItem item, RoomEntity room, int index)
    {
        shipEntity = room.shipEntity;
        Item = item;
        roomEntity = room;
        Id = index;
    }

    public virtual void PrepareForBattle()
    {
        // Looked for now, since its key is a text and frames make none.
        _ = ModuleReport;
        if (Item is OvBattleItem { ItemReport: { } report }) report.quantityDeployed++;
    }

    public override void RunNextFrame()
    {
        RunTimers();
        if (hideHpBarTimer > 0) hideHpBarTimer--;
    }

    public override void RunTimers()
    {
        base.RunTimers();
        if (DisableCount > 0) DisableCount--;
    }

    /// <summary>Answers the damage that it could not hold.</summary>
    public int AbsorbDamage(int damage)
    {
        int held = Math.Min(damage, HpRemaining);
        _damageTaken += damage;
        ModuleReport?.damageHp += held;
        Battle.View.Damaged(this, held);
        if (HpRemaining >= 1) hideHpBarTimer = BarFrames;
        else
        {
            hideHpBarTimer = 0;
            DestroyModule();
            Battle.View.Gone(this);
        }
        return damage - held;
    }

    /// <summary>A broken module stays broken.</summary>
    public void Repair(int repairedDamage)
    {
        _damageTaken = Math.Max(_damageTaken - repairedDamage, 0);
        hideHpBarTimer = BarFrames;
    }

    public void DestroyModule()
    {
        if (!IsAlive) return;
        IsAlive = false;
        ModuleReport?.isDestroyed = true;
        RoomBattleEntity.Room.RoomReport?.remainingModules -= 1;
        if (Item is OvBattleItem { ItemReport: { } item }) item.quantityUsed++;
    }

    /// <summary>Not even the end of a pause wakes the module again.</summary>
    public void DisableModulePermanently()
    {
        _pauseCount = 0;
        hideHpBarTimer = 0;
        DestroyModule();
        Battle.View.Play("MissileHitExplosion", this);
    }

    public virtual void ApplyEMP(int length) => PauseCount = Math.Max(PauseCount, length);

    /// <summary>Somebody has set the module off. False when it doesn't answer.</summary>
    public virtual bool Trigger(CharacterBattleEntity triggeringCharacter)
    {
        if (!CanFunction) return false;
        Battle.View.Play(Item?.ItemDesign?.Animation, this);
        return true;
    }

    /// <summary>Does what the module is there for, once.</summary>
    protected virtual void ActivateModule()
    {
        RoomBattleEntity.ModuleMakeEffect(this);
        jobDone = true;
    }

    /// <summary>Some crew have an answer of their own to modules.</summary>
    protected void TellTrigger(CharacterBattleEntity member) => member.React(CollectionTriggerType.ModuleTrigger, room: RoomBattleEntity);
}
