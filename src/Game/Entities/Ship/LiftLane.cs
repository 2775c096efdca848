using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities.Ship;

/// <summary>A shaft of lift rooms, one above the other.</summary>
public sealed class LiftLane
{
    /// <summary>The lifts of the shaft, from the bottom up.</summary>
    public List<RoomEntity> tracks = [];

    public SpriteDesign? liftSprite;
}
