using System.Text;
using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>Measures text without fonts: ideographs are as wide as high, all else half as wide.</summary>
public sealed class PlainMeter : ITextMeter
{
    public IReadOnlyList<float> Sizes { get; } = [15, 12, 10, 8];

    public bool Has(Rune letter) => true;

    public TextExtent Measure(ReadOnlySpan<char> text, float size, bool bold)
    {
        float width = 0;
        foreach (char letter in text) width += letter >= '\u2e80' ? 1 : 0.5f;
        return new(width * size, 0.8f * size, 0.2f * size);
    }
}
