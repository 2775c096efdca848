namespace Orvane.Game.Store.Visitors;

/// <summary>Stands at the edge of the screen, with an arrow towards somebody who is out of sight.</summary>
public abstract class EdgeSign : Component
{
    private const float ArrowDistance = 17;

    public Image icon = null!, pointer = null!;

    /// <summary>Both are places on the sign's canvas.</summary>
    public void Stand(Vector2 place, Vector2 target)
    {
        Box.WorldPosition = place;
        Vector2 way = target - place;
        if (way == default) return;
        pointer.Box.Position = Vector2.Normalize(way) * ArrowDistance;
        pointer.Box.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90;
    }
}
