namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>A crate of salvage above its room.</summary>
public sealed class SalvageEntity : Component
{
    public RoomMainEntity? sourceRoom;

    public void CollectSalvage(bool updateItems) => Pending.Note();
}
