using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class OvRoomDesignPurchase
{
    private Link<RoomDesign> room;

    public RoomDesign? RoomDesign => room.Get(RoomDesignId);

    /// <summary>How many such rooms the player may have in all at this level.</summary>
    public int TotalQuantity =>
        PurchaseLimits.OfRooms(Lookups.Current.ListOf<OvRoomDesignPurchase>(), RoomDesignId, Level, Lookups.Current.CurrentUser?.UserType);

    /// <summary>Lets developers buy any design.</summary>
    public void SetDeveloperData(RoomDesign roomDesign)
    {
        RoomDesignId = roomDesign.RoomDesignId;
        Level = roomDesign.Level;
        Quantity = 0;
        AvailabilityMask = (int)AvailabilityUserType.NormalUser;
        room.Set(RoomDesignId, roomDesign);
    }
}
