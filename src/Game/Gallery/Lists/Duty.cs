namespace Orvane.Game.Gallery.Lists;

/// <summary>Something to do on one of the decks.</summary>
public sealed record Duty(string Name, int Deck);
