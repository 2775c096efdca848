/*
 * Checks what a room design derives from its stored texts and types: prices, titles, names, shop
 * categories and the number of rooms a ship may hold. Most cases build a design in memory and read
 * one computed member. The purchase case also needs the TestWorld, because TotalQuantity depends
 * on the current user and on the other purchase rows registered there. xUnit builds a new instance
 * of the class for each case, so rows and users don't carry over.
 */
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Designs;

public sealed partial class RoomDesignTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void A_price_may_be_in_several_currencies()
    {
        // The two mineral entries add up, 100 + 20 = 120, and gas:0 adds nothing to 50. The item
        // entry touches none of the four costs, and a currency that isn't named, supply here,
        // reads as 0.
        RoomDesign room = new() { PriceString = "mineral:100|gas:50|ridudiv:2|mineral:20|gas:0|item:5x3" };
        Assert.Equal((120, 50, 2, 0), (room.MineralCost, room.GasCost, room.RidudivCost, room.SupplyCost));
    }

    [Theory]
    [InlineData(RoomType.Trap, 1, "Stun")]
    [InlineData(RoomType.Trap, 0, "Crew Dmg")]
    [InlineData(RoomType.AntiTeleport, 1, "Stun")]
    [InlineData(RoomType.AntiTeleport, 2, "Crew Damage(%)")]
    [InlineData(RoomType.AntiTeleport, 3, "Capacity")]
    [InlineData(RoomType.Laser, 1, "Capacity")]
    public void The_same_value_means_something_else_in_another_room(RoomType type, int variant, string title) =>
        Assert.Equal(title, new RoomDesign { RoomType = type, RoomVariantType = variant }.GetCapacityTitleText());

    [Theory]
    [InlineData("Rocket Rack Lv.3", "Rocket Rack")]
    [InlineData("Bridge", "Bridge")]
    public void The_level_is_no_part_of_a_line_s_name(string name, string line) =>
        Assert.Equal(line, new RoomDesign { RoomName = name }.RoomNameWithoutLevel);

    [Fact]
    public void Superweapons_are_sold_among_the_weapons_too()
    {
        // The rule runs one way: a superweapon passes for the weapon category, but a weapon
        // doesn't pass for the superweapon category.
        RoomDesign super = new() { CategoryType = CategoryType.Superweapon };
        RoomDesign weapon = new() { CategoryType = CategoryType.Weapon };
        Assert.True(super.CheckPurchaseCategory(CategoryType.Weapon));
        Assert.False(weapon.CheckPurchaseCategory(CategoryType.Superweapon));
    }

    [Theory]
    [InlineData(UserType.Verified, 3)]
    [InlineData(UserType.UserTypeAlliance, 1)]
    public void Each_level_of_the_ship_allows_more_rooms(UserType user, int allowed)
    {
        // The total is gathered from rows of the same design up to this step's level. Of the rows
        // below, level 6 is above 4 and design 6 is another room, which leaves quantities 2 and 1.
        // The verified user gets both, 3 in all; the alliance user gets only the row whose mask is
        // 3, so 1.
        OvRoomDesignPurchase step = new() { RoomDesignId = 5, Level = 4 };
        world.User = new OvUser { UserType = user };
        world.With(1, new OvRoomDesignPurchase { RoomDesignId = 5, Level = 1, Quantity = 2, AvailabilityMask = 1 })
            .With(2, new OvRoomDesignPurchase { RoomDesignId = 5, Level = 3, Quantity = 1, AvailabilityMask = 3 })
            .With(3, new OvRoomDesignPurchase { RoomDesignId = 5, Level = 6, Quantity = 4, AvailabilityMask = 1 })
            .With(4, new OvRoomDesignPurchase { RoomDesignId = 6, Level = 1, Quantity = 9, AvailabilityMask = 3 });

        Assert.Equal(allowed, step.TotalQuantity);
    }
}
