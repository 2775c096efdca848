using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>Somebody of the crew is sent to a room: pressed and then the room, or dragged there.</summary>
public sealed partial class BattleSceneUIManager
{
    private const float BorderSeconds = 0.1f;

    private static readonly Color free = ColorHelper.Lime;

    /// <summary>The crew member who gets the player's next command.</summary>
    public CharacterBattleEntity? SelectedMember
    {
        get;
        private set
        {
            field?.isSelected = false;
            field = value;
            field?.isSelected = true;
        }
    }

    /// <summary>
    /// The player can send the member somewhere. Enemies don't obey them, nor do androids, who only follow the orders that they were made
    /// with.
    /// </summary>
    public bool TakesCommands(CharacterBattleEntity member) =>
        MayCommand && Frames.battleRunning && member is { touchAble: true, IsAlive: true } && member.shipEntity == uiShipEntity;

    /// <summary>What the pointer does on somebody of either ship's crew.</summary>
    public void CrewMouseEvent(CharacterBattleEntity member, PointerEvent data)
    {
        // Also whoever only watches chooses rooms.
        if ((!MayCommand || !Frames.battleRunning) && (currentSelectedRoomEntity == null || data.Moment != PointerMoment.Click)) return;
        switch (data.Moment)
        {
            // While a room is chosen, a click on somebody means the room that they stand in.
            case PointerMoment.Click when currentSelectedRoomEntity != null && member.CurrentRoom is RoomBattleEntity room:
                RoomChosen(room);
                break;
            case PointerMoment.Click when TakesCommands(member): CrewPressed(member); break;
            case PointerMoment.Click when SelectedMember != null: CancelCrewTarget(); break;
            case PointerMoment.Click when member.currentShip != uiShipEntity: ExplainWeapons(); break;
            case PointerMoment.DragStart: SelectMember(member); break;
            case PointerMoment.DragEnd:
                if (Send(RoomAt(data.Pixel))) RoomSelected(null);
                break;
        }
    }

    /// <summary>A press on a room of either ship.</summary>
    public void RoomMouseEvent(RoomBattleEntity room)
    {
        RoomPressed(room);
        if (room.RoomDesign.RoomType == RoomType.AntiCraft) room.Figure?.ToggleRangeMarker();
    }

    private void RoomPressed(RoomBattleEntity room)
    {
        if (SelectedMember != null)
        {
            // Where somebody is sent the player can see to the power, too.
            if (room != currentSelectedRoomEntity) RoomSelected(room);
            Send(room);
        }
        else RoomChosen(room);
    }

    private void RoomChosen(RoomBattleEntity room)
    {
        if (Aim(room)) return;
        RoomSelected(room);
        if (MayCommand && Frames.battleRunning && room.shipEntity != uiShipEntity) ExplainWeapons();
    }

    private void ExplainWeapons() => Explain("Choose one of your weapons first.");

    public void CancelCrewTarget()
    {
        SelectedMember?.Figure?.BorderColorTo(free, BorderSeconds);
        SelectedMember = null;
    }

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

    /// <summary>A second press lets go of the member.</summary>
    public void CrewPressed(CharacterBattleEntity member)
    {
        if (!TakesCommands(member)) return;
        if (member == SelectedMember)
        {
            CancelCrewTarget();
            return;
        }
        RoomSelected(null);
        SelectMember(member);
        member.Figure?.BorderColorTo(Color.White, BorderSeconds);
        PlayVoice(member, member.Character?.CharacterDesign?.TapSoundFileId);
    }

    private void SelectMember(CharacterBattleEntity member)
    {
        CancelCrewTarget();
        if (!TakesCommands(member)) return;
        SelectedMember = member;
        Explain(null);
    }

    /// <summary>Sends the chosen member to a room. False when they can't go there, which is said.</summary>
    private bool Send(RoomBattleEntity? room)
    {
        if (SelectedMember is not { } member || !Frames.battleRunning) return false;
        CancelCrewTarget();
        if (room == null || room == member.CurrentRoom)
            member.Figure?.ShowDialogWithMessage(room == null ? CrewFigure.SPACE : CrewFigure.SAME_ROOM);
        else if (!CanBeEntered(room, member)) Explain("Nobody can go there.");
        else if (!member.HasWayTo(room)) member.Figure?.ShowDialogWithMessage(CrewFigure.NO_PATH);
        else
        {
            PlayVoice(member, member.Character?.CharacterDesign?.ActionSoundFileId);
            ManualTargetRoom(member, room);
            if (room.shipEntity == uiShipEntity || uiShipEntity.OvShip!.HasRoomOfType(RoomType.Teleport) || member.CanBoardAtOnce)
                return true;
            Explain("Without a Teleport room nobody can board.");
            TutorialManager.Instance.ShowTip(TutorialTip.DragCrewToTeleport);
            return true;
        }
        return false;
    }

    private static bool CanBeEntered(RoomBattleEntity room, CharacterBattleEntity member) =>
        room is { IsDisabled: false, RoomDesign: { } design } && design.Rows * design.Columns >= LeastCells
        && (!room.IsInvulnerable || member.shipEntity == room.shipEntity);

    private static void PlayVoice(CharacterBattleEntity member, int? soundFileId)
    {
        if (soundFileId is > 0 and var file && member.Object is { } figure) SoundManager.Instance.PlaySound(file, figure.Box.WorldPosition);
    }
}
