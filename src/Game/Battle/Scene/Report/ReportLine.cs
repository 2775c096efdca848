namespace Orvane.Game.Battle.Scene.Report;

/// <summary>How much somebody or something of a ship has done or suffered.</summary>
/// <param name="Most">The most that anybody on either ship has: so long is a whole bar.</param>
/// <param name="IsOut">It was broken, or has fallen.</param>
public sealed record ReportLine(string Picture, string Name, double Amount, double Most = 0, bool IsOut = false)
{
    /// <summary>Of a design, which has no name.</summary>
    public SpriteDesign? Sprite { get; init; }
}
