using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Fleets;

/// <summary>Members of a fleet raid the starbases of others: one a day, and none that has just been raided.</summary>
public static class StarbaseRaids
{
    /// <summary>Why the captain can't raid this fleet's starbase, in words for them; null when they can.</summary>
    /// <param name="own">The captain's fleet, which stores what they bring.</param>
    public static string? RefuseRaid(this OvAlliance fleet, OvUser captain, OvAlliance? own)
    {
        string? reason =
            !captain.IsMember() ? "Only members of a fleet raid starbases."
            : fleet.AllianceId == captain.AllianceId ? "This is your own fleet."
            : own is not { AllianceShipUserId: not 0 } ? "Your fleet needs a starbase first: a raid brings supplies, and they lie there."
            : captain.UserHasDailyRewardStatus(DailyRewardStatus.StarbaseRaid) ? "You have raided a starbase today."
            : fleet.AllianceShipUserId == 0 ? "This fleet has no starbase yet."
            : fleet.ImmunityTimeRemaining > 0 ? "This starbase has just been raided. It has another {0} of rest."
            : null;
        return reason == null ? null
            : Lookups.Current.Of(captain).Translate(reason, TimeSpan.FromSeconds(Math.Max(0, fleet.ImmunityTimeRemaining)));
    }
}
