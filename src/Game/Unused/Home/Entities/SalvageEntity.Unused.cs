using Orvane.Game.Entities;

namespace Orvane.Game.Home.Entities;

public sealed partial class SalvageEntity
{
    public void CollectSalvage(bool updateItems) => EntityPicture.Of<SalvageItemMainEntity>(Object)?.CollectResources(updateItems);
}
