namespace Orvane.Game.Tutorial.Guide;

/// <summary>The guide's arrow. It stands above what the player shall touch next, or at another side, and only while they can.</summary>
public sealed class GuideCanvas : Component
{
    private const float LookSeconds = 0.2f, Gap = 3, Hop = 4;
    private const double HopSeconds = 0.7;

    /// <summary>Sides of a thing where the guide has room, in the order in which they are tried.</summary>
    private static readonly Vector2[] sides = [Vector2.UnitY, -Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX];

    public SceneObject arrow = null!;

    private SceneObject? target, forced;
    private Vector2 side;
    private float untilLook;

    /// <summary>While somebody is taught, they are only led where they have asked for it.</summary>
    private static bool IsQuiet =>
        TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep is < TutorialStep.EndPhase and not TutorialStep.MidBreak
        && !GuideController.Instance.GetCurrentGuideAchievementDesign(out _);

    /// <summary>Hides the arrow until the next look.</summary>
    public void Hide()
    {
        forced = target = null;
        untilLook = LookSeconds;
        arrow.Active = false;
    }

    public void Force(SceneObject item) => forced = item;

    protected override void LateUpdate()
    {
        untilLook -= Stage.Clock.RealDelta;
        if (untilLook <= 0)
        {
            untilLook = LookSeconds;
            SceneObject? wanted = forced.Exists() ? forced : IsQuiet ? null : GuideController.Instance.Target;
            // While the tutorial points at something, one hand is enough.
            target = wanted != null && !TutorialBlocker.blockersAreUp && Reach.CanTouch(wanted) ? wanted : null;
            if (target != null) side = FindSide(target);
        }
        arrow.Active = target.Exists() && !Reach.IsLeaving(target);
        if (arrow.Active) UpdatePosition(target!);
    }

    /// <summary>Rather lies on another button than beyond the edge of the screen.</summary>
    private Vector2 FindSide(SceneObject item)
    {
        Canvas canvas = Object.Get<Canvas>()!;
        Rect place = Reach.PlaceOf(item, canvas);
        Vector2[] seen = Array.FindAll(sides, way => canvas.Box.Rect.Contains(EndOf(way)));
        int free = Array.FindIndex(seen, IsFree);
        return free >= 0 ? seen[free] : seen.FirstOrDefault(sides[0]);

        Vector2 EndOf(Vector2 way) => From(place, way, Gap + arrow.Box.Size.Y + Hop);
        // Its middle counts, too: a small button ends before the arrow does.
        bool IsFree(Vector2 way) => IsEmpty(From(place, way, Gap + arrow.Box.Size.Y / 2)) && IsEmpty(EndOf(way));
        // What lies behind the thing itself, such as the grey around a menu, is no neighbor.
        bool IsEmpty(Vector2 point) =>
            Stage.DrawList.Pick(Vector2.Transform(point, canvas.Box.ToScreen))?.GetAbove<Button>() is not { } other
            || Reach.PlaceOf(other.Object, canvas).Contains(place.Middle);
    }

    private void UpdatePosition(SceneObject item)
    {
        float hop = Hop * MathF.Abs(MathF.Sin((float)(Stage.Clock.RealNow / HopSeconds * Math.PI)));
        arrow.Box.Rotation = float.RadiansToDegrees(MathF.Atan2(-side.X, side.Y));
        arrow.Box.Position = From(Reach.PlaceOf(item, Object.Get<Canvas>()!), side, Gap + arrow.Box.Size.Y / 2 + hop);
    }

    /// <summary>The point that is so far from a side of the place.</summary>
    private static Vector2 From(Rect place, Vector2 way, float distance) =>
        place.Middle + way * (new Vector2(place.Width, place.Height) / 2 + new Vector2(distance));
}
