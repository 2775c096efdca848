namespace Orvane.Game.Home.Entities;

/// <summary>What is left of used ammunition, in a crate above its room.</summary>
public sealed class SalvageItemMainEntity : ItemMainEntity
{
    public override void CollectResources(bool updateItems = true)
    {
        if (sourceRoom is not RoomMainEntity room || room.CollectSalvage(updateItems) is not { Count: > 0 } salvage) return;
        Lock();
        Open("AmmoRecycleIcon", salvage);
    }
}
