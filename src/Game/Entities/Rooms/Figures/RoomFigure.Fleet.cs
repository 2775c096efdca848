/*
 * Keeps a council room's signs in step with the player's alliance: HearOfFleet hooks the room's
 * CheckNotifications to the joined and left events, and Vanish unhooks it. The flag hearsOfFleet
 * ties the two together, so the handlers are added once however often HearOfFleet is called.
 */
using Orvane.Game.Social;

namespace Orvane.Game.Entities.Rooms.Figures;

/// <summary>What a council room tells changes with the player's fleet.</summary>
public partial class RoomFigure
{
    private bool hearsOfFleet;

    public void HearOfFleet()
    {
        if (hearsOfFleet || Design is not { RoomType: RoomType.Council }) return;
        AllianceManager.Instance.joinedAllianceDelegate += RoomEntity.CheckNotifications;
        AllianceManager.Instance.leaveAllianceDelegate += RoomEntity.CheckNotifications;
        hearsOfFleet = true;
    }

    protected override void Vanish()
    {
        base.Vanish();
        // HasInstance is asked first, so the handlers are removed only while there is a manager to
        // remove them from.
        if (hearsOfFleet && AllianceManager.HasInstance)
        {
            AllianceManager.Instance.joinedAllianceDelegate -= RoomEntity.CheckNotifications;
            AllianceManager.Instance.leaveAllianceDelegate -= RoomEntity.CheckNotifications;
        }
        hearsOfFleet = false;
    }
}
