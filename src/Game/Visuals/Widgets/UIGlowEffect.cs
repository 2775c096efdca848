namespace Orvane.Game.Visuals.Widgets;

/// <summary>Puts its object into a glow, which takes its place in the layout.</summary>
public sealed class UIGlowEffect : Component
{
    public Template glowPref = null!;
    public Color glowColor = Color.White;

    protected override void Start()
    {
        if (Object.Get<LayoutElement>() is not { } own || Object.Parent is not { } parent) return;
        Image glow = glowPref.Create<Image>(parent);
        (glow.Color, glow.Object.Index, glow.Box.WorldPosition) = (glowColor, Object.Index, Box.WorldPosition);
        LayoutElement element = glow.Object.GetOrAdd<LayoutElement>();
        (element.IgnoresLayout, element.Min, element.Preferred, element.Flexible) = (own.IgnoresLayout, own.Min, own.Preferred, own.Flexible);
        Object.MoveTo(glow.Object);
        Box.Pivot = new(0.5f);
        (Box.AnchorMin, Box.AnchorMax, Box.Scale) = (default, Vector2.One, Vector2.One);
        (Box.Offset, Box.Extent) = (default, default);
    }
}
