namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Holds its object at a distance from the left and the lower edge of the canvas.</summary>
public sealed class ScreenSpaceAnchor : Component
{
    public bool anchorX, anchorY;
    public float anchorXInset, anchorYInset;

    protected override void LateUpdate()
    {
        Rect canvas = Object.GetAbove<Canvas>()?.Box.Rect ?? default;
        Vector2 place = Box.WorldPosition;
        if (anchorX) place.X = canvas.X + anchorXInset;
        if (anchorY) place.Y = canvas.Y + anchorYInset;
        Box.WorldPosition = place;
    }
}
