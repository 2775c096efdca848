namespace Orvane.Model.Records.Ship;

/// <summary>One order of a room.</summary>
public sealed partial class OvRoomAction : OvAIAction
{
    [Wire] public int RoomActionId { get; set; }
    [Wire] public int RoomId { get; set; }

    /// <summary>The order's place in the room's list.</summary>
    [Wire] public int RoomActionIndex { get; set; }

    public override int OrderId { get => RoomActionId; set => RoomActionId = value; }
    public override int OwnerId { get => RoomId; set => RoomId = value; }
    public override int Index { get => RoomActionIndex; set => RoomActionIndex = value; }
}
