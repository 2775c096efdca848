/*
 * Sets the sync test to passed with no difference, and clears its counters and running flag.
 */
namespace Orvane.Game.Battle.Service;

public sealed partial class BattleSyncTestController
{
    public void ClearServerSyncTestData()
    {
        syncStatus = SyncStatus.Passed;
        FirstDifference = null;
        errorFrame = 0;
        attempt = 0;
        alreadyTesting = false;
    }
}
