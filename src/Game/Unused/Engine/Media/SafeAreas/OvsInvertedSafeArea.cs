/*
 * Lets the safe area be adjusted by Conform first, then moves the chosen sides outward by what is
 * left to the screen's edge. Negative offsets go outward.
 */
namespace Orvane.Game.Engine.Media.SafeAreas;

/// <summary>Stretches what decorates a menu out of the safe area, to the edges of the screen.</summary>
public sealed class OvsInvertedSafeArea : OvsSafeArea
{
    public bool InverseTop { get; set; }
    public bool InverseBottom { get; set; }
    public bool InverseLeft { get; set; }
    public bool InverseRight { get; set; }

    public override void ApplySafeArea(Rect r)
    {
        r = Conform(r);
        if (r == new Rect(0, 0, Screen.X, Screen.Y))
        {
            Box.Left(0).Right(0).Top(0).Bottom(0);
            return;
        }
        // With r.X at 60, a scale factor of 2 and an adaptation value of 1, the offset is -30. A
        // side without its flag keeps the offset it had.
        if (InverseLeft) Box.Left(-Math.Max(0, r.X) / LastScaleFactor * Configuration.leftScreenAdaptationValue);
        if (InverseRight) Box.Right(-Math.Abs(Screen.X - r.Right) / LastScaleFactor * Configuration.rightScreenAdaptationValue);
        if (InverseBottom) Box.Bottom(-Math.Max(0, r.Y) / LastScaleFactor);
        if (InverseTop) Box.Top(-Math.Abs(Screen.Y - r.Top) / LastScaleFactor);
    }
}
