namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>Keeps its object above its siblings.</summary>
public sealed class LastSibling : Component
{
    protected override void LateUpdate()
    {
        if (Object.Parent is { } parent && parent.Children[^1] != Object) Object.BringToFront();
    }
}
