namespace Orvane.Game.Regional.Guide;

/// <summary>Darkness with a hole in it. Only the thing for which the hole is can be touched.</summary>
public abstract class GuideBase : Drawable
{
    private Vector2 startCenter, center;
    private float centerTime, centerTimer;

    /// <summary>The place that is shown, in the units of this object.</summary>
    public Rect Target { get; private set; }

    /// <summary>Nothing can be touched, not even in the hole.</summary>
    public bool IsClosed { get; set; }

    /// <summary>The middle of the hole, which may still be on its way.</summary>
    public Vector2 Center => Vector2.Lerp(startCenter, center, centerTime > 0 ? Math.Clamp(centerTimer / centerTime, 0, 1) : 1);

    public void Guide(Rect target, TranslateType translateType, float time)
    {
        startCenter = Center;
        centerTime = translateType == TranslateType.Slow ? time : 0;
        centerTimer = 0;
        Follow(target);
    }

    /// <summary>Moves the hole with the thing.</summary>
    public void Follow(Rect target)
    {
        Target = target;
        center = target.Middle;
    }

    protected override void Update() => centerTimer += Stage.Clock.RealDelta;

    protected override void Draw(in Brush brush)
    {
        foreach (Rect side in Beside(IsClosed ? default : Target)) brush.Add(this, DrawKind.Nothing, side);
        ref DrawCommand command = ref brush.Add(this, DrawKind.Quads, Box.Rect);
        command.Target = null;
        Darken(brush, ref command);
    }

    protected abstract void Darken(in Brush brush, ref DrawCommand command);

    /// <summary>All of this object but the hole.</summary>
    protected Rect[] Beside(Rect hole)
    {
        Rect all = Box.Rect;
        return hole.IsEmpty ? [all] :
        [
            new(all.X, hole.Top, all.Width, all.Top - hole.Top), new(all.X, all.Y, all.Width, hole.Y - all.Y),
            new(all.X, hole.Y, hole.X - all.X, hole.Height), new(hole.Right, hole.Y, all.Right - hole.Right, hole.Height),
        ];
    }

    protected void Fill(in Brush brush, ref DrawCommand command, Rect area)
    {
        Rect all = Box.Rect;
        if (area.Width <= 0 || area.Height <= 0) return;
        float left = area.X - all.X;
        float right = area.Right - all.X;
        float bottom = area.Y - all.Y;
        float top = area.Top - all.Y;
        brush.Add(ref command, new(new(new(left, top), default, Color.White), new(new(left, bottom), default, Color.White),
            new(new(right, bottom), default, Color.White), new(new(right, top), default, Color.White)));
    }
}
