namespace Orvane.Game.Battle.Scene.Results;

/// <summary>A bar with a gap at each step. What was lost last can stay visible beside what is left.</summary>
public sealed class DivisionBarUI : Drawable
{
    private const int MostSteps = 25;
    private const float Gap = 1, Shine = 1;

    private static readonly Color lost = new(1, 1, 1, 0.6f);

    private float maxPoints = 100, currentPoints = 100, damages;

    public DivisionBarUI() => BlocksPointer = false;

    public float Point
    {
        get => currentPoints;
        set
        {
            currentPoints = Math.Clamp(value, 0, maxPoints);
            if (currentPoints == 0) Damages = 0;
        }
    }

    /// <summary>Damage beyond the points, which the bar shows as well.</summary>
    public float Damages { get => damages; set => damages = Math.Clamp(value, 0, maxPoints); }

    /// <summary>Up to 25 points each one is a step; more are one undivided bar.</summary>
    public float MAXPoints { get => maxPoints; set => maxPoints = Math.Max(0, value); }

    public void SetColor(Color newColor) => Color = newColor;

    protected override void Draw(in Brush brush)
    {
        Rect area = Box.Rect;
        if (maxPoints <= 0 || !brush.IsVisible(area)) return;
        int steps = maxPoints <= MostSteps ? Math.Max(1, (int)maxPoints) : 1;
        ref DrawCommand command = ref brush.Add(this, DrawKind.Quads, area);
        for (int step = 0; step < steps; step++)
        {
            float left = Edge(step);
            float right = Edge(step + 1) - (step + 1 < steps ? Gap : 0);
            float full = Math.Clamp(area.Width * currentPoints / maxPoints, left, right);
            float gone = Math.Clamp(area.Width * (currentPoints + damages) / maxPoints, left, right);
            Fill(brush, ref command, left, full, Color.White);
            Fill(brush, ref command, full, gone, lost);
        }

        float Edge(int step) => MathF.Round(area.Width * step / steps);
    }

    /// <summary>Draws a part of the bar with light from above, as on everything else.</summary>
    private void Fill(in Brush brush, ref DrawCommand command, float left, float right, Color color)
    {
        if (right <= left) return;
        float height = Box.Size.Y;
        Color shade = color * new Color(0.75f, 0.75f, 0.75f);
        Add(brush, ref command, left, right, 0, height - Shine, shade);
        Add(brush, ref command, left, right, height - Shine, height, color);
    }

    private static void Add(in Brush brush, ref DrawCommand command, float left, float right, float bottom, float top, Color color) =>
        brush.Add(ref command, new(new(new(left, top), default, color), new(new(left, bottom), default, color),
            new(new(right, bottom), default, color), new(new(right, top), default, color)));
}
