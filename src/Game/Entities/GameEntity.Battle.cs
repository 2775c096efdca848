using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Entities;

/// <summary>
/// What the clock of a battle and the AI ask of everything that takes part, in the clock's order of a frame. Counters are in
/// battle frames, hit points in hundredths. Here stands what holds for a thing that has no such value.
/// </summary>
public abstract partial class GameEntity
{
    public ShipBattleEntity? ShipBattleEntity => shipEntity as ShipBattleEntity;

    /// <summary>The battle that its ship is in. Ask it only there.</summary>
    public BattleFrameController Battle => ShipBattleEntity!.battle;

    [Sync] public virtual bool IsAlive { get; set; }
    [NoSync] public bool InBattle { get; set; }

    /// <summary>The player has chosen the target, the power or the item, and the AI leaves it alone.</summary>
    [Sync] public bool IsManualTargeting { get; set; }

    [Sync] public bool IsManualPower { get; set; }
    [Sync] public bool IsManualItem { get; set; }

    /// <summary>What it was told to do, in the order of telling.</summary>
    [NoSync] public List<OvCommand> Commands { get => field ??= []; set; }

    [Sync] public virtual double Hp { get; set; }
    public virtual double MaxHp => 0;
    [NoSync] public virtual double StartingHp { get; set; }
    public virtual double MaxShield => 0;
    public virtual double AvailableShield => 0;
    public virtual double MaxEvasion => 0;
    public virtual double StartingEvasion => 0;
    [Sync] public double AvailableEvasion { get; set; }
    public virtual bool IsHealing => false;

    /// <summary>While paused, it does nothing but hear commands.</summary>
    public virtual bool IsPaused => PauseCount > 0;

    [Sync] public virtual int PauseCount { get; set; }
    [Sync] public virtual int InvulnerableCount { get; set; }
    public bool IsInvulnerable => InvulnerableCount > 0;
    [Sync] public int DisableCount { get; set; }
    public bool IsDisabled => DisableCount > 0;
    public virtual bool SpecialUsed => false;
    public virtual double ReloadProgress => 0;
    public virtual double MaxReload => 0;
    [Sync] public virtual int Stamina { get; set; }
    public virtual int MaxStamina => 0;
    [Sync] public int CooldownRemaining { get; set; }
    public virtual int CooldownTime => 0;
    [Sync] public virtual int CloakingFrame { get; set; }
    [Sync] public virtual int BurningCount { get; set; }
    public virtual int DeployCount => 0;
    public virtual int MaxDeploy => 0;

    /// <summary>The share of a hit that its defense keeps off, in percent.</summary>
    public virtual double DamageReduction => 0;

    public virtual int TotalDefenceBonus => 0;
    public virtual int AssignedPower => 0;
    public virtual int MaxSystemPower => 0;
    [Sync] public virtual int TotalPowerGenerated { get; set; }
    public virtual int MaxPowerGenerated => 0;
    public virtual int PowerReduced => 0;
    public virtual int CurrentSpeed => 0;
    public virtual int MaxSpeed => 0;

    /// <summary>A room's type, and its category, as numbers.</summary>
    public virtual int TypeInt => 0;

    public virtual int CategoryInt => 0;

    /// <summary>Adds what is marked, and then all that belongs to it.</summary>
    public virtual void AddTo(ref StateHash state) => SyncPlan.Add(this, ref state);

    /// <summary>The space around the ships strikes.</summary>
    public virtual void ApplyHazard(OvBattle battle) { }

    /// <summary>Fire, poison and the like take effect here.</summary>
    public virtual void PassiveStatusCheck() { }

    /// <summary>Takes a frame off everything that lasts for a while.</summary>
    public virtual void RunTimers()
    {
        if (InvulnerableCount > 0) InvulnerableCount--;
        if (PauseCount > 0) PauseCount--;
    }

    public virtual void RunActions() { }
    public virtual void SetFreezeAnimation(bool state) { }
    public virtual void RunCommand(OvCommand psCommand) { }
    public virtual void AICheck() { }
    public virtual void KeepWorking() { }
    public virtual void StopWorking() { }

    /// <summary>All that the thing does in one frame of the battle.</summary>
    public virtual void RunNextFrame() { }

    /// <summary>What a disabled or paused entity does in a frame.</summary>
    public virtual void RunCommands() { }

    public virtual void SetHP(double newHP) { }

    /// <summary>How many of the asker's side, besides itself, are here or on their way. Counting may end at the stop value.</summary>
    public virtual int FriendlyTargetingCountWithReference(GameEntity gameEntity, int stopValue) => 0;

    public virtual int EnemyTargetingCountWithReference(GameEntity gameEntity, int stopValue) => 0;
}
