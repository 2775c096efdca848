namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>A picture, or a plain area, whose color changes evenly from one side to the other.</summary>
public sealed class UIGradientBasic : Image
{
    /// <summary>At angle 0 the first color is above and the second below.</summary>
    public Color m_color1 = Color.White, m_color2 = Color.White;

    /// <summary>In degrees.</summary>
    public float m_angle;

    /// <summary>The angle is the one in a square that is stretched like the area.</summary>
    public bool m_ignoreRatio = true;

    /// <summary>The color at a place in shares of the area, from its lower left corner.</summary>
    public Color ColorAt(Vector2 place)
    {
        Vector2 way = Vector2.Create(MathF.Cos(float.DegreesToRadians(m_angle)), MathF.Sin(float.DegreesToRadians(m_angle)));
        if (!m_ignoreRatio && Box.Size.X > 0) way = Vector2.Normalize(way with { X = way.X * Box.Size.Y / Box.Size.X });
        Vector2 fromMiddle = place - new Vector2(0.5f);
        return Color.Mix(m_color2, m_color1, Math.Clamp(way.Y * fromMiddle.X + way.X * fromMiddle.Y + 0.5f, 0, 1));
    }

    protected override void Draw(in Brush brush)
    {
        Rect area = Box.Rect;
        if (area.IsEmpty || !brush.IsVisible(area)) return;
        ref DrawCommand command = ref brush.Add(this, DrawKind.Quads, area);
        command.Sprite = Sprite;
        Quad quad = Quad.Upright(new(0, 0, area.Width, area.Height), Sprite?.Source ?? default);
        brush.Add(ref command, new(
            quad.A with { Color = ColorAt(new(0, 1)) }, quad.B with { Color = ColorAt(new(0, 0)) },
            quad.C with { Color = ColorAt(new(1, 0)) }, quad.D with { Color = ColorAt(new(1, 1)) }));
    }

    public void SetColor(Color color1, Color color2)
    {
        m_color1 = color1;
        m_color2 = color2;
    }
}
