namespace Orvane.Model.Designs.Rooms;

[Wire("RoomDesignPurchases")]
public sealed class RoomDesignPurchaseContainer : DesignAbstractContainer<RoomDesignPurchaseContainer, OvRoomDesignPurchase>
{
    public List<OvRoomDesignPurchase> roomDesignPurchases => Records;
}
