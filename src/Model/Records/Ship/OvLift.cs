using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>A lift's state in a battle.</summary>
public sealed class OvLift : OvObject
{
    /// <summary>The room where the lift stands.</summary>
    [Wire] public int RoomId { get; set; }

    /// <summary>The lift room that it belongs to.</summary>
    [Wire] public int OriginRoomId { get; set; }

    [Wire] public int XInGrid { get; set; }
    [Wire] public int YInGrid { get; set; }
    [Wire] public float XInPixels { get; set; }
    [Wire] public float YInPixels { get; set; }
    [Wire] public LiftStatus LiftStatus { get; set; }
    [Wire] public double Speed { get; set; }
}
