using System.Numerics;

namespace Orvane.Runtime;

/// <summary>A rim is the outline of a sprite without the sprite.</summary>
public enum DrawKind { Nothing, Sprite, Rim, Text, Quads }

/// <summary>
/// One thing on the screen. Its rectangle lies at the origin, <see cref="Size"/> large with y upward;
/// the transform takes it to screen pixels, where y grows downward.
/// </summary>
public struct DrawCommand
{
    public DrawKind Kind;
    public Matrix3x2 ToScreen;
    public Vector2 Size;
    public Rect Clip;
    public Color Tint;

    /// <summary>The shape that cuts this off, by its number in the draw list; 0 for none.</summary>
    public int Mask;

    public Material? Material;

    /// <summary>The values that the sprite does not share with its material.</summary>
    public ValueSet? Values;

    public Sprite? Sprite;

    /// <summary>The outline was drawn before, so that it lies below all parts of a figure.</summary>
    public bool HasRim;
    public ImageMode Mode;
    public ImageFill Fill;

    /// <summary>How far a tiled sprite is moved, in shares of a tile.</summary>
    public Vector2 TileShift;

    /// <summary>For particles and lines: the first quad in the draw list, and how many there are.</summary>
    public int FirstQuad, QuadCount;

    /// <summary>Letters in one line. The pen starts at the origin, which lies on their baseline.</summary>
    public string? Text;
    public TextStyle Style;

    /// <summary>The color at the foot of the letters; the tint is above then.</summary>
    public Color? LowerTint;

    /// <summary>The object that takes the pointer here, or null when the pointer passes through.</summary>
    public SceneObject? Target;

    public readonly bool Covers(Vector2 pixel)
    {
        if (!Clip.Contains(pixel) || !Matrix3x2.Invert(ToScreen, out Matrix3x2 back)) return false;
        return new Rect(0, 0, Size.X, Size.Y).Contains(Vector2.Transform(pixel, back));
    }
}
