namespace Orvane.Runtime;

/// <summary>An invisible area that takes the pointer, such as the ground of a map or a ship's outline.</summary>
public sealed class HitArea : Drawable
{
    /// <summary>What it leaves free at each side. Below zero it reaches beyond the rectangle.</summary>
    public Insets Inset { get; set; }

    protected internal override void Draw(in Brush brush) => brush.Add(this, DrawKind.Nothing, Box.Rect.Shrink(Inset));
}
