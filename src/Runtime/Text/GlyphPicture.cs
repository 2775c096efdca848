namespace Orvane.Runtime;

/// <summary>The coverage of a glyph, one byte per pixel, placed relative to the pen on the baseline.</summary>
public sealed record GlyphPicture(int Left, int Top, int Width, int Height)
{
    public byte[] Coverage { get; } = new byte[Width * Height];

    /// <summary>The shape, thicker by a radius on every side.</summary>
    public GlyphPicture Thicken(int radius)
    {
        GlyphPicture thick = new(Left - radius, Top - radius, Width + 2 * radius, Height + 2 * radius);
        for (int dy = -radius; dy <= radius; dy++)
            for (int dx = -radius; dx <= radius; dx++)
                if (dx * dx + dy * dy <= radius * radius + 1) thick.Stamp(this, dx + radius, dy + radius);
        return thick;
    }

    private void Stamp(GlyphPicture source, int atX, int atY)
    {
        for (int y = 0; y < source.Height; y++)
        {
            for (int x = 0; x < source.Width; x++)
            {
                ref byte target = ref Coverage[(y + atY) * Width + x + atX];
                target = Math.Max(target, source.Coverage[y * source.Width + x]);
            }
        }
    }
}
