using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>What a fleet and its members are to the player.</summary>
public static class AllianceExtensions
{
    extension(OvAlliance fleet)
    {
        /// <summary>
        /// What the fleet's leaders last told all of its members. The game keeps the messages of the player's own fleet alone.
        /// </summary>
        public OvMessage? LatestAllianceAnnouncement =>
            fleet.AllianceId == My.User.AllianceId
                ? MessageManager.Instance.GetLatestMessageOfTypes(MessageType.Alliance, ActivityType.AllianceAnnouncement)
                : null;

        /// <summary>The player has no fleet, and there is a place for them. Whether they have earned it they read when they ask.</summary>
        public bool CanBeJoined =>
            fleet.DoorFor(My.User, My.Ship) is FleetDoor.Open or FleetDoor.NeedsTrophies or FleetDoor.HasLeft;

        /// <summary>When its starbase can be raided again: after its rest, and once a day. Empty when no time is in the way.</summary>
        public string RaidPause => fleet.AllianceShipUserId == 0 || fleet.CanBeJoined ? ""
            : fleet.ImmunityTimeRemaining > 0 ? SharedManager.Instance.ConvertTimeToString((int)fleet.ImmunityTimeRemaining)
            : My.User.AllianceId != 0 && My.User.UserHasDailyRewardStatus(DailyRewardStatus.StarbaseRaid)
                && fleet.AllianceId != My.User.AllianceId
                ? "In {0}".Translate(SharedManager.Instance.UntilTomorrow) : "";

        /// <summary>Whoever can't raid it for another reason than time reads why when they try.</summary>
        public bool OffersRaid => My.Place.Standing.ActsInFleet && My.User.AllianceId != 0 && fleet.AllianceShipUserId != 0
            && fleet.AllianceId != My.User.AllianceId && fleet.RaidPause.Length == 0;
    }

    /// <summary>Whoever only asks to be let in is nobody's mate yet.</summary>
    public static bool IsFleetMate(this OvUser captain) =>
        My.User.IsMemberOf(captain.AllianceId);
}
