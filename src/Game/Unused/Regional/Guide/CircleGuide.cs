/*
 * Darkens all but a circle in two passes: first the areas beside the circle's bounding box, then,
 * inside that box, one strip on each side of the circle for each unit of height.
 */
namespace Orvane.Game.Regional.Guide;

/// <summary>A round hole through all corners of the thing.</summary>
public sealed class CircleGuide : GuideBase
{
    /// <summary>The height of a step of its edge.</summary>
    private const float Step = 1;

    protected override void Darken(in Brush brush, ref DrawCommand command)
    {
        // Half the diagonal, so a thing of 30 by 40 gets a radius of 25.
        float radius = Target.Size.Length() / 2;
        Vector2 middle = Center;
        Rect around = new Rect(middle.X - radius, middle.Y - radius, 2 * radius, 2 * radius).Intersect(Box.Rect);
        foreach (Rect side in Beside(around)) Fill(brush, ref command, side);
        for (float y = around.Y; y < around.Top; y += Step)
        {
            float away = y + Step / 2 - middle.Y;
            // At radius 25 and 15 away from the middle, half the chord is 20; the Max keeps the
            // root from a negative number at the edge.
            float half = MathF.Sqrt(Math.Max(0, radius * radius - away * away));
            float height = Math.Min(Step, around.Top - y);
            Fill(brush, ref command, new(around.X, y, middle.X - half - around.X, height));
            Fill(brush, ref command, new(middle.X + half, y, around.Right - middle.X - half, height));
        }
    }
}
