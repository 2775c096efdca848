using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>A module is moved from one room to another.</summary>
public sealed class ModuleLoad(ModuleEntity module) : HoveringLoad
{
    private RoomMainEntity? goal;
    private string refusal = "";

    private RoomEntity Source => module.roomEntity!;
    private OvItem Item => module.Item!;

    public override void Drop()
    {
        // The rooms show their modules anew from their records.
        Return();
        if (goal != null) Move(goal);
        else if (refusal.Length > 0) AlertController.ShowAlert("Module".Translate(), refusal, isError: true);
    }

    public override void Return() => Source.ArrangeModules();

    /// <summary>Null when the room can have another module.</summary>
    public static string? Refuse(OvRoom room) => My.Place.Facilities.TakesModules(room)
        ? ModulePlaces.Refuse(room) : "Modules need a room that is two decks high.".Translate();

    /// <summary>How it sounds when a module is built in.</summary>
    public static void SoundOf(ItemDesign design, RoomEntity room)
    {
        Vector2 place = room.Object!.Box.WorldPosition;
        if (design.EquipSoundFileId != 0) SoundManager.Instance.PlaySoundAt(design.EquipSoundFileId, place);
        else SoundManager.Instance.PlaySoundAt("EquipModule.ogg", place);
    }

    protected override SceneObject Show()
    {
        module.Figure!.TakeDown();
        return module.Object!;
    }

    protected override Prospect HoverOver(RoomMainEntity? room)
    {
        goal = null;
        refusal = "";
        if (room == Source) return new(ProspectKind.Unchanged);
        if (room?.Room is not { } record) return Prospect.Bad();
        if (Refuse(record) is { } reason)
        {
            // That a room is too low everybody sees.
            if (My.Place.Facilities.TakesModules(record)) refusal = reason;
            return Prospect.Bad(reason);
        }
        goal = room;
        return Prospect.Good(room.RoomDesign!.RoomName);
    }

    private void Move(RoomMainEntity room)
    {
        RoomManager.Instance.MoveItemToRoom(Source.Id, room.Id, Item.ItemId);
        List<OvItem> left = [.. Source.Room!.ModuleItems];
        left.Remove(Item);
        Source.Room.ModuleItems = left;
        room.Room!.ModuleItems = [.. room.Room.ModuleItems, Item];
        SoundOf(Item.ItemDesign!, Source);
    }
}
