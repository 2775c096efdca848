namespace Orvane.Game.Visuals.Widgets.Sizes;

/// <summary>Lets a picture cover another object without changing its proportions.</summary>
public sealed class ScrollingBackgroundSizeSetter : Component
{
    public SceneObject target = null!;

    protected override void LateUpdate()
    {
        if (Object.Get<Image>()?.Sprite?.Source is not { IsEmpty: false, Size: var picture }) return;
        Vector2 needed = target.Box.Size / picture;
        Box.Size = picture * Math.Max(needed.X, needed.Y);
    }
}
