namespace Orvane.Game.Tutorial.Guide;

/// <summary>The guide's arrow. It stands above what the player shall touch next, or below, and only while they can.</summary>
public sealed class GuideCanvas : Component
{
    private const float LookSeconds = 0.2f, Gap = 3, Hop = 4;
    private const double HopSeconds = 0.7;

    public SceneObject arrow = null!;

    private SceneObject? target, forced;
    private bool isAbove;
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
            if (target != null) isAbove = HasRoomAbove(target);
        }
        arrow.Active = target.Exists();
        if (arrow.Active) UpdatePosition(target!);
    }

    /// <summary>Rather lies on another button than beyond the edge of the screen.</summary>
    private bool HasRoomAbove(SceneObject item)
    {
        Canvas canvas = Object.Get<Canvas>()!;
        Rect place = Reach.PlaceOf(item, canvas);
        float length = Gap + arrow.Box.Size.Y + Hop;
        float above = place.Top + length, below = place.Y - length;
        return IsFree(above) || IsSeen(above) && !IsFree(below);

        bool IsSeen(float end) => end >= canvas.Box.Rect.Y && end <= canvas.Box.Rect.Top;
        bool IsFree(float end) => IsSeen(end)
            && Stage.DrawList.Pick(Vector2.Transform(new(place.X + place.Width / 2, end), canvas.Box.ToScreen))?.GetAbove<Button>() == null;
    }

    private void UpdatePosition(SceneObject item)
    {
        Rect place = Reach.PlaceOf(item, Object.Get<Canvas>()!);
        float half = arrow.Box.Size.Y / 2;
        float hop = Hop * MathF.Abs(MathF.Sin((float)(Stage.Clock.RealNow / HopSeconds * Math.PI)));
        arrow.Box.Scale = new(1, isAbove ? 1 : -1);
        arrow.Box.Position = new(place.X + place.Width / 2, isAbove ? place.Top + Gap + half + hop : place.Y - Gap - half - hop);
    }
}
