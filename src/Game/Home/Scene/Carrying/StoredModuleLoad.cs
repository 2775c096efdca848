using Orvane.Game.Entities;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>A module comes out of the inventory and into a room.</summary>
public sealed class StoredModuleLoad(OvMainItem item) : HoveringLoad
{
    private const string TooLow = "This room is too low for a module.";

    private RoomMainEntity? goal;

    public override void Drop()
    {
        base.Drop();
        if (item.QuantityAvailable < 1)
            AlertController.ShowAlert(item.ItemDesign!.ItemDesignName, "All items of this type are currently in use!".Translate(), isError: true);
        else if (Hovered == null) ItemDeeds.Instance?.AskToEjectItem(item);
        else if (goal?.Room is not { } room) AlertController.ShowAlert("Module".Translate(), TooLow.Translate(), isError: true);
        else if (ModulePlaces.Refuse(room) is { } refusal) AlertController.ShowAlert("Module".Translate(), refusal, isError: true);
        else
        {
            room.ModuleItems = [.. room.ModuleItems, item];
            RoomManager.Instance.UpdateItemsForRoom(room.RoomId, room.ModuleItemIdsString);
            ModuleLoad.SoundOf(item.ItemDesign!, goal);
        }
    }

    public override void Return() { }

    protected override SceneObject Show() => Highlight.AddPicture("Module", item.ItemDesign!.ImageSprite, "SelectionCanvas").Object;

    protected override Prospect HoverOver(RoomMainEntity? room)
    {
        goal = room is { RoomDesign.Rows: > 1 } ? room : null;
        if (item.QuantityAvailable < 1) return Prospect.Bad("All items of this type are currently in use!".Translate());
        if (room == null) return Prospect.Bad("Throw it out?".Translate());
        if (goal?.Room is not { } record) return Prospect.Bad(TooLow.Translate());
        return ModulePlaces.Refuse(record) is { } refusal ? Prospect.Bad(refusal) : Prospect.Good(goal.RoomDesign!.RoomName);
    }
}
