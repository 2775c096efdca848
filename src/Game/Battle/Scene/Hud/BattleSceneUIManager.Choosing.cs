using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Figures;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>
/// What each press chooses and what it lets go of. A room and somebody of the crew can be chosen at once: the member goes to the next room
/// that is pressed, and a weapon aims at it only when they stand there already.
/// </summary>
public sealed partial class BattleSceneUIManager
{
    private const int ChoiceFlashes = 5, PressFlashes = 1;
    private const float BorderSeconds = 0.1f;

    private static readonly Color free = ColorHelper.Lime;

    /// <summary>The weapon that was chosen by its aim: one more press there lets go of it.</summary>
    private RoomBattleEntity? aimed;

    /// <summary>The room was chosen by its power. A weapon can be aimed then, too, but needn't when it has a target.</summary>
    private bool isChosenForPower;

    /// <summary>The player's room that is chosen; in a recorded battle it can be anybody's.</summary>
    public RoomBattleEntity? currentSelectedRoomEntity { get; private set; }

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

    /// <summary>The weapon whose target the player chooses next.</summary>
    public RoomBattleEntity? Aiming => SelectedMember == null ? ChosenWeapon : null;

    /// <summary>Something hangs on the pointer: a weapon's aim, or where somebody of the crew shall go.</summary>
    public bool mouseAttached => Aiming != null || SelectedMember != null;

    private RoomBattleEntity? ChosenWeapon => MayCommand && currentSelectedRoomEntity is { RoomDesign: { } design } room
        && design.HasFlag(RoomFlags.RequireTarget) ? room : null;

    /// <summary>
    /// The player can send the member somewhere. Enemies don't obey them, nor do androids, who only follow the orders that they were made
    /// with.
    /// </summary>
    public bool TakesCommands(CharacterBattleEntity member) =>
        MayCommand && Frames.battleRunning && member is { touchAble: true, IsAlive: true } && member.shipEntity == uiShipEntity;

    /// <summary>A press on a room of either ship.</summary>
    public void RoomMouseEvent(RoomBattleEntity room)
    {
        if (SelectedMember is { } member && member.CurrentRoom != room) RoomSelected(null);
        RoomPressed(room);
        Send(room);
        // What can be chosen shows its reach for as long as it is.
        if (room.RoomDesign.RoomType == RoomType.AntiCraft && !CanBeChosen(room)) room.Figure?.ToggleRangeMarker();
    }

    /// <summary>What the pointer does on somebody of either ship's crew.</summary>
    public void CrewMouseEvent(CharacterBattleEntity member, PointerEvent data)
    {
        // Also whoever only watches chooses rooms.
        if ((!MayCommand || !Frames.battleRunning) && (currentSelectedRoomEntity == null || data.Moment != PointerMoment.Click)) return;
        switch (data.Moment)
        {
            // While a room is chosen, a click on somebody means their room.
            case PointerMoment.Click when currentSelectedRoomEntity != null && RoomAt(data.Pixel) is { } room:
                RoomPressed(room);
                break;
            case PointerMoment.Click when TakesCommands(member): CrewPressed(member); break;
            case PointerMoment.Click when SelectedMember != null: CancelCrewTarget(); break;
            case PointerMoment.Click when member.currentShip != uiShipEntity: ExplainWeapons(); break;
            case PointerMoment.DragStart: SelectMember(member); break;
            case PointerMoment.DragEnd when data.IsCanceled: CancelCrewTarget(); break;
            case PointerMoment.DragEnd:
                if (Send(RoomAt(data.Pixel))) RoomSelected(null);
                break;
        }
    }

    /// <summary>Somebody is pressed, on the ship or in the list. A second press lets go of them.</summary>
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
        member.Figure?.PlayVoice(member.Character?.CharacterDesign?.TapSoundFileId);
    }

    /// <summary>
    /// The power of a room's control, so that the player finds the room on the ship and a weapon can be aimed. Not while it is broken or
    /// stunned.
    /// </summary>
    public void PowerPressed(RoomBattleEntity room)
    {
        if (room == currentSelectedRoomEntity || room.Hp <= 0 || room.PauseCount >= 1) return;
        RoomSelected(room, fromControl: true);
        isChosenForPower = true;
    }

    /// <summary>The aim or the key of a control. A weapon is aimed, however it was chosen before, and sees the enemy.</summary>
    public void AimButtonClicked(RoomBattleEntity room)
    {
        if (aimed != room && room.RoomDesign.HasFlag(RoomFlags.RequireTarget)) LetGo();
        RoomSelected(room, fromControl: true);
        aimed = Aiming;
        if (aimed != null && viewingPlayerShip == (uiShipEntity == attacker)) View(uiShipEntity.enemyShipEntity!);
    }

    /// <summary>A press beside all rooms. What hangs on the pointer stays there: the player may just have missed a room.</summary>
    public void SpacePressed()
    {
        if (!mouseAttached) ClearInputUI();
        else if (Aiming is { } weapon && Frames.battleRunning) TryTarget(weapon, null);
    }

    /// <summary>Chooses a room, or lets go of it when it was chosen. From its control the player has yet to find it on the ship.</summary>
    public void RoomSelected(RoomBattleEntity? room, bool fromControl = false)
    {
        ShowChoice(currentSelectedRoomEntity, isChosen: false);
        bool isChoice = room != currentSelectedRoomEntity && room != null && CanBeChosen(room);
        currentSelectedRoomEntity = isChoice ? room : null;
        aimed = null;
        isChosenForPower = false;
        if (!isChoice) return;
        ShowChoice(room, isChosen: true);
        Explain(() => Aiming != null && !IsPowerLocked ? WhySilent(Aiming) : null);
        WeaponListManager.SetRoomTarget(room!, fromControl ? ChoiceFlashes : PressFlashes);
    }

    public void CancelCrewTarget()
    {
        SelectedMember?.Figure?.BorderColorTo(free, BorderSeconds);
        SelectedMember = null;
    }

    /// <summary>Lets go of the chosen room and crew member.</summary>
    public void LetGo()
    {
        RoomSelected(null);
        CancelCrewTarget();
    }

    /// <summary>Lets go of all that the player was about to do.</summary>
    public void ClearInputUI()
    {
        LetGo();
        weaponsAmmoSelectionPanel.CloseAmmoSelectionPanel();
    }

    private bool CanBeChosen(RoomBattleEntity room) => IsReplay || (room.CanBeSelected && room.shipEntity == uiShipEntity);

    /// <summary>The chosen weapon aims at the room, or the room itself is chosen.</summary>
    private void RoomPressed(RoomBattleEntity room)
    {
        if (Aim(room)) return;
        RoomSelected(room);
        if (SelectedMember == null && MayCommand && Frames.battleRunning && room.shipEntity != uiShipEntity) ExplainWeapons();
    }

    private void SelectMember(CharacterBattleEntity member)
    {
        CancelCrewTarget();
        if (!TakesCommands(member)) return;
        SelectedMember = member;
        reason = null;
    }

    private void ExplainWeapons() => Explain("Choose one of your weapons first.");

    private static void ShowChoice(RoomBattleEntity? room, bool isChosen)
    {
        if (room?.Figure is { roomTargetingOverlay: { } frame } && frame.Exists()) frame.Active = isChosen;
        if (room?.RoomDesign.RoomType == RoomType.AntiCraft) room.Figure?.ToggleRangeMarker(isChosen);
    }
}
