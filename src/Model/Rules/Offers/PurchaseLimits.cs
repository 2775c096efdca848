using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Offers;

/// <summary>How many of a kind somebody may have.</summary>
public static class PurchaseLimits
{
    /// <summary>How many rooms of a design may stand on a ship of that level: each step of the table adds to the ones before.</summary>
    public static int OfRooms(IEnumerable<OvRoomDesignPurchase> steps, int roomDesignId, int shipLevel, UserType? userType) =>
        steps.Where(step => step.RoomDesignId == roomDesignId && step.Level <= shipLevel && IsFor(step, userType))
            .Sum(step => step.Quantity);

    /// <summary>Players build other rooms than fleets do on their starbases.</summary>
    public static bool IsFor(OvRoomDesignPurchase step, UserType? userType)
    {
        AvailabilityUserType users = userType == UserType.UserTypeAlliance
            ? AvailabilityUserType.AllianceUser : AvailabilityUserType.NormalUser;
        return (step.AvailabilityMask & (int)users) != 0;
    }

    /// <summary>The highest step of a design that a ship of that level has reached and whose requirement is met.</summary>
    public static OvRoomDesignPurchase? StepOf(IEnumerable<OvRoomDesignPurchase> steps, int roomDesignId, int shipLevel,
        UserType? userType, Predicate<string> meets) =>
        steps.Where(step =>
            step.RoomDesignId == roomDesignId && step.Level <= shipLevel && IsFor(step, userType) && meets(step.RequirementString))
            .MaxBy(step => step.Level);

    /// <summary>The ship has fewer rooms of that line.</summary>
    public static bool AllowRoom(OvShip ship, RoomDesign design, int limit) =>
        ship.GetTotalRoomsWithRootRoomDesignId(design.RootRoomDesignId) < limit;

    /// <summary>The ship has fewer members of exactly that design.</summary>
    public static bool AllowCharacter(OvShip ship, int characterDesignId, int limit) =>
        ship.CountCharactersByCharacterDesign(characterDesignId) < limit;

    /// <summary>The ship has fewer items of that line.</summary>
    public static bool AllowItem(OvShip ship, ItemDesign design, int limit) =>
        ship.GetItemCountByRootItemDesignId(design.RootItemDesignId) < limit;

    /// <summary>Whether the ship has fewer of the goods than the shop allows, or than anybody may have of them.</summary>
    public static bool AllowGoods(OvShip ship, OvResourceGroup goods, int limit) => goods.resourceType switch
    {
        CurrencyType.Character => AllowCharacter(ship, goods.resourceId,
            Math.Max(limit, Lookups.Current.Find<CharacterDesign>(goods.resourceId)?.MaxCount ?? 0)),
        CurrencyType.Room => Lookups.Current.Find<RoomDesign>(goods.resourceId) is { } room
            && AllowRoom(ship, room, Math.Max(limit, room.MaxCount)),
        CurrencyType.Item => Lookups.Current.Find<ItemDesign>(goods.resourceId) is { } item
            && AllowItem(ship, item, Math.Max(limit, item.MaxCount)),
        _ => true,
    };

    /// <summary>Whether a merchant may bring all of it aboard.</summary>
    public static bool Allow(OvShip ship, OvResourceGroup goods) => RoomFor(ship, goods) >= goods.quantity;

    /// <summary>How many more of its goods a merchant may bring aboard: some items can only be had up to a number.</summary>
    public static int RoomFor(OvShip ship, OvResourceGroup goods) =>
        goods.resourceType == CurrencyType.Item
        && Lookups.Current.Find<ItemDesign>(goods.resourceId) is { MaxCount: > 0 and var most }
            ? most - (ship.GetItemByItemDesignId(goods.resourceId)?.Quantity ?? 0) : int.MaxValue;
}
