namespace Orvane.Game.Entities.Crew;

/// <summary>Where the member stands and wanders in its room. It goes on without a picture too.</summary>
public partial class CharacterEntity
{
    // In seconds, between two walks.
    private const float wanderPeriodMin = 10, wanderPeriodMax = 15;

    /// <summary>Units each second at a speed of 1.</summary>
    private const double Pace = 20;

    /// <summary>The place in the room from the left; -1 for none.</summary>
    public int currentGridPosition = -1;

    /// <summary>The member goes to another place from time to time, but stands still for now when it should not.</summary>
    public bool wander, shouldWander = true;

    private double untilWander = double.PositiveInfinity, pause;

    /// <summary>Seconds until the next walk.</summary>
    private static double NextPause => wanderPeriodMin + Random.Shared.NextDouble() * (wanderPeriodMax - wanderPeriodMin);

    private bool IsHidden => Object is { IsShown: false };

    public virtual void BeginWander(float delay = 0)
    {
        if (wander || IsHidden || Character is not { IsAvailable: true }) return;
        untilWander = delay;
    }

    /// <summary>The member stays where it is.</summary>
    public virtual void StopWander()
    {
        (wander, untilWander) = (false, double.PositiveInfinity);
        EndWalk();
    }

    /// <summary>Takes a free place, or the one of the member's name.</summary>
    public void SetToAvailableGridPosition(bool doNotRandomize = false)
    {
        if (CurrentRoom is not { } room) return;
        if (doNotRandomize || Configuration.Instance.CrewWanderDisabled) currentGridPosition = room.GetOrderedGridPositionOfCrew(Id);
        else
        {
            // The last place of several is always left free, so that somebody else can come in.
            List<int> free = room.GetAvailableGridPositionNums();
            currentGridPosition = free.Count > 0 ? free[Random.Shared.Next(0, free.Count - 1)] : Random.Shared.Next(0, Math.Max(0, (room.RoomDesign?.Columns ?? 1) - 1));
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

    /// <summary>Puts the member onto its place.</summary>
    public void StandOnGrid()
    {
        EndWalk();
        visitedRoom = null;
        if (currentGrid != null) Position = currentGrid.LocalPosition;
    }

    private void Wander(float seconds)
    {
        if (IsHidden) return;
        if (!wander)
        {
            if ((untilWander -= seconds) > 0) return;
            (wander, untilWander, pause) = (true, double.PositiveInfinity, NextPause);
            SwitchFacing(flipped);
            if (currentGrid == null) GoToAnotherPlace();
        }
        if (isSelected)
        {
            StopWander();
            return;
        }
        Walk(seconds);
        if (!shouldWander || IsWalking || (pause -= seconds) > 0 || CurrentRoom == null) return;
        pause = NextPause;
        DecideWhatToDo();
    }

    private void GoToAnotherPlace()
    {
        SetToAvailableGridPosition();
        if (currentGrid != null) WalkTo([currentGrid]);
    }
}
