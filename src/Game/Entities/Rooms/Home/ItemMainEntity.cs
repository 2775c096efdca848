namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>Something that a room has made and the player may collect.</summary>
public class ItemMainEntity : ItemEntity
{
    public int quantity;

    public virtual void CollectResources(bool updateItems = true) { }
}
