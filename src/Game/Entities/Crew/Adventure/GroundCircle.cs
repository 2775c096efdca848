namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>Lies flat under the feet of somebody who fights in turns. Its line closes as the next turn comes nearer.</summary>
internal sealed class GroundCircle : Component
{
    private const int Corners = 32;
    private static readonly Vector2 reach = new(12, 4);

    private readonly Vector2[][] arcs = [.. Enumerable.Range(0, Corners + 1).Select(Arc)];

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get;
        set
        {
            field = value;
            Object.Get<Polyline>()!.Points = arcs[(int)MathF.Round(Math.Clamp(value, 0, 1) * Corners)];
        }
    }

    private static Vector2[] Arc(int corners) =>
    [
        .. Enumerable.Range(0, corners + 1).Select(corner => float.Tau * (0.25f - (float)corner / Corners))
            .Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * reach),
    ];
}
