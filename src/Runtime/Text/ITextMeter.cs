using System.Text;

namespace Orvane.Runtime;

/// <summary>Knows how much room text takes. The window and the tests can share one, so that both wrap alike.</summary>
public interface ITextMeter
{
    /// <summary>The sizes that have a font of their own, the largest first.</summary>
    IReadOnlyList<float> Sizes { get; }

    /// <summary>Some font has the letter. Others are drawn as a box.</summary>
    bool Has(Rune letter);

    TextExtent Measure(ReadOnlySpan<char> text, float size, bool bold = false);
}

/// <summary>
/// The room of letters: how far the pen moves, and how far they reach above and below the baseline. Letters from a font
/// that only comes in another size reach further than the others.
/// </summary>
public readonly record struct TextExtent(float Width, float Above, float Below);
