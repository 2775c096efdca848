/*
 * Combines as bits; AllowForceBTest takes the lowest, so the next is 2.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum UserFlags
{
    None,
    AllowForceBTest = 1 << 0,
}
