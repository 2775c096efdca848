using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Entities.Ship;

/// <summary>The car of a shaft outside battles. It waits at the bottom.</summary>
public sealed partial class LiftMainEntity : RoomEntity
{
    private const float Opacity = 0.5f;

    /// <summary>The shaft's rooms, from the bottom up.</summary>
    public readonly List<RoomEntity> tracks;

    private Vector2Double position;

    internal LiftMainEntity(ShipEntity ship, LiftLane lane, int number)
    {
        shipEntity = ship;
        tracks = lane.tracks;
        Room = lane.tracks[0].Room;
        ship.Figure?.ShowLift(this, lane.liftSprite, number, Opacity);
        Position = ship.gridMap!.grid[Room!.Column, Room.Row].LocalPosition;
    }

    /// <summary>Whoever rides is in none of the ship's rooms.</summary>
    public override IReadOnlyList<CharacterEntity> friendlyCharactersInRoom => [];

    public override Vector2Double Position
    {
        get => position;
        set
        {
            position = value;
            PlacePicture();
        }
    }

    public override Vector2Double LocalPosition => Position + ShipGeometry.LiftCar;
}
