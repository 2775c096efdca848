using Orvane.Game.Entities;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>A module comes out of the inventory and into a room.</summary>
public sealed class StoredModuleLoad(OvMainItem item) : HoveringLoad
{
    private const string InUse = "All items of this type are currently in use!";

    public override bool IsGone => item.Quantity < 1;

    public override void Drop()
    {
        if (item.QuantityAvailable < 1) AlertController.ShowAlert("Error".Translate(), InUse.Translate(), isError: true);
        else if (Hovered?.Room is not { } room || !My.Place.Facilities.TakesModules(room)) ItemDeeds.Instance?.AskToEjectItem(item);
        else if (ModulePlaces.Refuse(room) is { } refusal) AlertController.ShowAlert("Module".Translate(), refusal, isError: true);
        else
        {
            room.ModuleItems = [.. room.ModuleItems, item];
            RoomManager.Instance.UpdateItemsForRoom(room.RoomId, room.ModuleItemIdsString);
            ModuleLoad.SoundOf(item.ItemDesign!, Hovered);
        }
    }

    public override void Return() { }

    protected override SceneObject Show() => Highlight.AddPicture("Module", item.ItemDesign!.ImageSprite, "SelectionCanvas").Object;

    protected override Prospect HoverOver(RoomMainEntity? room)
    {
        if (item.QuantityAvailable < 1) return Prospect.Bad(InUse.Translate());
        if (room?.Room is not { } record) return WayOut;
        return ModuleLoad.Refuse(record) is { } refusal ? Prospect.Bad(refusal) : Prospect.Good(record.RoomName);
    }
}
