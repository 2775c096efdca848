namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>A room of the player's own ship: it builds, produces and has something to collect.</summary>
public class RoomMainEntity : RoomEntity
{
    public OvMainRoom? OvMainRoom => Room as OvMainRoom;

    /// <summary>Starts what the room does over time.</summary>
    public void CheckRoomResources() => Pending.Note();

    public void StartRoomConstructionTimer() => Pending.Note();
    public void StopRoomConstructionTimer() => Pending.Note();

    /// <summary>The room is what it was to become, or again what it was.</summary>
    public void ConstructionFinished(bool canceled) => Pending.Note();

    public void StartResearchCheck() => Pending.Note();
    public void StopProgressBarRoutine(bool hideProgressBar) => Pending.Note();
    public void UpdateManufactureProgressBar() => Pending.Note();
    public void StopResourceGeneration() => Pending.Note();

    /// <summary>Takes what waits above the room.</summary>
    public void CollectResources(bool animate, bool notifyServer, bool updateResources, bool checkCapacity) => Pending.Note();

    public void CollectSalvage(bool updateItems) => Pending.Note();
    public override void CheckNotifications() => Pending.Note();
}
