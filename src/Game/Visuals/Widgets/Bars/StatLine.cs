namespace Orvane.Game.Visuals.Widgets.Bars;

/// <summary>A value in a list of them, and what a change does to it.</summary>
public readonly record struct StatLine(string Title, string Words)
{
    /// <summary>How much of the bar is full; a kind has none.</summary>
    public float? Share { get; init; }

    /// <summary>The longer bar behind it, which shows what is gained or lost.</summary>
    public float ShareBehind { get; init; }

    public string? Change { get; init; }

    /// <summary>Null where more is neither good nor bad.</summary>
    public bool? IsBetter { get; init; }

    public Color? Ink { get; init; }
}
