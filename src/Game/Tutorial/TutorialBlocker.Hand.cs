namespace Orvane.Game.Tutorial;

/// <summary>A hand shows what to do with the thing: it taps on it, or draws it to where it belongs, again and again.</summary>
public sealed partial class TutorialBlocker
{
    private const double TapSeconds = 0.8, DragSeconds = 1.4;
    private const float TapHeight = 5, TouchHeight = 9, Rim = 3;

    public SceneObject guidingSymbol = null!;

    private void Point(Rect hole)
    {
        guidingSymbol.Active = !hole.IsEmpty && Shown is { IsFocus: false };
        if (!guidingSymbol.Active) return;
        Vector2 middle = hole.Middle;
        if (Shown!.Type != TutorialType.Drag)
        {
            float lift = TapHeight * MathF.Abs(MathF.Sin((float)(Stage.Clock.RealNow / TapSeconds * Math.PI)));
            // From below, so that what is written there can be read.
            guidingSymbol.Box.Position = new(middle.X,
                Math.Max(hole.Y + Math.Min(hole.Height / 2, TouchHeight), Canvas.Box.Rect.Y + guidingSymbol.Box.Size.Y) - lift);
            return;
        }
        // Whoever presses beside the thing has nothing to drag.
        Rect thing = hole.Shrink(Rim);
        (Vector2 from, Vector2 to) = Shown.Goal is { } goal && goal.Exists() ? (middle, PlaceOf(goal).Middle)
            : (middle with { Y = thing.Y }, middle with { Y = thing.Top });
        if (Shown.IsReversed) (from, to) = (to, from);
        // It rests for a moment where it has arrived.
        float way = (float)Math.Min(1, Stage.Clock.RealNow % DragSeconds / (DragSeconds * 0.75));
        guidingSymbol.Box.Position = Vector2.Lerp(from, to, way);
    }
}
