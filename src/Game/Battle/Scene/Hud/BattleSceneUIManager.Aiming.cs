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
    /// <summary>An aim can't be dropped on lower rooms. They have to be pressed.</summary>
    private const int LeastRowsForDrop = 2;

    /// <summary>In the first battle of new captains nothing aims for them.</summary>
    private static bool LearnsToAim =>
        TutorialManager.tutorialing && TutorialManager.Instance is { IsLeftAlone: false, CurrentStep: < TutorialStep.BattleEnd };

    /// <summary>The player has pressed a room. False when no weapon waited for it, so that it may mean something else.</summary>
    public bool Aim(RoomBattleEntity room)
    {
        if (ChosenWeapon is not { } weapon || !Frames.battleRunning || room.shipEntity == uiShipEntity) return false;
        RoomSelected(null);
        TryTarget(weapon, room);
        return true;
    }

    /// <summary>Gives the weapon a target, or says that this can't be one.</summary>
    private bool TryTarget(RoomBattleEntity weapon, RoomBattleEntity? room, int leastRows = 1)
    {
        bool isTarget = room != null && room.shipEntity != uiShipEntity && CanBeTarget(room);
        if (isTarget && room!.RoomDesign.Rows >= leastRows)
        {
            ManualTargetRoom(weapon, room);
            Explain(() => IsPowerLocked ? null : WhySilent(weapon));
            TutorialManager.Instance.StepComplete(TutorialStep.Aim);
            return true;
        }
        SoundManager.Instance.PlaySound("error.ogg");
        Explain(isTarget ? "This room is only one deck high. Click it instead."
            : room is { IsInvulnerable: true } ? "This room is protected for a moment."
            : "That can't be a target.");
        TutorialManager.Instance.DropTutorialStep(TutorialStep.Aim);
        return false;
    }

    /// <summary>The sign of a weapon's control is carried to its target.</summary>
    public void BeginAimDrag(RoomBattleEntity weapon)
    {
        TutorialManager.Instance.SetTutorialPanelAlpha(0.5f);
        if (aimed != weapon) AimButtonClicked(weapon);
    }

    /// <summary>Ends the drag of an aim. Dropped on a control's picture, it takes the target away.</summary>
    public void StopAimDrag(RoomBattleEntity weapon, Vector2 pixel)
    {
        TutorialManager.Instance.SetTutorialPanelAlpha(1);
        if (Aiming != weapon || !Frames.battleRunning) return;
        SceneObject? below = Stage.DrawList.Pick(pixel);
        WeaponUI? control = below?.GetAbove<WeaponUI>();
        if (control != null && control.powerControlIconFrame == below!.GetAbove<PowerHandle>()) CancelWeaponTargeting(weapon);
        // A press that trembled is a press. After a miss the weapon still waits for its target.
        else if (control?.Room != weapon && TryTarget(weapon, RoomAt(pixel), LeastRowsForDrop)) RoomSelected(null);
    }

    /// <summary>
    /// Some weapons would fall silent for good: nothing can hit a room again that is torn open, and whoever wants no more lessons isn't
    /// told to aim.
    /// </summary>
    private void FreeWeapons() => Follow(FindWeaponInVain, weapon =>
    {
        if (weapon == null) return;
        if (weapon is WeaponRoomEntity { IsLesson: true }) GivePowerBack();
        Command(weapon, null, BattleCommandType.SetTarget);
        if (weapon.IsManualTargeting) Explain("The target is torn open. The weapon chooses another one by itself.");
    });

    /// <summary>The first lesson took it from all rooms, the second one from the engine, for a laser that may be full.</summary>
    private void GivePowerBack()
    {
        foreach (RoomBattleEntity room in uiShipEntity.battleRooms)
            if (CanTakePower(room))
                Command(room, room, BattleCommandType.SetPower, room.AvailableSystemPower);
    }

    private RoomBattleEntity? FindWeaponInVain() => !MayCommand || !Frames.battleRunning ? null
        : uiShipEntity.battleRooms.Find(static weapon => weapon is WeaponRoomEntity { IsAimedInVain: true }
            or WeaponRoomEntity { IsLesson: true } && !LearnsToAim);

    /// <summary>Shards of hull and what can't be hurt now are no targets.</summary>
    private static bool CanBeTarget(RoomBattleEntity room) =>
        room is { IsDisabled: false, IsInvulnerable: false, RoomDesign: { } design } && design.Rows * design.Columns >= LeastCells;

    /// <summary>Whoever is in a room is a part of it here. Their sign may hang in front of another one.</summary>
    private RoomBattleEntity? RoomAt(Vector2 pixel)
    {
        SceneObject? below = Stage.DrawList.Pick(pixel);
        return below?.GetAbove<EntityPicture>()?.Entity switch
        {
            RoomBattleEntity room => room,
            CharacterBattleEntity member when below == member.Figure!.container => member.CurrentRoom,
            CharacterBattleEntity member => Stage.DrawList.Where(drawn => drawn.Covers(pixel))
                .Select(static drawn => drawn.Target?.GetAbove<EntityPicture>()?.Entity).OfType<RoomBattleEntity>()
                .LastOrDefault(member.CurrentRoom),
            _ => null,
        };
    }
}
