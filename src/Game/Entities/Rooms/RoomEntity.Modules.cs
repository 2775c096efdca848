namespace Orvane.Game.Entities.Rooms;

/// <summary>The modules of the room.</summary>
public partial class RoomEntity
{
    /// <summary>Their picture's parent.</summary>
    public SceneObject? moduleContainer;

    /// <summary>How many have room.</summary>
    public int ModuleCapacity => Pending.Noted(0);

    /// <summary>Builds them anew from the record.</summary>
    public void ArrangeModules() => Pending.Note();

    /// <summary>Makes the entity of a module; on a ship at home and in battle it is one of their own.</summary>
    public virtual ModuleEntity CreateModule(OvItem moduleItem) => Pending.Noted(new ModuleEntity());
}
