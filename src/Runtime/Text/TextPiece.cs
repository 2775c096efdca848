namespace Orvane.Runtime;

/// <summary>A stretch of letters that look alike, or a picture that stands in for one letter.</summary>
internal readonly record struct TextPiece(int Start, int End)
{
    /// <summary>What the text around it has counts where a piece says nothing.</summary>
    public Color? Color { get; init; }
    public float? Size { get; init; }
    public bool Bold { get; init; }
    public string? Link { get; init; }
    public Sprite? Picture { get; init; }
}
