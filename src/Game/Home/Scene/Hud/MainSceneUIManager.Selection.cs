using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>What the player chooses and carries.</summary>
public partial class MainSceneUIManager
{
    /// <summary>The frame around what is chosen; what is carried hangs on it.</summary>
    public SceneObject selectionHighlight = null!;

    public SceneObject rebuildAmmoButton = null!;
    public CharacterMainEntity? selectedCharacter;

    /// <summary>For all crew members at home, in rooms and in the inventory. A tap opens their profile.</summary>
    public void CrewInputEvent(SceneObject crew, PointerMoment type, PointerEvent data)
    {
        if (type != PointerMoment.Click || mouseAttached || MenuPanelController.IsMenuPanelOpen) return;
        if (EntityPicture.Of<CharacterMainEntity>(crew) is not { } member) return;
        Pending.Note();
        selectedCharacter = member;
        OpenCharacterProfileMenu();
    }

    /// <summary>The same for rooms. A tap opens what the room is there for, or tells what it is.</summary>
    public void RoomInputEvent(SceneObject room, PointerMoment type, PointerEvent data)
    {
        if (type != PointerMoment.Click || mouseAttached || MenuPanelController.IsMenuPanelOpen) return;
        if (EntityPicture.Of<RoomEntity>(room) is not RoomMainEntity { Room: { Locked: false, RoomDesign: { } design } record } entity) return;
        Pending.Note();
        selectedRoom = entity;
        if (record.RoomStatus != RoomStatus.Normal) OpenRoomProfileMenu();
        else if (design.RoomType == RoomType.Research) ShowResearchMenu();
        else if (design.IsAmmoRoom) ShowAmmoCraftingMenu();
        else OpenRoomProfileMenu();
    }

    public void ModuleInputEvent(SceneObject module, PointerMoment type, PointerEvent data) => Pending.Note();

    public void EquipmentInputEvent(SceneObject item, PointerMoment type, PointerEvent data) => Pending.Note();

    /// <summary>Builds the rooms of the player's ship, and the cards of those that are stored.</summary>
    public void CreateRooms(ShipEntity playerShipEntity, Action<ShipEntity> del, bool createSmoke) => RoomManager.Instance.CreateRendererRooms(
        false, playerShipEntity, del, RoomInputEvent, inventoryRoomList, createSmoke, true);

    public void DeselectDelegate()
    {
        if (selectedObject != null) Deselect(selectedObject);
    }

    /// <summary>Nothing is chosen any more.</summary>
    public void Deselect(SceneObject? selected)
    {
        if (selected != null) Pending.Note();
        selectedObject = null;
        selectionHighlight.Active = false;
    }

    /// <summary>Takes off the pointer what it carries.</summary>
    public void ClearMouseAttachments() => SharedManager.Instance.DestroyAllChildObjects(selectionHighlight);

    /// <summary>Shows how a crew member leaves through the airlock.</summary>
    public void EjectCrew(CharacterEntity character) => Pending.Note();

    /// <summary>
    /// Takes what all rooms have produced. With a server call the server is asked, otherwise it is known already; the action
    /// runs at the end.
    /// </summary>
    public void CollectAllResources(Action? endAction, bool animate, bool serverCall)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    /// <summary>Shows the button that fills up all ammunition if there is something to fill, and says whether.</summary>
    public bool CheckRearm() => rebuildAmmoButton.Active =
        ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.CollectAll) is { ResearchDesign.Argument: > 1 } && PlayerShip.IsRearmAvailable();

    private void RearmCompleteDelegate(List<OvMainRoom> rooms, List<OvMainItem> items)
    {
        foreach (OvMainItem item in items) RefreshEquipmentInInventory(item);
        CheckRearm();
    }
}
