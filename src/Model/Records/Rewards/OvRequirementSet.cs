using System.Text.RegularExpressions;
using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Rewards;

/// <summary>Conditions that must all hold, or one of which must.</summary>
public partial class OvRequirementSet
{
    public RequirementConditionType type { get; set; } = RequirementConditionType.Set;
    public RequirementSetOperator requirementOperator { get; set; }
    public List<OvRequirementSet> requirements { get; } = [];

    /// <summary>The sets of a whole text, each of which must hold: "a||b&amp;&amp;c" asks for one of a and b, and for c.</summary>
    public static List<OvRequirementSet> ParseRequirementSets(string requirementString)
    {
        string text = Compact(requirementString);
        List<OvRequirementSet> sets = [];
        foreach (string part in (Parser.Split(text, "&&") ?? [text]).Where(part => part.Length > 0))
        {
            OvRequirementSet set = new();
            set.ParseRequirementString(part);
            sets.Add(set);
        }
        return sets;
    }

    /// <summary>Reads the members of this one. Those in brackets become sets of their own.</summary>
    public virtual void ParseRequirementString(string requirementString)
    {
        string text = Compact(requirementString);
        if (Parser.IsGroup(text)) text = text[1..^1];
        List<string>? alternatives = Parser.Split(text, "||");
        requirementOperator = alternatives != null ? RequirementSetOperator.Or : RequirementSetOperator.And;
        foreach (string part in (alternatives ?? Parser.Split(text, "&&") ?? [text]).Where(part => part.Length > 0))
        {
            OvRequirementSet requirement = part.Contains("&&") || part.Contains("||") ? new OvRequirementSet() : new OvRequirement();
            requirement.ParseRequirementString(part);
            requirements.Add(requirement);
        }
    }

    /// <summary>Whether any of the conditions is about this very thing.</summary>
    public virtual bool ContainsRequirementArgument(RequirementConditionType argumentType, int argumentId) =>
        requirements.Exists(requirement => requirement.ContainsRequirementArgument(argumentType, argumentId));

    private static string Compact(string text) => Or().Replace(And().Replace(text.ToLowerInvariant(), "&&"), "||").Replace(" ", "");

    [GeneratedRegex(@"\band\b")]
    private static partial Regex And();

    [GeneratedRegex(@"\bor\b")]
    private static partial Regex Or();
}
