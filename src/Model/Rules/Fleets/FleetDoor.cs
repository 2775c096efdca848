using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Fleets;

/// <summary>Whether a captain may knock at a fleet's door, or what they lack.</summary>
public enum FleetDoor
{
    Open,
    HasFleet,
    NeedsTrophies,
    NeedsEmbassy,
    IsFull,
}

public static class FleetDoors
{
    public static FleetDoor DoorFor(this OvAlliance fleet, OvUser captain, OvShip ship) =>
        captain.AllianceId != 0 ? FleetDoor.HasFleet
        : captain.Trophy < fleet.MinTrophyRequired ? FleetDoor.NeedsTrophies
        : !ship.HasRoomOfType(RoomType.Council) ? FleetDoor.NeedsEmbassy
        : fleet.NumberOfMembers >= FleetSizes.MostMembers ? FleetDoor.IsFull
        : FleetDoor.Open;
}
