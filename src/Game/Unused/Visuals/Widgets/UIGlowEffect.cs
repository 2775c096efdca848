/*
 * Wraps the object in a glow once, at its start: the glow copies its index, position and layout
 * values, then the object becomes its child. Without a LayoutElement or a parent nothing happens.
 */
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
        glow.Color = glowColor;
        // Read before MoveTo, while the object still has its place under the old parent.
        glow.Object.Index = Object.Index;
        glow.Box.WorldPosition = Box.WorldPosition;
        LayoutElement element = glow.Object.GetOrAdd<LayoutElement>();
        element.IgnoresLayout = own.IgnoresLayout;
        element.Min = own.Min;
        element.Preferred = own.Preferred;
        element.Flexible = own.Flexible;
        Object.MoveTo(glow.Object);
        Box.Pivot = new(0.5f);
        // Anchors from 0 to 1 with no offset or extent let the object fill the glow.
        Box.AnchorMin = default;
        Box.AnchorMax = Vector2.One;
        Box.Scale = Vector2.One;
        Box.Offset = default;
        Box.Extent = default;
    }
}
