using Orvane.Model.Rules.Offers;

namespace Orvane.Model.Designs.Rooms;

/// <summary>How many more rooms of a design a ship may buy from a level on.</summary>
public sealed partial class OvRoomDesignPurchase : OvObject
{
    private Link<RoomDesign> room;

    [Wire] public int RoomDesignPurchaseId { get; set; }
    [Wire] public int RoomDesignId { get; set; }
    [Wire] public int Level { get; set; } // the ship's
    [Wire] public int Quantity { get; set; } // more than before, not in all
    [Wire] public int AvailabilityMask { get; set; } // bits of AvailabilityUserType
    [Wire] public string RequirementString { get; set; } = "";

    public RoomDesign? RoomDesign => room.Get(RoomDesignId);

    /// <summary>How many such rooms the player may have in all at this level.</summary>
    public int TotalQuantity =>
        PurchaseLimits.OfRooms(Lookups.Current.ListOf<OvRoomDesignPurchase>(), RoomDesignId, Level, Lookups.Current.CurrentUser?.UserType);
}
