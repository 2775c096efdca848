namespace Orvane.Game.Entities.Crew;

/// <summary>Walks over the floors of the ship and rides in its lifts, cell by cell.</summary>
public partial class CharacterEntity
{
    private readonly List<Grid> way = [];
    private Vector2Double legStart;
    private double walked;
    private LiftMainEntity? lift;

    public bool IsWalking => way.Count > 0;

    /// <summary>From where the member stands to the last of these cells. The first one may be further away.</summary>
    protected void WalkTo(List<Grid> cells)
    {
        EndWalk();
        way.AddRange(cells);
        BeginLeg();
    }

    protected void EndWalk()
    {
        if (way.Count == 0) return;
        way.Clear();
        LeaveLift();
        SetLegsToIdle();
    }

    private void Walk(float seconds)
    {
        if (way.Count == 0 || (lift != null && !lift.Fetch(this, seconds))) return;
        walked += seconds * (lift?.Pace ?? Pace * Math.Max(0.1, Character?.CharacterDesign?.WalkingSpeed ?? 1));
        while (way.Count > 0 && walked >= LegLength)
        {
            walked -= LegLength;
            Position = way[0].LocalPosition;
            way.RemoveAt(0);
            BeginLeg();
        }
        if (way.Count == 0)
        {
            SetLegsToIdle();
            Arrive();
            return;
        }
        // Whole pixels: between two of them a figure trembles.
        double share = Math.Round(walked) / LegLength;
        Position = legStart + (way[0].LocalPosition - legStart) * share;
        if (lift != null) lift.Position = new(lift.Position.x, Position.y);
    }

    private double LegLength => Vector2Double.Distance(legStart, way[0].LocalPosition) is > 0 and var length ? length : 1e-6;

    /// <summary>Faces the way; in a lift the legs rest.</summary>
    private void BeginLeg()
    {
        legStart = Position;
        if (way.Count == 0)
        {
            LeaveLift();
            return;
        }
        double across = way[0].LocalPosition.x - legStart.x;
        if (across != 0) SwitchFacing(across < 0);
        bool rides = Math.Abs(way[0].LocalPosition.y - legStart.y) > 1;
        if (!rides) LeaveLift();
        else lift ??= shipEntity?.lifts.Find(car => car.TracksContainsGrid(way[0]));
        if (parts is [_, _, var leg]) leg.active = !rides && !Configuration.Instance.CrewWanderDisabled;
    }

    private void LeaveLift()
    {
        lift?.Release(this);
        lift = null;
    }
}
