using System.Numerics;

namespace Orvane.Runtime;

/// <summary>
/// Draws its object larger on a screen that is higher than wide: menus are designed for a wide one, and would be small there. What is as
/// wide as its parent stays as it is.
/// </summary>
public sealed class FillsUpright : Component
{
    private const float Largest = 2;

    /// <summary>The breadth of what the object has beside it.</summary>
    public float Beside { get; set; }

    protected internal override void Update() => Object.Box.Zoom = Stage.Screen.Height > Stage.Screen.Width ? FindZoom() : 1;

    /// <summary>Each pixel of the art takes so many whole or half pixels.</summary>
    private float FindZoom()
    {
        Vector2 room = Object.Parent!.Box.Size / Vector2.Max(Object.Box.Size + new Vector2(2 * Beside, 0), Vector2.One);
        float pixels = Object.GetAbove<Canvas>()?.Scale ?? 1;
        float largest = Math.Min(Math.Min(room.X, room.Y), Largest) * pixels;
        return Math.Max(1, MathF.Floor(largest * 2) / 2 / pixels);
    }
}
