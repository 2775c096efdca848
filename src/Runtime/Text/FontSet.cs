using System.Globalization;
using System.Text;

namespace Orvane.Runtime;

/// <summary>
/// The game's fonts as one. Each is drawn pixel by pixel for one size, so the size of a text chooses its font, which is
/// enlarged by whole factors only.
/// </summary>
public sealed class FontSet(IFiles content) : ITextMeter
{
    private const string Folder = "fonts/";

    private static readonly FontFile[] files =
    [
        new("Galmuri7.ttf", 8, 7), new("Galmuri9.ttf", 10, 9), new("Galmuri11.ttf", 12, 11),
        new("Galmuri11-Bold.ttf", 12, 11, IsBold: true), new("Galmuri14.ttf", 15, 14),
    ];

    /// <summary>Has the letters that the others lack, Chinese above all.</summary>
    private static readonly FontFile widest = new("unifont.otf", 16, 14);

    private readonly Dictionary<FontFile, FontFace?> faces = [];
    private readonly Dictionary<(float Size, bool Bold), FontCut> cuts = [];

    public IReadOnlyList<float> Sizes { get; } = [.. files.Select(file => (float)file.Size).Distinct().OrderDescending()];

    public static bool IsIn(IFiles content) => content.Exists(Folder + widest.Name);

    public bool Has(Rune letter) => !IsHint(letter) && files.Append(widest).Any(file => FaceOf(file)?.FindGlyph(letter.Value) > 0);

    public TextExtent Measure(ReadOnlySpan<char> text, float size, bool bold)
    {
        FontCut cut = Cut(size, bold);
        float width = 0, above = cut.Above, below = cut.Below;
        foreach (Rune rune in text.EnumerateRunes())
        {
            Glyph glyph = cut.Find(rune.Value);
            width += glyph.Advance;
            above = Math.Max(above, glyph.Font.Above);
            below = Math.Max(below, glyph.Font.Below);
        }
        return new(width, above, below);
    }

    /// <summary>The font for texts of a size; the nearest one when none was drawn for it.</summary>
    public FontCut Cut(float size, bool bold) =>
        cuts.TryGetValue((size, bold), out FontCut? known) ? known : cuts[(size, bold)] = ChooseCut(size, bold);

    /// <summary>It only tells how its neighbors are drawn, above all as a color picture, and would be a box with its name.</summary>
    private static bool IsHint(Rune letter) =>
        Rune.GetUnicodeCategory(letter) == UnicodeCategory.Format || letter.Value is >= 0xfe00 and <= 0xfe0f;

    private FontCut ChooseCut(float size, bool bold)
    {
        // A font that is a pixel off looks better than a smaller one that has to be enlarged.
        (FontFile file, int factor) = files.SelectMany(_ => Enumerable.Range(1, 8), (file, factor) => (file, factor))
            .OrderBy(fit => Math.Abs(fit.file.Size * fit.factor - size) + fit.factor)
            .ThenByDescending(fit => fit.file.Size).ThenByDescending(fit => fit.file.IsBold == bold).First();
        Lazy<FontCut?> rest = new(() =>
            FaceOf(widest) is { } all ? new(all, widest, Math.Max(1, (int)MathF.Round(size / 12)), null) : null);
        FontCut? cut = FaceOf(file) is { } face ? new(face, file, factor, rest) : rest.Value;
        return cut ?? throw new IOException("The game has no fonts.");
    }

    /// <summary>Read when a text first needs it: the largest one only matters to some languages.</summary>
    private FontFace? FaceOf(FontFile file)
    {
        if (faces.TryGetValue(file, out FontFace? face)) return face;
        try
        {
            face = content.Once(file, () => new FontFace(content.Read(Folder + file.Name)));
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            GameRun.Current.Log.Error($"{Folder}{file.Name}: {fault.Message}");
        }
        return faces[file] = face;
    }
}
