using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class OvRoomDesignPurchase
{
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
