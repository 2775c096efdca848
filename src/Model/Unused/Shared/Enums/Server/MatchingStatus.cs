/*
 * Describes a standing in matching; Unknown is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum MatchingStatus
{
    Unknown,
    Excluded,
    Inactive,
    Active,
}
