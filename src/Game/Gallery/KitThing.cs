namespace Orvane.Game.Gallery;

/// <summary>Something in the gallery's grid.</summary>
internal sealed record KitThing(string Picture, string Rarity = "common", string Amount = "");
