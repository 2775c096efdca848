namespace Orvane.Game.Regional.Guide;

/// <summary>
/// A hole like a window. It shrinks to the size of the thing, which draws the eye. Where nothing is to be touched, there is none.
/// </summary>
public sealed class RectGuide : GuideBase
{
    private const float Scale = 2, ShrinkSeconds = 0.5f;

    private float scaleTimer;

    public void Shrink() => scaleTimer = 0;

    protected override void Update()
    {
        base.Update();
        scaleTimer += Stage.Clock.RealDelta;
    }

    protected override void Darken(in Brush brush, ref DrawCommand command)
    {
        if (IsClosed)
        {
            Fill(brush, ref command, Box.Rect);
            return;
        }
        float scale = Scale + (1 - Scale) * Math.Clamp(scaleTimer / ShrinkSeconds, 0, 1);
        Vector2 size = Target.Size * scale;
        Vector2 corner = Center - size / 2;
        foreach (Rect side in Beside(new Rect(corner.X, corner.Y, size.X, size.Y).Intersect(Box.Rect))) Fill(brush, ref command, side);
    }
}
