namespace Orvane.Game.Battle.Scene.Report;

/// <summary>A line of the report that opens: a part of it with its totals, or somebody or something in it.</summary>
/// <param name="Part">The number of the part to which it belongs.</param>
/// <param name="Info">What is read when it is open.</param>
/// <param name="IsOut">It was broken, or has fallen.</param>
public sealed record ReportLine(int Part, string Title, string Info, bool IsHeading = false, bool IsOut = false)
{
    public SpriteDesign? Sprite { get; init; }

    /// <summary>What it has done to the other ship, and the most that anybody on either ship has: so long is a whole bar.</summary>
    public double Dealt { get; init; }

    public double Most { get; init; }
    public bool IsOpen { get; init; }

    /// <summary>Its number among all lines: two crafts may have fared alike.</summary>
    public int Place { get; init; }
}
