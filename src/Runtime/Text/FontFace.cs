using System.Buffers.Binary;
using static StbTrueTypeSharp.StbTrueType;

namespace Orvane.Runtime;

/// <summary>One font file: the measures and the pictures of its glyphs. Needs no window.</summary>
public sealed unsafe class FontFace(byte[] file)
{
    private readonly stbtt_fontinfo info = (IsWhole(file) ? CreateFont(file, 0) : null)
        ?? throw new InvalidDataException("this is no font");

    /// <summary>0 when the font lacks the character.</summary>
    public int FindGlyph(int character) => stbtt_FindGlyphIndex(info, character);

    /// <summary>How far the pen moves on after a glyph, as a share of the font size.</summary>
    public float Advance(int glyph)
    {
        int advance, bearing;
        stbtt_GetGlyphHMetrics(info, glyph, &advance, &bearing);
        return advance * stbtt_ScaleForMappingEmToPixels(info, 1);
    }

    public GlyphPicture Draw(int glyph, int pixels)
    {
        float scale = stbtt_ScaleForMappingEmToPixels(info, pixels);
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBox(info, glyph, scale, scale, &left, &top, &right, &bottom);
        GlyphPicture picture = new(left, top, right - left, bottom - top);
        fixed (byte* target = picture.Coverage)
            if (target != null) stbtt_MakeGlyphBitmap(info, target, picture.Width, picture.Height, picture.Width, scale, scale, glyph);
        return picture;
    }

    /// <summary>The library believes what a file says of itself, and reads on beyond the end of a damaged one.</summary>
    private static bool IsWhole(ReadOnlySpan<byte> file)
    {
        const int Header = 12, Entry = 16;
        if (file.Length < Header) return false;
        int tables = BinaryPrimitives.ReadUInt16BigEndian(file[4..]);
        if (file.Length < Header + tables * Entry) return false;
        for (int i = 0; i < tables; i++)
        {
            ReadOnlySpan<byte> entry = file.Slice(Header + i * Entry, Entry);
            if ((long)BinaryPrimitives.ReadUInt32BigEndian(entry[8..]) + BinaryPrimitives.ReadUInt32BigEndian(entry[12..]) > file.Length)
                return false;
        }
        return true;
    }
}
