/*
 * Keeps a council room's CheckNotifications subscribed to fleet joins and leaves, from HearOfFleet
 * until Vanish.
 */
namespace Orvane.Game.Entities.Rooms;

/// <summary>What a council room tells changes with the player's fleet.</summary>
public partial class RoomEntity
{
    private bool hearsOfFleet;

    public override void Vanish()
    {
        if (hearsOfFleet && AllianceManager.HasInstance)
        {
            AllianceManager.Instance.joinedAllianceDelegate -= CheckNotifications;
            AllianceManager.Instance.leaveAllianceDelegate -= CheckNotifications;
        }
        // Cleared even without a manager, so a later HearOfFleet can subscribe again.
        hearsOfFleet = false;
    }

    protected void HearOfFleet()
    {
        // A second subscription would outlive Vanish, which removes each handler only once.
        if (hearsOfFleet || RoomDesign is not { RoomType: RoomType.Council }) return;
        AllianceManager.Instance.joinedAllianceDelegate += CheckNotifications;
        AllianceManager.Instance.leaveAllianceDelegate += CheckNotifications;
        hearsOfFleet = true;
    }
}
