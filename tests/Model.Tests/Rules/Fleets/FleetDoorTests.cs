/*
 * Checks that a fleet is shut to a captain who left it this month, but just during the finals, the
 * last seven days of that month. From 3 January, 25 days lead to the 28th, within the finals, and
 * 30 days to 2 February, after them.
 */
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Fleets;

public sealed class FleetDoorTests
{
    private const int Embassy = 9, Left = 4;

    [Theory]
    [InlineData(Left, 0, FleetDoor.Open)]
    [InlineData(Left, 25, FleetDoor.HasLeft)]
    [InlineData(Left, 30, FleetDoor.Open)]
    [InlineData(Left + 1, 25, FleetDoor.Open)]
    public void Whoever_was_kicked_in_the_month_of_the_finals_comes_back_when_they_are_over(int fleet, int daysLater, FleetDoor door)
    {
        TestWorld world = new() { Now = new(2030, 1, 3), Settings = new() { TournamentFinalDuration = 7 } };
        OvMainShip ship = world.With(Embassy, new RoomDesign { RoomType = RoomType.Council }).Board(shipLevel: 3);
        ship.OvMainRooms.Add(new() { RoomDesignId = Embassy });
        OvUser captain = new() { LeftAllianceIds = [Left], AllianceLeaveDate = world.Now };
        // The clock moves after the leave date is taken, or the captain would have left today.
        world.Now = world.Now.AddDays(daysLater);
        Assert.Equal(door, new OvAlliance { AllianceId = fleet }.DoorFor(captain, ship));
    }
}
