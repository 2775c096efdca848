namespace Orvane.Runtime;

/// <summary>An invisible area that takes the pointer, such as the ground of a map or a ship's outline.</summary>
public sealed class HitArea : Drawable
{
    protected internal override void Draw(in Brush brush) => brush.Add(this, DrawKind.Nothing, Box.Rect);
}
