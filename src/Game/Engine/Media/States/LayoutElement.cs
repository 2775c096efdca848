/*
 * Keeps a layout's ignore flag and three sizes for one look, and merges the sizes with the present
 * ones when applied.
 */
namespace Orvane.Game.Engine.Media.States;

/// <summary>A length of 0 leaves the layout's as it is; -1 takes it away.</summary>
public sealed record LayoutElement(Runtime.LayoutElement layout, bool m_IgnoreLayout, Vector2 min,
    Vector2 preferred, Vector2 flexible) : IElement
{
    public LayoutElement(Runtime.LayoutElement layout) : this(layout, layout.IgnoresLayout, layout.Min,
        layout.Preferred, layout.Flexible) { }

    public void UpdateUI()
    {
        if (!layout.Exists()) return;
        layout.IgnoresLayout = m_IgnoreLayout;
        layout.Min = Given(min, layout.Min);
        layout.Preferred = Given(preferred, layout.Preferred);
        layout.Flexible = Given(flexible, layout.Flexible);
    }

    /// <summary>
    /// Works on each axis alone: wanted (50, 0) over a present (20, 30) gives (50, 30), while -1 is
    /// passed on.
    /// </summary>
    private static Vector2 Given(Vector2 wanted, Vector2 now) => new(wanted.X == 0 ? now.X : wanted.X, wanted.Y == 0 ? now.Y : wanted.Y);
}
