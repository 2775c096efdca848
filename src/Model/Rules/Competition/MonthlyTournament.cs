using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;

namespace Orvane.Model.Rules.Competition;

/// <summary>The tournament of the fleets. It ends with the month, and its last days are its finals.</summary>
public static class MonthlyTournament
{
    private const int DaysAfterJoining = 2;

    public static DateTime EndOf(DateTime now) => new DateTime(now.Year, now.Month, 1, 0, 0, 0, now.Kind).AddMonths(1);

    /// <summary>Without days for them there are no finals.</summary>
    public static bool IsInFinals(DateTime now, int finalDays) => EndOf(now) - now < TimeSpan.FromDays(finalDays);

    /// <summary>Whoever joins a fleet during the finals must wait for a while.</summary>
    public static bool IsEligible(OvUser captain, DateTime now, int finalDays) =>
        captain.AllianceJoinDate.Date <= EndOf(now).AddDays(-finalDays) || now > FirstDayOf(captain);

    /// <summary>Why they can't fight for their fleet yet.</summary>
    public static string RefuseNewcomer(OvUser captain) => Lookups.Current.Of(captain).Translate(
        "You have joined your fleet during the finals. You can fight for it in {0}.", FirstFightOf(captain) - Lookups.Current.CurrentTime);

    /// <summary>Who has to wait until these finals are over fights in the next ones.</summary>
    private static DateTime FirstFightOf(OvUser newcomer) => FirstDayOf(newcomer) is var first && first < EndOf(newcomer.AllianceJoinDate)
        ? first : EndOf(first).AddDays(-(Lookups.Current.Setting?.TournamentFinalDuration ?? 0));

    private static DateTime FirstDayOf(OvUser newcomer) => newcomer.AllianceJoinDate.Date.AddDays(DaysAfterJoining);

    /// <summary>Whoever has left a fleet during the finals, or was kicked in their month, can come back when they are over.</summary>
    public static bool HasLeftFinals(OvUser captain, int allianceId, DateTime now, int finalDays) =>
        IsInFinals(now, finalDays) && captain.LeftAllianceIds.Contains(allianceId) && EndOf(captain.AllianceLeaveDate) == EndOf(now);

    /// <summary>
    /// A fleet's place among all that fight in the finals, from 1: one division after the other, and in each the highest score first. 0 for
    /// a fleet without a division, and outside the finals.
    /// </summary>
    public static int RankOf(int allianceId)
    {
        Lookups lookups = Lookups.Current;
        if (allianceId == 0 || !IsInFinals(lookups.CurrentTime, lookups.Setting?.TournamentFinalDuration ?? 0)) return 0;
        return 1 + lookups.ListOf<OvAlliance>().Where(static fleet => fleet.DivisionDesignId != 0)
            .OrderBy(static fleet => fleet.DivisionDesignId).ThenByDescending(static fleet => fleet.Score)
            .ToList().FindIndex(fleet => fleet.AllianceId == allianceId);
    }
}
