using Orvane.Model.Designs.Enums;
using Orvane.Model.Records.Enums;

namespace Orvane.Model.Records.Rewards;

/// <summary>Conditions that must all hold, or one of which must.</summary>
public partial class OvRequirementSet
{
    public RequirementConditionType type { get; set; } = RequirementConditionType.Set;
    public RequirementSetOperator requirementOperator { get; set; }
    public List<OvRequirementSet> requirements { get; } = [];
}
