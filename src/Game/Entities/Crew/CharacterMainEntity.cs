/*
 * Drives the idle walks of a crew member from repeated calls of Live with the seconds passed.
 * BeginWander sets a delay in untilWander; when Live has used it up, wander turns on and pause
 * counts down to the next walk. GoToAnotherPlace then takes a place and sets isWalking, and Walk
 * moves the member there until EndWalk clears it. StopWander undoes all of this, and a new
 * BeginWander is needed to start again.
 */
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities.Crew;

/// <summary>A crew member on the player's own ship.</summary>
public sealed class CharacterMainEntity : CharacterEntity
{
    // The time between two walks, in seconds.
    private const float wanderPeriodMin = 10, wanderPeriodMax = 15;

    /// <summary>Units each second at a speed of 1.</summary>
    private const double Pace = 20;

    public OvMainCharacter? OvMainCharacter => Character as OvMainCharacter;

    /// <summary>The member goes to another place from time to time, but stands still for now when it should not.</summary>
    public bool wander, shouldWander = true;

    /// <summary>
    /// Infinity means that no start is planned: subtracting seconds leaves it infinite, so Live
    /// never reaches zero.
    /// </summary>
    private double untilWander = double.PositiveInfinity, pause, walkedFrom, walked;
    private bool isWalking;

    /// <summary>Seconds until the next walk.</summary>
    private static double NextPause => wanderPeriodMin + Random.Shared.NextDouble() * (wanderPeriodMax - wanderPeriodMin);

    /// <summary>What waits to be collected hides the member, or somebody trains there, and there is room elsewhere.</summary>
    private bool IsInTheWay => (CurrentRoom!.IsBlocked(currentGridPosition) || CurrentRoom.CheckGridPositionOccupied(this))
        && CurrentRoom.GetAvailableGridPositionNums().Count > 0 && !Configuration.Instance.CrewWanderDisabled;

    private bool IsHidden => Object is { IsShown: false };

    public override void RemoveDonatedCrew(bool destroy, RoomEntity? teleportTarget = null)
    {
        base.RemoveDonatedCrew(destroy, teleportTarget);
        if (OvMainCharacter is { } record) (shipEntity?.OvShip as OvMainShip)?.OvMainCharacters.Remove(record);
    }

    public void BeginWander(float delay = 0)
    {
        Figure?.petEntity?.ToggleAnimationState(PetEntity.AnimationState.Follow);
        // Doesn't disturb a member who wanders already; a hidden or unavailable one gets no start
        // time.
        if (wander || IsHidden || Character is not { IsAvailable: true }) return;
        untilWander = delay;
    }

    /// <summary>The member stays where it is.</summary>
    public void StopWander()
    {
        wander = false;
        untilWander = double.PositiveInfinity;
        EndWalk();
        Figure?.petEntity?.ToggleAnimationState(PetEntity.AnimationState.Instant);
    }

    public override void InitializeAnimation()
    {
        StopWander();
        base.InitializeAnimation();
        if (Character is { TrainingDesignId: 0 }) BeginWander(1);
        else if (CurrentRoom?.Room?.RoomType == RoomType.Training) Figure?.PlayTrainingAnimation();
    }

    public override void StandOnGrid()
    {
        // A walk left running would overwrite the new position at the next Live.
        EndWalk();
        base.StandOnGrid();
    }

    public override void Vanish() => StopWander();

    public override void Live(float seconds)
    {
        if (IsHidden) return;
        // While the room is selected the walk is dropped and the timers stand still, but wander
        // keeps its value.
        if (CurrentRoom is { isSelected: true })
        {
            EndWalk();
            return;
        }
        if (!wander)
        {
            untilWander -= seconds;
            if (untilWander > 0) return;
            wander = true;
            untilWander = double.PositiveInfinity;
            pause = NextPause;
            SwitchFacing(flipped);
            // A member without a cell takes one now instead of waiting for the pause to end.
            if (currentGrid == null) GoToAnotherPlace();
        }
        if (isSelected)
        {
            StopWander();
            return;
        }
        Walk(seconds);
        // With shouldWander off, a walk under way still finishes, but no new one begins. The pause
        // doesn't run during a walk.
        if (!shouldWander || isWalking) return;
        pause -= seconds;
        // The null test has to come first because IsInTheWay relies on a room. Being in the way
        // cuts the pause short.
        if (CurrentRoom == null || pause > 0 && !IsInTheWay) return;
        pause = NextPause;
        GoToAnotherPlace();
    }

    private void GoToAnotherPlace()
    {
        SetToAvailableGridPosition();
        // currentGrid is the goal from here on, before the member has got there.
        if (currentGrid is not { LocalPosition: var goal }) return;
        SwitchFacing(goal.x < Position.x);
        if (goal.x == Position.x) return;
        isWalking = true;
        walkedFrom = Position.x;
        walked = 0;
        if (!Configuration.Instance.CrewWanderDisabled) Figure?.SetLegsToWalk();
    }

    private void Walk(float seconds)
    {
        if (!isWalking) return;
        Vector2Double goal = currentGrid!.LocalPosition;
        // At speed 1.5 this adds 30 units a second; the floor of 0.1 keeps a speed of zero moving
        // at 2.
        walked += seconds * Pace * Math.Max(0.1, Character?.CharacterDesign?.WalkingSpeed ?? 1);
        // The distance is measured from walkedFrom, so rounding doesn't add up: from 100 to 60
        // with 12.6 walked, the member is drawn at 87. Past the end it is put exactly on the goal.
        if (walked >= Math.Abs(goal.x - walkedFrom))
        {
            Position = goal;
            EndWalk();
        }
        // Whole pixels: between two of them a figure trembles.
        else Position = new(walkedFrom + Math.Sign(goal.x - walkedFrom) * Math.Round(walked), goal.y);
    }

    private void EndWalk()
    {
        if (isWalking) Figure?.SetLegsToIdle();
        isWalking = false;
    }
}
