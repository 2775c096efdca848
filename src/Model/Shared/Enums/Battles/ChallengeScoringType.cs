/*
 * Names how challenges are scored; Standard is the one way.
 */
namespace Orvane.Model.Shared.Enums;

public enum ChallengeScoringType
{
    Standard,
}
