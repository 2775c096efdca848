/*
 * Keeps two flags in separate bits, so both together make 3.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum ABTestingFlag
{
    ABTestingFlagA = 1 << 0,
    ABTestingFlagB = 1 << 1,
}
