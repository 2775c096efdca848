using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>Somebody of the crew is sent to a room: pressed and then the room, or dragged there.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>The chosen member's sign.</summary>
    public void CrewSignPressed(SceneObject crew)
    {
        if (EntityPicture.Of<CharacterBattleEntity>(crew) is { } member) UsePower(member);
    }

    /// <summary>Uses the member's power, and chooses nobody.</summary>
    public void UsePower(CharacterBattleEntity member)
    {
        member.SuperPowerPressed();
        CancelCrewTarget();
    }

    /// <summary>Sends the chosen member to a room. False when they can't go there, which is said.</summary>
    private bool Send(RoomBattleEntity? room)
    {
        if (SelectedMember is not { } member || !Frames.battleRunning) return false;
        CancelCrewTarget();
        // Whoever will leave as soon as they can may be told to stay.
        if (room == null || (room == member.CurrentRoom && member.preferredTargetRoom == null))
            member.Figure?.ShowDialogWithMessage(room == null ? CrewFigure.SPACE : CrewFigure.SAME_ROOM);
        else if (!CanBeEntered(room, member)) Explain("Nobody can go there.");
        else if (room.shipEntity != uiShipEntity && member is { IsOnAnotherShip: false, CanBoardAtOnce: false }
            && !uiShipEntity.OvShip!.HasRoomOfType(RoomType.Teleport))
        {
            Explain("Without a Teleport room nobody can board.");
            TutorialManager.Instance.ShowTip(TutorialTip.DragCrewToTeleport);
        }
        else if (!member.HasWayTo(room)) member.Figure?.ShowDialogWithMessage(CrewFigure.NO_PATH);
        else
        {
            member.Figure?.PlayVoice(member.Character?.CharacterDesign?.ActionSoundFileId);
            ManualTargetRoom(member, room);
            return true;
        }
        return false;
    }

    private static bool CanBeEntered(RoomBattleEntity room, CharacterBattleEntity member) =>
        room is { IsDisabled: false, RoomDesign: { } design } && design.Rows * design.Columns >= LeastCells
        && (!room.IsInvulnerable || member.shipEntity == room.shipEntity);
}
