namespace Orvane.Game.Entities;

/// <summary>Something that lies in the world to be taken.</summary>
public class ItemEntity : GameEntity
{
    /// <summary>The most that it can hold.</summary>
    public int maximum;

    public ItemType type;
    public RoomEntity? sourceRoom;

    public int Quantity { get; set => field = Math.Min(maximum, value); }
}
