/*
 * Settles whether a captain can get into a fleet, and words the refusal. DoorFor goes through the
 * conditions and gives the first one that fails; Refuse turns that value into translated text, or
 * into null for Open. The answer depends on the time and settings in Lookups.Current, so it holds
 * only for the moment of the call.
 */
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Fleets;

/// <summary>Whether a captain may knock at a fleet's door, or what they lack.</summary>
public enum FleetDoor
{
    Open,
    /// <summary>
    /// Judged by AllianceId alone, whatever the captain's rank.
    /// </summary>
    HasFleet,
    NeedsTrophies,
    NeedsEmbassy,
    IsFull,
    HasLeft,
}

public static class FleetDoors
{
    /// <summary>
    /// The order decides which reason is told when several hold: without an Embassy, a full fleet
    /// still answers NeedsEmbassy. 100 members are already full, while trophies equal to the
    /// minimum are enough.
    /// </summary>
    public static FleetDoor DoorFor(this OvAlliance fleet, OvUser captain, OvShip ship) =>
        captain.AllianceId != 0 ? FleetDoor.HasFleet
        : !ship.HasRoomOfType(RoomType.Council) ? FleetDoor.NeedsEmbassy
        : fleet.NumberOfMembers >= FleetSizes.MostMembers ? FleetDoor.IsFull
        : captain.Trophy < fleet.MinTrophyRequired ? FleetDoor.NeedsTrophies
        : MonthlyTournament.HasLeftFinals(captain, fleet.AllianceId, Lookups.Current.CurrentTime,
            Lookups.Current.Setting?.TournamentFinalDuration ?? 0) ? FleetDoor.HasLeft
        : FleetDoor.Open;

    /// <summary>Why the door is closed, in words for the captain; null when it is open.</summary>
    public static string? Refuse(this OvAlliance fleet, OvUser captain, OvShip ship)
    {
        Lookups game = Lookups.Current.Of(ship);
        return fleet.DoorFor(captain, ship) switch
        {
            FleetDoor.HasFleet => game.Translate("You are in a fleet already."),
            FleetDoor.NeedsTrophies => game.Translate("This fleet takes captains with {0} trophies or more.", fleet.MinTrophyRequired),
            FleetDoor.NeedsEmbassy => game.Translate("Fleets only write to ships with an Embassy."),
            FleetDoor.IsFull => game.Translate("This fleet is full."),
            FleetDoor.HasLeft => game.Translate("You can come back to this fleet when the finals are over."),
            _ => null,
        };
    }
}
