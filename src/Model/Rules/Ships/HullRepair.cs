namespace Orvane.Model.Rules.Ships;

/// <summary>A damaged hull mends itself, one point in so many seconds.</summary>
public static class HullRepair
{
    /// <summary>In hundredths. A hull that needs no time is whole.</summary>
    public static double Points(double atStart, double whole, int secondsForPoint, double elapsed) =>
        secondsForPoint <= 0 ? whole : Math.Clamp(atStart + (elapsed / secondsForPoint * 100), 0, Math.Max(whole, 0));
}
