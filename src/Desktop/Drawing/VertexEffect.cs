using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Runtime;
using Silk.NET.OpenGL;

namespace Orvane.Desktop;

/// <summary>The values of a sprite effect, as small as the shader can use them.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal readonly struct VertexEffect
{
    private readonly uint outline, glow;
    private readonly Halves rims, shifts, rainbow;

    /// <summary>The sprite's part of the texture in shares: its neighbors there must not show.</summary>
    private readonly Shares bounds;

    public VertexEffect(in SpriteEffect effect, in Rect source, in Surface surface, bool isRim)
        : this(surface.Find(new(source.X, source.Y)), surface.Find(new(source.Right, source.Top)))
    {
        outline = Bytes(effect.OutlineColor);
        glow = Bytes(effect.GlowColor);
        rims = new(effect.OutlineWidth, effect.Bleed, effect.Metal, effect.Whiteness);
        shifts = new(effect.Glow, effect.Hue, effect.Saturation, effect.Brightness);
        rainbow = new(effect.Rainbow, effect.RainbowBrightness, effect.Presence, isRim ? 1 : 0);
    }

    /// <summary>No effect, only the bounds.</summary>
    public VertexEffect(Vector2 low, Vector2 high) => bounds = new(low, high);

    /// <summary>It looks different in each frame, though its values stay.</summary>
    public bool Moves => (float)rims.Z > 0 || (float)rims.W > 0 || (float)shifts.X > 0 || (float)rainbow.X > 0 || (float)rainbow.Z < 1;

    public static void Describe(Action<int, VertexAttribPointerType, bool, string> add)
    {
        const VertexAttribPointerType Byte = VertexAttribPointerType.UnsignedByte, Short = VertexAttribPointerType.UnsignedShort,
            Half = VertexAttribPointerType.HalfFloat;
        add(4, Byte, true, nameof(outline));
        add(4, Byte, true, nameof(glow));
        add(4, Half, false, nameof(rims));
        add(4, Half, false, nameof(shifts));
        add(4, Half, false, nameof(rainbow));
        add(4, Short, true, nameof(bounds));
    }

    private static uint Bytes(in Color color) =>
        Byte(color.R) | Byte(color.G) << 8 | Byte(color.B) << 16 | Byte(color.A) << 24;

    private static uint Byte(float share) => (uint)Math.Clamp(share * 255 + 0.5f, 0, 255);

    private readonly record struct Halves(Half X, Half Y, Half Z, Half W)
    {
        public Halves(float x, float y, float z, float w) : this((Half)x, (Half)y, (Half)z, (Half)w) { }
    }

    private readonly record struct Shares(ushort Left, ushort Top, ushort Right, ushort Bottom)
    {
        public Shares(Vector2 low, Vector2 high) : this(Of(low.X), Of(low.Y), Of(high.X), Of(high.Y)) { }

        private static ushort Of(float share) => (ushort)Math.Clamp(share * 65535 + 0.5f, 0, 65535);
    }
}
