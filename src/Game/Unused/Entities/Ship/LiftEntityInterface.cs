using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities.Ship;

/// <summary>The car of a shaft of lifts, at home and in a battle.</summary>
public interface LiftEntityInterface
{
    bool TracksContainsGrid(Grid grid);
    bool TracksContainsRoom(RoomEntity roomEntity);
    double Speed { get; set; }
    Vector2Double Position { get; set; }
    Vector2Double LocalPosition { get; }

    /// <summary>Keeps the speed in hundredths.</summary>
    void SetSpeed(double newSpeed);
}
