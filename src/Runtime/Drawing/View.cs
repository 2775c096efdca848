using System.Numerics;

namespace Orvane.Runtime;

/// <summary>What brings a space to the screen: a camera the world, a canvas its menus.</summary>
public abstract class View : Component
{
    /// <summary>Views with a higher order are drawn above the others of their kind and take the pointer first.</summary>
    public int Order { get; set; }

    /// <summary>The screen in pixels, with y downward.</summary>
    public Rect Port => new(0, 0, Stage.Screen.Width, Stage.Screen.Height);

    /// <summary>Maps the plane at a depth, with y upward, to screen pixels.</summary>
    public abstract Matrix3x2 ToScreenAt(float depth);

    /// <summary>Maps what is drawn, which may be shaken.</summary>
    internal virtual Matrix3x2 ShownAt(float depth) => ToScreenAt(depth);

    public Vector2 ToScreen(Vector2 point, float depth = 0) => Vector2.Transform(point, ToScreenAt(depth));

    /// <summary>The point under a pixel on the plane at a depth.</summary>
    public Vector2 FromScreen(Vector2 pixel, float depth = 0) =>
        Matrix3x2.Invert(ToScreenAt(depth), out Matrix3x2 back) ? Vector2.Transform(pixel, back) : default;

    protected internal override void OnEnable() => Stage.Painter.Enter(this);
    protected internal override void OnDisable() => Stage.Painter.Leave(this);
}
