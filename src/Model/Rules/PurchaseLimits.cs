using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules;

/// <summary>How many of a kind somebody may have.</summary>
public static class PurchaseLimits
{
    /// <summary>So many rooms of a design may stand on a ship of that level: each step of the table adds to the ones before.</summary>
    public static int OfRooms(IEnumerable<OvRoomDesignPurchase> steps, int roomDesignId, int shipLevel, UserType? userType)
    {
        var users = userType == UserType.UserTypeAlliance ? AvailabilityUserType.AllianceUser : AvailabilityUserType.NormalUser;
        return steps.Where(step => step.RoomDesignId == roomDesignId && step.Level <= shipLevel && (step.AvailabilityMask & (int)users) != 0)
            .Sum(step => step.Quantity);
    }

    /// <summary>The ship has fewer rooms of that line.</summary>
    public static bool AllowRoom(OvShip ship, RoomDesign design, int limit) =>
        ship.CountRoomsByRootRoomDesignAndLevel(design.RootRoomDesignId, 0, includeInventory: true) < limit;

    /// <summary>The ship has fewer members of exactly that design.</summary>
    public static bool AllowCharacter(OvShip ship, int characterDesignId, int limit) =>
        ship.CountCharactersByCharacterDesign(characterDesignId) < limit;

    /// <summary>The ship has fewer items of that line.</summary>
    public static bool AllowItem(OvShip ship, ItemDesign design, int limit) => ship.GetItemCountByRootItemDesignId(design.RootItemDesignId) < limit;
}
