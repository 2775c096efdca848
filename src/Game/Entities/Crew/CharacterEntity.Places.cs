using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Entities.Crew;

/// <summary>Where the member stands in its room.</summary>
public partial class CharacterEntity
{
    /// <summary>The place in the room from the left; -1 for none.</summary>
    [NoSync] public int currentGridPosition = -1;

    /// <summary>Takes a free place, or the one of the member's name.</summary>
    public void SetToAvailableGridPosition(bool doNotRandomize = false)
    {
        if (CurrentRoom is not { } room) return;
        if (doNotRandomize || Configuration.Instance.CrewWanderDisabled) currentGridPosition = room.GetOrderedGridPositionOfCrew(Id);
        else
        {
            // The last place of several is always left free, so that somebody else can come in.
            List<int> free = room.GetAvailableGridPositionNums();
            if (free.Count > 0) currentGridPosition = free[Random.Shared.Next(0, free.Count - 1)];
            else if (room.CheckGridPositionOccupied(this))
                currentGridPosition = Random.Shared.Next(0, Math.Max(0, (room.RoomDesign?.Columns ?? 1) - 1));
        }
        currentGrid = room.GetGridByPositionNum(currentGridPosition);
    }

    /// <summary>Keeps its place unless somebody else has it.</summary>
    public void CheckAndSetToOriginGrid(bool doNotRandomize)
    {
        if (CurrentRoom is not { } room) return;
        if (Configuration.Instance.CrewWanderDisabled) room.ReorderCrewPositions();
        else if (room.CheckGridPositionOccupied(this)) SetToAvailableGridPosition(doNotRandomize);
        else currentGrid = room.GetGridByPositionNum(currentGridPosition);
    }

    /// <summary>Takes that place at once, whoever has it.</summary>
    public void TakePlace(int place)
    {
        if (CurrentRoom?.GetGridByPositionNum(place) is not { } cell) return;
        (currentGridPosition, currentGrid) = (place, cell);
        StandOnGrid();
    }

    /// <summary>Puts the member onto its place.</summary>
    public virtual void StandOnGrid()
    {
        if (currentGrid != null) Position = currentGrid.LocalPosition;
    }

    /// <summary>Back onto their place in their room, or onto any free one.</summary>
    public void ResetPosition(ShipEntity ship, bool doNotRandomize)
    {
        if (CurrentRoom == null) return;
        if (Figure is { } figure && ship.Figure?.characterLayer is { } layer)
        {
            figure.Object.MoveTo(layer);
            if (figure.pet.Exists()) figure.pet.MoveTo(layer, keepsWorldPlace: true);
        }
        CheckAndSetToOriginGrid(doNotRandomize);
        StandOnGrid();
        Figure?.SetControlState(true);
        Figure?.sortType = SortType.LVL;
        SwitchFacing(flipped);
    }

    /// <summary>Moves the member to a room from another one, or from the inventory.</summary>
    public void MoveToRoom(RoomEntity room, ShipEntity ship)
    {
        RoomEntity? left = CurrentRoom;
        left?.RemoveCrew(this);
        Character!.ShipId = ship.OvShip!.ShipId;
        Character.RoomId = room.Id;
        CurrentRoom = room;
        SwitchFacing(Random.Shared.Next(2) == 0);
        room.AddCrew(this);
        if (left != null && left != room) left.RearrangeCrew();
        room.RearrangeCrew();
    }
}
