using Orvane.Game.Entities;

namespace Orvane.Game.Home.Entities;

/// <summary>Makes a salvage crate known to screens that collect all of them.</summary>
public sealed class SalvageEntity : Component
{
    public RoomMainEntity? sourceRoom;

    public void CollectSalvage(bool updateItems) => EntityPicture.Of<SalvageItemMainEntity>(Object)?.CollectResources(updateItems);
}
