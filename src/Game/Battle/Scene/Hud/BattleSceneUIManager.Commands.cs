using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What the player tells the rooms. The battle judges each command when its frame comes.</summary>
public sealed partial class BattleSceneUIManager
{
    private const int LeastTargetCells = 2;

    /// <summary>The room whose target the player chooses next.</summary>
    public RoomBattleEntity? Aiming { get; private set; }

    /// <summary>A second press lets go of it.</summary>
    public void AimButtonClicked(RoomBattleEntity room)
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        Aiming = Aiming == room ? null : room;
        if (Aiming != null) View(uiShipEntity.enemyShipEntity!);
    }

    /// <summary>The player has chosen a room of a ship. False when no weapon waited for it, so that it may mean something else.</summary>
    public bool Aim(RoomBattleEntity room)
    {
        if (Aiming is not { } weapon || !Frames.battleRunning || room.shipEntity == uiShipEntity) return false;
        Aiming = null;
        if (room is { IsDisabled: true } or { IsInvulnerable: true } || room.RoomDesign is not { } design || design.Rows * design.Columns < LeastTargetCells) return true;
        SoundManager.Instance.PlaySound("locked.ogg");
        Command(weapon, room, BattleCommandType.SetTarget);
        return true;
    }

    /// <summary>One unit more or less than the room has now.</summary>
    public void OnPowerClick(RoomBattleEntity room, int delta)
    {
        if (!Frames.battleRunning || room.PauseCount >= 1 || !room.CanSetPower) return;
        Command(room, room, BattleCommandType.SetPower, Math.Clamp(room.AssignedPower + delta, 0, (int)room.VisualHp));
    }

    /// <summary>Lets go of all that the player was about to do.</summary>
    public void ClearInputUI()
    {
        Aiming = null;
        CloseAmmoSelectionPanel();
    }

    private void Command(GameEntity actor, GameEntity? target, BattleCommandType type, int parameter = 0) =>
        Frames.AddCommand(actor, target, type, parameter, manual: true, updateServer: true);
}
