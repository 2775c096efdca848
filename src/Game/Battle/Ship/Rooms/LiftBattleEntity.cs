using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>
/// The car of a shaft. It serves one crew member after the other, in the order of their calls. It shares the record of the shaft's lowest
/// room, and suffers with it.
/// </summary>
public sealed partial class LiftBattleEntity : RoomBattleEntity
{
    /// <summary>The lifts of the shaft, from the bottom up.</summary>
    [NoSync] private readonly List<RoomEntity> tracks;

    public LiftBattleEntity(ShipBattleEntity ship, List<RoomEntity> shaft)
    {
        tracks = shaft;
        shipEntity = ship;
        OvRoom lowest = shaft[0].Room!;
        ((RoomEntity)this).Room = lowest;
        Position = ship.gridMap!.grid[lowest.Column, lowest.Row].LocalPosition;
        SetSpeed((double)shaft.Sum(room => room.RoomDesign!.Capacity) / (shaft.Count * 100));
    }

    /// <summary>How far the lift moves in each frame.</summary>
    [NoSync] public double Speed { get; set; }

    /// <summary>The middle of the car, which its record knows nothing of.</summary>
    public override Vector2Double Position { get; set; }

    public override Vector2Double LocalPosition => Position + ShipGeometry.LiftCar;

    /// <summary>The member whom the lift serves.</summary>
    public CharacterBattleEntity? TakingCharacter => characterQueue.Count == 0 ? null : characterQueue[0];

    /// <summary>Keeps two decimals. Halves go away from zero.</summary>
    public void SetSpeed(double newSpeed) => Speed = (int)Math.Round(newSpeed * 100, MidpointRounding.AwayFromZero) / 100.0;

    public void CharacterCalledLift(CharacterBattleEntity character)
    {
        if (!characterQueue.Contains(character)) characterQueue.Add(character);
    }

    public void CharacterLeaveLift(CharacterBattleEntity character)
    {
        character.isBoardingLift = false;
        characterQueue.Remove(character);
    }

    public bool TracksContainsGrid(Grid cell)
    {
        foreach (RoomEntity room in tracks)
            if (room.Room is { } record && record.Column == cell.column && record.Row == cell.row) return true;
        return false;
    }

    public bool TracksContainsRoom(RoomEntity room) => tracks.Contains(room);

    /// <summary>Goes to whoever called, and stays level with them.</summary>
    public override void RunActions()
    {
        if (TakingCharacter is not { } passenger) return;
        double way = passenger.Position.y - Position.y;
        double step = Math.Round(Speed, 4);
        if (Math.Abs(Math.Round(way, 4)) <= step)
        {
            Position = new(Position.x, passenger.Position.y);
            passenger.LiftArrived();
        }
        else Position = new(Position.x, Position.y + (way > 0 ? step : -step));
    }
}
