using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>What the room does in each frame.</summary>
public partial class RoomBattleEntity
{
    /// <summary>Orders of a kind that are still passed over in this frame.</summary>
    [NoSync] protected int skipTargetCommands, skipItemCommands;

    /// <summary>The frame of the last commands that it has heard.</summary>
    [Sync] private int obeyedUntil;

    protected virtual bool CanObey => PauseCount < 1;

    protected bool HasCommandsLeft => Commands.Exists(command => command.Frame > obeyedUntil);

    /// <summary>Called once, before the first frame.</summary>
    public virtual void PrepareForBattle()
    {
        foreach (ModuleEntity module in modules) (module as ModuleBattleEntity)?.PrepareForBattle();
    }

    public override void ApplyHazard(OvBattle battle)
    {
        BattleRules rules = Battle.Rules;
        if (rules.HazardType is not (HazardType.Fire or HazardType.EMP)) return;
        if (Battle.GetRandomNumberWithCurrentFrame(100, Id, 0) + 1 > rules.HazardChance) return;
        if (rules.HazardType == HazardType.Fire) TakeBurningLength(rules.HazardArgument, checkCap: false);
        else AffectedByEMP(rules.HazardArgument, checkCap: false);
    }

    public override void PassiveStatusCheck()
    {
        if (BurningCount > 0 && Battle.currentFrame % BattleFrameController.FRAME_SIZE == 0) FireDamage();
        BurningCount = Math.Max(BurningCount - 1, 0);
        if (PoisonCount > 0) PoisonCount--;
        // A lift shares its report with a room, too.
        if (IsPaused && this is not LiftBattleEntity) Room.RoomReport?.empDuration += 1;
        if (Room.constructing) Room.RoomReport?.restingFrames += 1;
        else if (!IsAlive && MaxHp > 0) Room.RoomReport?.brokenFrames += 1;
        else if (IsEmpty) Room.RoomReport?.emptyFrames += 1;
        else if (AssignedPower == 0 && RoomDesign.MaxSystemPower > 0) Room.RoomReport?.unpoweredFrames += 1;
        if (CooldownRemaining > 0) CooldownRemaining--;
    }

    /// <summary>A breach is not among them: it lasts as long as the battle.</summary>
    public override void RunTimers()
    {
        bool wasHindered = IsHindered;
        if (wasHindered) base.RunTimers();
        if (battleEffects != null) CheckRoomBattleEffects(battleEffects);
        if (wasHindered && !IsHindered) WorkAgain();
    }

    /// <summary>What the room is told while it can't listen, it does afterwards.</summary>
    public override void RunCommands()
    {
        if (!CanObey) return;
        for (int i = 0; i < Commands.Count; i++)
            if (Commands[i].Frame > obeyedUntil && Commands[i].Frame <= Battle.currentFrame) RunCommand(Commands[i]);
        obeyedUntil = Battle.currentFrame;
    }

    public override void RunNextFrame()
    {
        if (updateReloadModifier)
        {
            CalculateReloadModifier();
            updateReloadModifier = false;
        }
        if (Battle.currentFrame == BattleCommands.TutorialFrame - 1) CheckTutorial();
        if (IsInService)
        {
            ResetAISkips();
            RunCommands();
            AICheck();
        }
        if (modules.Count > 0) RunModulesActions();
        RunActions();
    }

    public void ResetAISkips()
    {
        skipTargetCommands = 0;
        skipItemCommands = 0;
    }

    /// <summary>Somebody has mended what the pulse did.</summary>
    public void EndPulse()
    {
        if (PauseCount == 0) return;
        PauseCount = 0;
        if (!IsHindered) WorkAgain();
    }

    /// <summary>A pulse or its protection has ended.</summary>
    protected virtual void WorkAgain() { }

    /// <summary>
    /// The player's first battle begins without power, which they learn to give. The server hears of it as of any command, and so a
    /// battle that is taken up again has these already. A lift shares its record with a room, and what is told to one reaches the room.
    /// In the first exam the examiner, whose rooms come after the player's, switches his off, too. Nobody stores that: he goes by the
    /// player's commands.
    /// </summary>
    private void CheckTutorial()
    {
        if (this is LiftBattleEntity) return;
        bool isPupils = ShipBattleEntity == Battle.attackingShipEntity;
        if (isPupils ? !Battle.Rules.IsReplay && Battle.Host.TutorialStep <= TutorialStep.PowerUp && !Battle.HasStoredCommands
            : Battle.CurrentBattle!.MissionDesignId == MissionOffers.BootCamp
                && Battle.attackingShipEntity!.manualCommands.Exists(BattleCommands.IsLesson))
            Battle.AddCommand(this, this, BattleCommandType.SetPower, 0, manual: true, updateServer: isPupils);
    }

    private void RunModulesActions()
    {
        using ListStack<ModuleEntity>.Loan walked = Battle.ModuleLists.Lend(modules);
        foreach (ModuleEntity module in walked)
            if (module.Item?.ItemDesign is { IsDestroyed: false }) module.RunNextFrame();
    }
}
