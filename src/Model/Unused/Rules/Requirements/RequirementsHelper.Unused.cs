using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Rules.Requirements;

public static partial class RequirementsHelper
{
    /// <summary>The first that doesn't hold, whether or not another one would do instead.</summary>
    public static OvRequirement? GetFirstUnsatisfiedRequirementFromSet(OvRequirementSet set) =>
        Unsatisfied(set, OfPlayer()).FirstOrDefault();
}
