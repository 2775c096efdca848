namespace Orvane.Game.Store.Shop;

/// <summary>A line on the card of a room: a value, and what an upgrade changes about it.</summary>
public readonly record struct StatChange(string Title, string Words)
{
    /// <summary>How much of the bar is full; a kind has none.</summary>
    public float? Share { get; init; }

    /// <summary>The bar behind it, which shows what is gained or lost.</summary>
    public float ShareBehind { get; init; }

    public string? Change { get; init; }
    public bool IsBetter { get; init; }
    public Color? Ink { get; init; }
}
