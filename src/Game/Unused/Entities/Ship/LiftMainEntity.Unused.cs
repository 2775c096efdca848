/*
 * Gives the car of a lift shaft its speed, and tells which cells and rooms its tracks cover.
 */
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities.Ship;

public sealed partial class LiftMainEntity : LiftEntityInterface
{
    private double? speed;

    public int originRoomId => Room!.RoomId;

    public double Speed
    {
        // Until a speed is set, the lifts' average capacity counts as hundredths: 100 and 125
        // average 112.5, which is 1.125 and rounds to 1.13. Needs at least one lift.
        get => speed ?? Hundredths(tracks.Average(static lift => (double)lift.RoomDesign!.Capacity) / 100);
        set => speed = value;
    }

    public bool TracksContainsGrid(Grid grid) =>
        tracks.Exists(lift => lift.Room is { } room && room.Column == grid.column && room.Row == grid.row);

    public bool TracksContainsRoom(RoomEntity roomEntity) => tracks.Contains(roomEntity);
    public void SetSpeed(double newSpeed) => Speed = Hundredths(newSpeed);

    private static double Hundredths(double speed) => Math.Round(speed * 100, MidpointRounding.AwayFromZero) / 100;
}
