namespace Orvane.Game.Engine.Media.SafeAreas;

/// <summary>Stretches its object out of the safe area, where both sides of the screen are alike.</summary>
public sealed class InvertedSafeArea : PlainSafeArea
{
    public bool InverseTop { get; set; }
    public bool InverseBottom { get; set; }
    public bool InverseLeft { get; set; }
    public bool InverseRight { get; set; }

    public override void ApplySafeArea(Rect r)
    {
        if (!ConformLeft) r = r with { X = 0, Width = r.Right };
        if (!ConformRight) r = r with { Width = Screen.X - r.X };
        if (!ConformBottom) r = r with { Y = 0, Height = r.Top };
        if (!ConformTop) r = r with { Height = Screen.Y - r.Y };
        if (r == new Rect(0, 0, Screen.X, Screen.Y))
        {
            Box.Left(0).Right(0).Top(0).Bottom(0);
            return;
        }
        // Half of what both sides leave is what this side leaves.
        Vector2 sides = (Screen - r.Size) / LastScaleFactor / 2;
        if (InverseTop && Screen.Y - r.Height != r.Y) Box.Top(-sides.Y);
        if (InverseBottom && r.Y > 0) Box.Bottom(-r.Y / LastScaleFactor);
        if (InverseLeft && r.X > 0) Box.Left(-r.X / LastScaleFactor);
        if (InverseRight && Screen.X - r.Width != r.X) Box.Right(-sides.X);
    }
}
