using System.Text;

namespace Orvane.Runtime;

/// <summary>The game's fonts as one: a character comes from the first font that has it.</summary>
public sealed class FontSet : ITextMeter
{
    private readonly List<FontFace> faces;
    private readonly Dictionary<int, Source> sources = [];

    /// <summary>Takes all fonts of the content folder "Fonts" in the order of their names.</summary>
    public FontSet(IFiles content)
    {
        faces = content.List("Fonts").Where(file => file.EndsWith(".ttf")).Select(file => new FontFace(content.Read(file))).ToList();
        Baseline = faces[0].Baseline();
    }

    public float Baseline { get; }

    public TextExtent Measure(ReadOnlySpan<char> text, float size, bool bold)
    {
        float width = 0;
        foreach (Rune rune in text.EnumerateRunes()) width += Find(rune.Value).Advance;
        return new(width * size, Baseline * size, (1 - Baseline) * size);
    }

    public Source Find(int character) =>
        sources.TryGetValue(character, out Source source) ? source : sources[character] = Search(character);

    private Source Search(int character)
    {
        FontFace face = faces.Find(candidate => candidate.FindGlyph(character) != 0) ?? faces[0];
        int glyph = face.FindGlyph(character);
        return new(face, glyph, face.Advance(glyph));
    }

    public readonly record struct Source(FontFace Face, int Glyph, float Advance);
}
