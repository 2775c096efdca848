namespace Orvane.Runtime;

/// <summary>How a sprite covers its rectangle.</summary>
public enum ImageMode
{
    /// <summary>Stretched, but its borders keep their size.</summary>
    Sliced,

    /// <summary>Stretched as a whole.</summary>
    Simple,

    /// <summary>Repeated in its own size.</summary>
    Tiled,

    /// <summary>Stretched and shown in part, such as a bar or a countdown.</summary>
    Filled,
}

public enum FillMethod { Horizontal, Vertical, Radial }

public enum Side { Left, Top, Right, Bottom }

/// <summary>
/// The part of a filled image that is shown. A horizontal or vertical one grows from a side, a radial one turns about the
/// middle from a side on.
/// </summary>
public readonly record struct ImageFill(FillMethod Method, Side From, float Amount);
