namespace Orvane.Model.Records.Ship;

/// <summary>A missile's state in a battle.</summary>
public sealed class OvMissile : OvObject
{
    [Wire] public int MissileId { get; set; }
    [Wire] public int MissileDesignId { get; set; }
    [Wire] public double PositionX { get; set; }
    [Wire] public double PositionY { get; set; }
    [Wire] public int TargetRoomId { get; set; }
}
