using Orvane.Model.Designs.Enums;

namespace Orvane.Model.Records.Rewards;

/// <summary>One condition: the quantity that type and argument name, compared with the goal.</summary>
public sealed partial class OvRequirement : OvRequirementSet
{
    public new RequirementOperator requirementOperator { get; set; }

    /// <summary>As a rule an id.</summary>
    public string argument { get; set; } = "0";

    public int goal { get; set; }
}
