namespace Orvane.Model.Designs.Rooms;

/// <summary>How many more rooms of a design a ship may buy from a level on.</summary>
[Wire("RoomDesignPurchase")]
public sealed partial class OvRoomDesignPurchase : OvObject
{
    [Wire] public int RoomDesignPurchaseId { get; set; }
    [Wire] public int RoomDesignId { get; set; }
    [Wire] public int Level { get; set; } // the ship's
    [Wire] public int Quantity { get; set; } // more than before, not in all
    [Wire] public int AvailabilityMask { get; set; } // bits of AvailabilityUserType
    [Wire] public string RequirementString { get; set; } = "";
}
