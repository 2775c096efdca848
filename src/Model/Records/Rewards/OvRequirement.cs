using System.Globalization;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Rewards;

/// <summary>One condition: the quantity that type and argument name, compared with the goal.</summary>
public sealed partial class OvRequirement : OvRequirementSet
{
    public new RequirementOperator requirementOperator { get; set; }

    /// <summary>As a rule an id. For a mixed condition, what is calculated.</summary>
    public string argument { get; set; } = "0";

    public int goal { get; set; }

    /// <summary><see cref="argument"/> as a number, or 0.</summary>
    public int ArgumentId => argument.ToNumber();

    public override void ParseRequirementString(string requirementString) =>
        (type, argument, requirementOperator, goal) = ExpressionHelper.ParseRequirementData(requirementString);

    public override bool ContainsRequirementArgument(RequirementConditionType argumentType, int argumentId) =>
        type == argumentType && argument == argumentId.ToString(CultureInfo.InvariantCulture);
}
