using System.Collections;

namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>A row that is laid out when it appears and then leaves its children where they are. Enable it to do so again.</summary>
public sealed class HorizontalLayoutGroupInitOnly : Line
{
    public HorizontalLayoutGroupInitOnly() : base(0) => Align = new(0, 0.5f);

    protected override void OnEnable() => Run(LayoutOnce.Steps(this));
}

/// <summary>A column that is laid out once.</summary>
public sealed class VerticalLayoutGroupInitOnly : Line
{
    public VerticalLayoutGroupInitOnly() : base(1) => Align = new(0, 1);

    protected override void OnEnable() => Run(LayoutOnce.Steps(this));
}

internal static class LayoutOnce
{
    public static IEnumerator Steps(Component layout)
    {
        // What the children show may come a frame later than they do.
        yield return null;
        yield return Wait.Drawn;
        // Without the layout a child would be as large as its content again.
        foreach (SceneObject child in layout.Object.Children) child.Box.Size = child.Box.Size;
        layout.Enabled = false;
    }
}
