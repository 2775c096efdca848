namespace Orvane.Runtime;

/// <summary>A font file, the size in pixels that it is drawn for, and how far its capitals rise above the baseline.</summary>
internal sealed record FontFile(string Name, int Size, int Rise, bool IsBold = false);

/// <summary>One font at a whole multiple of its size. Characters that it lacks come from the font behind it.</summary>
public sealed class FontCut
{
    private readonly Dictionary<int, Glyph> glyphs = [];
    private readonly FontFace face;
    private readonly Lazy<FontCut?>? rest;

    internal FontCut(FontFace face, FontFile file, int factor, Lazy<FontCut?>? rest)
    {
        this.face = face;
        this.rest = rest;
        Pixels = file.Size * factor;
        Above = file.Rise * factor;
    }

    public int Pixels { get; }
    public int Above { get; }
    public int Below => Pixels - Above;

    public Glyph Find(int character)
    {
        if (glyphs.TryGetValue(character, out Glyph known)) return known;
        int index = face.FindGlyph(character);
        Glyph? elsewhere = index == 0 ? rest?.Value?.Find(character) : null;
        return glyphs[character] = elsewhere ?? new(this, index, MathF.Round(face.Advance(index) * Pixels));
    }

    public GlyphPicture Draw(int glyph) => face.Draw(glyph, Pixels);
}

/// <summary>A character's picture in the font that has it, and how far the pen moves on after it.</summary>
public readonly record struct Glyph(FontCut Font, int Index, float Advance);
