using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What the player tells rooms and crew. The battle judges each command when its frame comes.</summary>
public sealed partial class BattleSceneUIManager
{
    private const int LeastCells = 2, TargetFlashes = 15;
    private const TutorialStep WeaponsTaught = TutorialStep.Aim;

    /// <summary>What the player has asked for last, and how many units up or down since the press began.</summary>
    private int newAssignedPower, powerWay;

    /// <summary>The tutorial has yet to show how power is moved.</summary>
    private static bool IsPowerLocked => TutorialManager.Instance is { ScreenLock: true, CurrentStep: <= WeaponsTaught };

    /// <summary>One unit more or less than the room has now.</summary>
    public void OnPowerClick(RoomBattleEntity room, int delta)
    {
        PowerControlBeginDrag(room);
        ChangePower(room, delta);
        PowerControlEndDrag();
    }

    public void PowerControlBeginDrag(RoomBattleEntity room)
    {
        newAssignedPower = room.AssignedPower;
        powerWay = 0;
    }

    /// <summary>A drag asks for one unit after the other. It ends where the room is full, and nobody needs to be told.</summary>
    public void PowerControlDrag(RoomBattleEntity room, int delta) => ChangePower(room, delta, untold: IsFull);

    public void PowerControlEndDrag()
    {
        // While the battle stands still, a room that is full or busy stays so: the player has learned it all the same.
        if (powerWay > 0)
        {
            if (TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep == TutorialStep.AdvanceBattleIncreaseLaserPower)
                GivePowerBack();
            TutorialManager.Instance.StepComplete(TutorialStep.PowerUp);
            TutorialManager.Instance.StepComplete(TutorialStep.AdvanceBattleIncreaseLaserPower);
        }
        else if (powerWay < 0) TutorialManager.Instance.StepComplete(TutorialStep.AdvanceBattleReduceEngine);
    }

    /// <summary>Power lies idle, and the room could use it.</summary>
    public bool CanTakePower(RoomBattleEntity room) => WhyNoMorePower(room) == null;

    /// <summary>The weapon chooses by itself again.</summary>
    public void CancelWeaponTargeting(RoomBattleEntity weapon)
    {
        if (!Frames.battleRunning) return;
        SoundManager.Click();
        Command(weapon, null, BattleCommandType.SetTarget);
        TutorialManager.Instance.DropTutorialStep(TutorialStep.Aim);
    }

    /// <summary>A second press closes the choice of ammunition.</summary>
    public void OpenAmmoSelectionPanel(WeaponUI control)
    {
        SoundManager.Click();
        weaponsAmmoSelectionPanel.Toggle(control);
    }

    /// <summary>Loads a room; 0 unloads it.</summary>
    public void SetItem(RoomBattleEntity room, int itemDesignId) => Command(room, room, BattleCommandType.SetItem, itemDesignId);

    private void ChangePower(RoomBattleEntity room, int delta, string? untold = null)
    {
        if (!Frames.battleRunning || IsPowerLocked) return;
        powerWay += delta;
        if (delta > 0 && WhyNoMorePower(room) is { } refusal && refusal != untold) Explain(() => WhyNoMorePower(room));
        if (!room.IsAlive || room.PauseCount >= 1 || !room.CanSetPower) return;
        int wanted = Math.Clamp(newAssignedPower + delta, 0, (int)room.VisualHp);
        // A command that moves nothing would end the ship's orders about power all the same, also for whoever only chooses a weapon.
        if (wanted == newAssignedPower || (delta > 0 && uiShipEntity.TotalPowerAvailable < 1)) return;
        newAssignedPower = wanted;
        Command(room, room, BattleCommandType.SetPower, newAssignedPower);
        if (delta > 0 && reason == IsUnpowered) reason = null;
    }

    private void ManualTargetRoom(GameEntity actor, RoomBattleEntity target)
    {
        SoundManager.Instance.PlaySound("locked.ogg");
        Command(actor, target, BattleCommandType.SetTarget);
        WeaponListManager.SetRoomTarget(target, TargetFlashes);
    }

    private void Command(GameEntity actor, GameEntity? target, BattleCommandType type, int parameter = 0) =>
        Frames.AddCommand(actor, target, type, parameter, manual: true, updateServer: true);
}
