namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>Lets a picture cover another object without changing its proportions.</summary>
public sealed class ScrollingBackgroundSizeSetter : Component
{
    /// <summary>Null for the object around it.</summary>
    public SceneObject? target;

    protected override void LateUpdate()
    {
        if (Object.Get<Image>()?.Sprite?.Source is not { IsEmpty: false, Size: var picture }) return;
        Vector2 needed = (target ?? Object.Parent!).Box.Size / picture;
        Box.Size = picture * Math.Max(needed.X, needed.Y);
    }
}
