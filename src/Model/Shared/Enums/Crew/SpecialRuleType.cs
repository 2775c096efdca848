/*
 * Names what a special rule changes about crew or collections.
 */
namespace Orvane.Model.Shared.Enums;

public enum SpecialRuleType
{
    None,
    CrewLevel,
    CrewReplacement,
    CollectionReplacement,
}
