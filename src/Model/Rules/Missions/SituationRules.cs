using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Missions;

/// <summary>What lucky times are good for.</summary>
public static class SituationRules
{
    public static bool Holds(this Situation situation, DateTime date) =>
        situation.FromDate <= date && date < situation.EndDate && situation.RemainingCount > 0;

    /// <summary>Two that change the same thing don't add up. More of the player's own only lasts longer.</summary>
    public static bool LeavePlaceFor(this IEnumerable<Situation> situations, SituationDesign? wanted, DateTime date) =>
        !situations.Any(running => running.Holds(date) && running.SituationDesign?.ChangeType == wanted?.ChangeType
            && (running.SituationDesignId != wanted?.SituationDesignId || running.SituationCategory == SituationCategory.Global));

    /// <summary>How much more of something there is at that time, in percent.</summary>
    public static int PercentMore(this IEnumerable<Situation> situations, ChangeType change, DateTime date)
    {
        int sum = 0;
        foreach (Situation situation in situations)
            if (situation.SituationDesign is { } design && design.ChangeType == change && situation.Holds(date))
                sum += design.ChangePercent;
        return sum;
    }
}
