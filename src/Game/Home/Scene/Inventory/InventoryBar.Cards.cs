using Orvane.Game.Cosmetics;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The cards of the inventory bar under the pointer: within it a drag scrolls the list, out of it the card comes along.</summary>
public sealed partial class InventoryBar
{
    /// <summary>
    /// How far aside a drag may lead and still takes its card out, and how far up or down it takes one out of the grid, on a screen of
    /// this size.
    /// </summary>
    private const float Aside = 50, OutOfGrid = 50, ScreenWidth = 480, ScreenHeight = 320;

    private bool beginDrag;
    private Vector2 initDragPos;

    /// <summary>Hears the pointer for the cells of items, in the bar and in the full-screen grid.</summary>
    public void EquipmentInputEvent(OvMainItem stack, PointerMoment type, PointerEvent data)
    {
        if (MainSceneUIManager.IsHeldByLesson(type) || stack.ItemDesign is not { } design) return;
        CardInputEvent(type, data,
            () => ItemDeeds.Instance!.OpenItemOptionsMenu(stack), () =>
            {
                if (!ItemRequirements.Allow(design, "You cannot equip this item until the following requirements have been fulfilled:"))
                    return;
                Display.hand.Take(design.ItemSubType == ItemSubType.Module ? new StoredModuleLoad(stack) : new ItemLoad(stack));
            });
    }

    public void RoomCardInputEvent(RoomUIEntity card, PointerMoment type, PointerEvent data)
    {
        if (MainSceneUIManager.IsHeldByLesson(type) || card.inventoryRoomDesign is not { } design) return;
        CardInputEvent(type, data,
            () => RoomInfoPopupPanel.Open(design)?.UpdateRoomInfo(design, SkinManager.Instance.GetSkinBySkinId(card.skinId),
                "Drag it aboard to use it.".Translate()),
            () =>
            {
                SoundManager.Instance.PlaySound("RoomSelection.ogg");
                if (FleetRights.Allow(HelmDeed.MoveRooms)) Display.hand.Take(new StoredRoomLoad(card));
            }, card.Object!.Box.Size.X);
    }

    public void CrewCardInputEvent(CharacterEntity card, PointerMoment type, PointerEvent data)
    {
        if (card.Character is { } record) CardInputEvent(type, data, null, () =>
        {
            if (MayBoard(record)) Display.hand.Take(new CrewLoad(card));
        });
    }

    /// <summary>Crew who are lent to the fleet stay in the bar until they come back. The player is told.</summary>
    private static bool MayBoard(OvCharacter member)
    {
        if (!FleetRights.Allow(HelmDeed.DeployCrew)) return false;
        if (My.Place.Berths.AreLent || member.IsBorrowedCrew || member.DeploymentExpired) return true;
        AlertController.ShowAlert("Expedition".Translate(),
            "{0} is with the fleet for another {1}.".Translate(member.CharacterName, member.DeploymentDate + CrewLeave.LoanTime - My.Now),
            isError: true);
        return false;
    }

    private void CardInputEvent(PointerMoment type, PointerEvent data, Action? clicked, Action takeOut, float aside = Aside)
    {
        if (data.Target?.GetAbove<ScrollArea>() is not { } list) return;
        // The list ends its own part of a drag in any case.
        if (type is PointerMoment.DragEnd or PointerMoment.Wheel) list.OnPointer(data);
        // A card that has scrolled out of view never hears of the drag's end.
        if (type is PointerMoment.DragEnd or PointerMoment.Down) beginDrag = false;
        if (Display.mouseAttached || MenuPanelController.IsMenuPanelOpen) return;
        switch (type)
        {
            case PointerMoment.DragStart:
                Display.Deselect();
                beginDrag = true;
                initDragPos = data.Pixel;
                list.OnPointer(data);
                break;
            case PointerMoment.Drag when beginDrag && TakesOut(list, data.Pixel, aside):
                beginDrag = false;
                takeOut();
                break;
            case PointerMoment.Drag when beginDrag: list.OnPointer(data); break;
            case PointerMoment.Click when !beginDrag: clicked?.Invoke(); break;
        }
    }

    /// <summary>Whoever draws far aside means the list, if there is more of it.</summary>
    private bool TakesOut(ScrollArea list, Vector2 pixel, float aside)
    {
        FullInventoryController shelf = FullInventoryController.instance!;
        Vector2 way = Vector2.Abs(pixel - initDragPos);
        if (shelf.IsOn && way.Y > OutOfGrid / ScreenHeight * Stage.Screen.Height) return true;
        Box bar = shelf.inventoryFrame.Box;
        return pixel.Y < Vector2.Transform(new(0, bar.Rect.Top), bar.ToScreen).Y
            && (way.X < aside / ScreenWidth * Stage.Screen.Width
                || !shelf.IsOn && list.Content.Box.Size.X <= list.Box.Size.X);
    }
}
