using System.Collections;

namespace Orvane.Game.Visuals.Widgets.Sizes;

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
