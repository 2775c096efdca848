using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities;

/// <summary>Something that lies in the world to be taken.</summary>
public class ItemEntity : GameEntity
{
    /// <summary>The most that the stack can hold.</summary>
    public int maximum;

    public ItemType type;
    public RoomEntity? sourceRoom;

    /// <summary>The item is seen while there is some of it.</summary>
    public int Quantity
    {
        get;
        set
        {
            field = Math.Min(maximum, value);
            Object?.Active = field > 0;
        }
    }
}
