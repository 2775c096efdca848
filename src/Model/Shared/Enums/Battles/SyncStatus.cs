/*
 * Follows a synchronization check from Untested through Testing to its verdict.
 */
namespace Orvane.Model.Shared.Enums;

public enum SyncStatus
{
    None,
    Untested,
    Testing,
    Passed,
    Failed,
}
