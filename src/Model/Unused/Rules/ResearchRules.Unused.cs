/*
 * Picks the completed research of one root that has the highest design id, so later designs must
 * have higher ids.
 */
using Orvane.Model.Records.Progress;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules;

public static partial class ResearchRules
{
    /// <summary>
    /// A research without a design never matches, since null equals no id.
    /// </summary>
    public static OvResearch? HighestOfRoot(this IReadOnlyList<OvResearch> researches, int rootResearchDesignId) =>
        researches.Where(research => research.ResearchState == ResearchState.Completed
            && research.ResearchDesign?.RootResearchDesignId == rootResearchDesignId).MaxBy(research => research.ResearchDesignId);
}
