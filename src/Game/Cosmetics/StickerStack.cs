namespace Orvane.Game.Cosmetics;

/// <summary>Stickers of one design, and how many of them aren't on the hull.</summary>
public sealed record StickerStack(OvItem Item, int Left, int Quantity);
