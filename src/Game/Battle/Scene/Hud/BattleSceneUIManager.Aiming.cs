using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Entities;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>
/// A weapon gets its target: its control, its key or the weapon itself is pressed and then a room of the enemy, or its sign is
/// dragged there.
/// </summary>
public sealed partial class BattleSceneUIManager
{
    private const int ChoiceFlashes = 5, PressFlashes = 1;

    /// <summary>An aim can't be dropped on lower rooms. They have to be pressed.</summary>
    private const int LeastRowsForDrop = 2;

    /// <summary>The player's room that is chosen; in a recorded battle it can be anybody's.</summary>
    public RoomBattleEntity? currentSelectedRoomEntity { get; private set; }

    /// <summary>The weapon whose target the player chooses next. Whoever of the crew is chosen, too, comes first.</summary>
    public RoomBattleEntity? Aiming => MayCommand && SelectedMember == null
        && currentSelectedRoomEntity is { RoomDesign: { } design } room && design.HasFlag(RoomFlags.RequireTarget) ? room : null;

    /// <summary>In the first battle of new captains nothing aims for them.</summary>
    private static bool LearnsToAim => TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep < TutorialStep.BattleEnd;

    /// <summary>Chooses a room, or lets go of it when it was chosen. From its control the player has yet to find it on the ship.</summary>
    public void RoomSelected(RoomBattleEntity? room, bool fromControl = false)
    {
        ShowChoice(currentSelectedRoomEntity, isChosen: false);
        bool isChoice = room != currentSelectedRoomEntity && room != null
            && (IsReplay || (room.CanBeSelected && room.shipEntity == uiShipEntity));
        currentSelectedRoomEntity = isChoice ? room : null;
        if (!isChoice) return;
        ShowChoice(room, isChosen: true);
        Explain(Aiming != null && !IsPowerLocked ? WhySilent(Aiming) : null);
        WeaponListManager.SetRoomTarget(room!, fromControl ? ChoiceFlashes : PressFlashes);
    }

    /// <summary>Chooses the control's room, and shows the enemy to a weapon. A second press lets go of it.</summary>
    public void AimButtonClicked(RoomBattleEntity room)
    {
        if (room.RoomDesign.HasFlag(RoomFlags.RequireTarget)) CancelCrewTarget();
        RoomSelected(room, fromControl: true);
        if (Aiming != null && viewingPlayerShip == (uiShipEntity == attacker)) View(uiShipEntity.enemyShipEntity!);
    }

    /// <summary>The player has pressed a room. False when no weapon waited for it, so that it may mean something else.</summary>
    public bool Aim(RoomBattleEntity room)
    {
        if (Aiming is not { } weapon || !Frames.battleRunning || room.shipEntity == uiShipEntity) return false;
        RoomSelected(null);
        TryTarget(weapon, room);
        return true;
    }

    /// <summary>A press beside all ships. What hangs on the pointer stays there: the player may just have missed a room.</summary>
    public void SpacePressed()
    {
        if (!mouseAttached) ClearInputUI();
        else if (Aiming is { } weapon && Frames.battleRunning) TryTarget(weapon, null);
    }

    /// <summary>Gives the weapon a target, or says that this can't be one.</summary>
    private bool TryTarget(RoomBattleEntity weapon, RoomBattleEntity? room, int leastRows = 1)
    {
        bool isTarget = room != null && room.shipEntity != uiShipEntity && CanBeTarget(room);
        if (isTarget && room!.RoomDesign.Rows >= leastRows)
        {
            ManualTargetRoom(weapon, room);
            Explain(IsPowerLocked ? null : WhySilent(weapon));
            TutorialManager.Instance.StepComplete(TutorialStep.Aim);
            return true;
        }
        SoundManager.Instance.PlaySound("error.ogg");
        Explain(isTarget ? "This room is too low to drop an aim on it. Press it instead."
            : room is { IsInvulnerable: true } ? "This room is protected for a moment. Choose another one."
            : "That can't be a target. Choose another room.");
        TutorialManager.Instance.DropTutorialStep(TutorialStep.Aim);
        return false;
    }

    /// <summary>The sign of a weapon's control is carried to its target.</summary>
    public void BeginAimDrag(RoomBattleEntity weapon)
    {
        TutorialManager.Instance.SetTutorialPanelAlpha(0.5f);
        CancelCrewTarget();
        if (currentSelectedRoomEntity != weapon) AimButtonClicked(weapon);
    }

    /// <summary>Ends the drag of an aim. Dropped on a room's power, it takes the target away.</summary>
    public void StopAimDrag(RoomBattleEntity weapon, Vector2 pixel)
    {
        TutorialManager.Instance.SetTutorialPanelAlpha(1);
        if (Aiming != weapon || !Frames.battleRunning) return;
        SceneObject? below = Stage.DrawList.Pick(pixel);
        if (below?.GetAbove<PowerHandle>() != null)
        {
            RoomSelected(null);
            CancelWeaponTargeting(weapon);
        }
        // A press that trembled is a press. After a miss the weapon still waits for its target.
        else if (below?.GetAbove<WeaponUI>()?.Room != weapon && TryTarget(weapon, RoomAt(pixel), LeastRowsForDrop)) RoomSelected(null);
    }

    /// <summary>
    /// Some weapons would fall silent for good: nothing can hit a room again that is torn open, and whoever wants no more lessons isn't
    /// told to aim.
    /// </summary>
    private void FreeWeapons() => Follow(FindWeaponInVain, weapon =>
    {
        if (weapon == null) return;
        Command(weapon, null, BattleCommandType.SetTarget);
        if (weapon.IsManualTargeting) Explain("The target is torn open. The weapon chooses another one by itself.");
    });

    private RoomBattleEntity? FindWeaponInVain() => !MayCommand || !Frames.battleRunning ? null
        : uiShipEntity.battleRooms.Find(static weapon => weapon is { IsManualTargeting: true, TargetRoom.IsDisabled: true }
            or WeaponRoomEntity { IsLesson: true } && !LearnsToAim);

    /// <summary>Shards of hull and what can't be hurt now are no targets.</summary>
    private static bool CanBeTarget(RoomBattleEntity room) =>
        room is { IsDisabled: false, IsInvulnerable: false, RoomDesign: { } design } && design.Rows * design.Columns >= LeastCells;

    /// <summary>Whoever stands in a room is a part of it here.</summary>
    private RoomBattleEntity? RoomAt(Vector2 pixel) => Stage.DrawList.Pick(pixel)?.GetAbove<EntityPicture>()?.Entity switch
    {
        RoomBattleEntity room => room,
        CharacterBattleEntity member => member.CurrentRoom as RoomBattleEntity,
        _ => null,
    };

    private static void ShowChoice(RoomBattleEntity? room, bool isChosen)
    {
        if (room?.Figure is { roomTargetingOverlay: { } frame } && frame.Exists()) frame.Active = isChosen;
    }
}
