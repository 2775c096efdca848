using Orvane.Model.Shared.Records;

namespace Orvane.Model.Rules;

public static class SeasonRules
{
    /// <summary>The season that runs; of several, the one that began first.</summary>
    public static SeasonDesign? Active(this IEnumerable<SeasonDesign> seasons, DateTime now) =>
        seasons.Where(season => season.FromDate < now && now < season.EndDate).MinBy(season => season.FromDate);
}
