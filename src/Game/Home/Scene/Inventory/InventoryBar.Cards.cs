using Orvane.Game.Cosmetics;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Orders;
using Orvane.Game.Net.Account;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The cards of the inventory bar under the pointer: sideways the list scrolls, upwards a card comes out of it.</summary>
public sealed partial class InventoryBar
{
    /// <summary>In units of the screen that these distances were chosen for.</summary>
    private const float INVENTORY_DRAG_THRESHOLD_X = 50, INVENTORY_DRAG_THRESHOLD_Y = 50, INVENTORY_DRAG_THRESHOLD_Y_EX = 150;

    private static readonly Vector2 dragReference = new(480, 320);

    private bool beginDrag;
    private Vector2 initDragPos;

    /// <summary>Hears the pointer for the cells of items, in the bar and in the full-screen grid.</summary>
    public void EquipmentInputEvent(OvMainItem stack, PointerMoment type, PointerEvent data)
    {
        if (stack.ItemDesign is not { } design) return;
        CardInputEvent(inventoryEquipmentScroller, type, data, INVENTORY_DRAG_THRESHOLD_X,
            () => ItemOrders.Instance!.OpenItemOptionsMenu(stack), () =>
            {
                if (!ItemRequirements.Allow(design, "You cannot equip this item until the following requirements have been fulfilled:"))
                    return;
                FullInventoryController.instance?.Close();
                Display.hand.Take(design.ItemSubType == ItemSubType.Module ? new StoredModuleLoad(stack) : new ItemLoad(stack));
            });
    }

    public void RoomCardInputEvent(RoomUIEntity card, PointerMoment type, PointerEvent data)
    {
        if (card.inventoryRoomDesign is { } design) CardInputEvent(inventoryRoomScroller, type, data, card.Object!.Box.Size.X,
            () => RoomInfoPopupPanel.Open(design)?.UpdateRoomInfo(design, SkinManager.Instance.GetSkinBySkinId(card.skinId)),
            () => Display.hand.Take(new StoredRoomLoad(card)));
    }

    /// <summary>Crew who are lent to the fleet stay in the bar until the day is over.</summary>
    public void CrewCardInputEvent(CharacterEntity card, PointerMoment type, PointerEvent data)
    {
        if (card.Character is not { } record) return;
        bool isFree = UserManager.stationLogin
            ? FleetRights.Has(static rights => rights.canDeployCrew) : record.IsBorrowedCrew || record.DeploymentExpired;
        CardInputEvent(inventoryCharacterScroller, type, data, INVENTORY_DRAG_THRESHOLD_X, null,
            isFree ? () => Display.hand.Take(new CrewLoad(card)) : null);
    }

    /// <param name="sideways">How far the card may stray from its column on the way out.</param>
    private void CardInputEvent(ScrollArea list, PointerMoment type, PointerEvent data, float sideways, Action? clicked, Action? takeOut)
    {
        // The list ends its own part of a drag in any case.
        if (type is PointerMoment.DragEnd or PointerMoment.Wheel) list.OnPointer(data);
        // A card that has scrolled out of view never hears of the drag's end.
        if (type is PointerMoment.DragEnd or PointerMoment.Down) beginDrag = false;
        if (Display.mouseAttached || MainSceneUIManager.IsLessonRunning || MenuPanelController.IsMenuPanelOpen) return;
        switch (type)
        {
            case PointerMoment.DragStart:
                Display.Deselect(Display.selectedObject);
                initDragPos = data.Pixel - data.Delta;
                beginDrag = true;
                list.OnPointer(data);
                break;
            case PointerMoment.Drag when beginDrag && takeOut != null && LeavesBar(data.Pixel, sideways):
                beginDrag = false;
                SoundManager.Instance.PlaySound("RoomSelection.ogg");
                takeOut();
                break;
            case PointerMoment.Drag when beginDrag: list.OnPointer(data); break;
            case PointerMoment.Click when !beginDrag: clicked?.Invoke(); break;
        }
    }

    private bool LeavesBar(Vector2 pixel, float sideways)
    {
        Vector2 unit = new Vector2(Stage.Screen.Width, Stage.Screen.Height) / dragReference;
        Vector2 way = Vector2.Abs(pixel - initDragPos) / unit;
        float height = (Stage.Screen.Height - pixel.Y) / unit.Y;
        return FullInventoryController.instance is { IsOn: true }
            ? way.Y > INVENTORY_DRAG_THRESHOLD_Y || way.X < sideways && height > INVENTORY_DRAG_THRESHOLD_Y_EX
            : way.X < sideways && height > INVENTORY_DRAG_THRESHOLD_Y;
    }
}
