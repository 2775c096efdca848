/*
 * Combines a challenge's rules as bits: real-time single play is 5.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum ChallengeFlags
{
    None,
    IsRealTime = 1 << 0,
    IsFirstFree = 1 << 1,
    IsSinglePlay = 1 << 2,
    IsManualCommandEnabled = 1 << 3,
}
