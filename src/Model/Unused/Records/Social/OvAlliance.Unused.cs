using Orvane.Model.Rules.Competition;

namespace Orvane.Model.Records.Social;

public sealed partial class OvAlliance
{
    /// <summary>The place in the finals of the monthly tournament; 0 for none.</summary>
    public int AllianceRanking => MonthlyTournament.RankOf(AllianceId);
}
