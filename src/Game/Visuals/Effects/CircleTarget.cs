namespace Orvane.Game.Visuals.Effects;

/// <summary>The rings that show how far something reaches. Two of them turn like the hands of a radar.</summary>
public sealed class CircleTarget : Component
{
    private const float InnerSpeed = 30, OuterSpeed = 15;
    private const int Corners = 72;

    public Polyline circleInner = null!, circleFill = null!, circleOuter = null!;

    private Polyline[] Rings => [circleInner, circleFill, circleOuter];

    public void SetColor(Color color)
    {
        foreach (Polyline ring in Rings)
        {
            ring.Color = color;
            ring.EndColor = ring.EndColor is { } end ? color with { A = end.A } : null;
        }
    }

    /// <summary>Each ring is as large as its object. One that fades along its way has an end.</summary>
    protected override void Awake()
    {
        foreach (Polyline ring in Rings)
        {
            ring.IsClosed = ring.EndColor == null;
            ring.Points = [.. Enumerable.Range(0, ring.IsClosed ? Corners : Corners + 1).Select(corner => float.Tau * corner / Corners)
                .Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * ring.Box.Size / 2)];
        }
    }

    protected override void Update()
    {
        circleInner.Box.Rotation += InnerSpeed * Stage.Clock.Delta;
        circleOuter.Box.Rotation += OuterSpeed * Stage.Clock.Delta;
    }
}
