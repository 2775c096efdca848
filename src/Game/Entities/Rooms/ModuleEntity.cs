using Orvane.Game.Entities.Rooms.Figures;

namespace Orvane.Game.Entities.Rooms;

/// <summary>A module in a room.</summary>
public class ModuleEntity : GameEntity
{
    [Sync] public OvItem? Item;
    [NoSync] public RoomEntity? roomEntity;
    [NoSync] public bool selectable = true;
    [Sync] public bool jobDone;

    /// <summary>Null while nobody looks.</summary>
    public ModuleFigure? Figure => Picture as ModuleFigure;

    public override GameEntityType GameEntityType => GameEntityType.Module;

    /// <summary>Puts the item into a slot of the room, counted from 0.</summary>
    public virtual void InitializeModule(OvItem item, RoomEntity room, int index)
    {
        shipEntity = room.shipEntity;
        Item = item;
        roomEntity = room;
        if (room.Figure?.moduleContainer is { } container && container.Exists() && item.ItemDesign is { } design)
            ModuleFigure.Build(this, container, design, index);
    }
}
