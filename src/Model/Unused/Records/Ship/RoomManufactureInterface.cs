/*
 * Lets callers follow and change a room's production without knowing its class; OvMainRoom
 * implements it.
 */
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Records.Ship;

/// <summary>A room that makes items.</summary>
public interface RoomManufactureInterface
{
    OvItem? ManufactureOvItem { get; }
    double ManufactureTimeRemaining { get; }
    List<OvResourceGroup> ManufactureItemQueue { get; set; }
    void UpdateManufactureQueue();
}
