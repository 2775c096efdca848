namespace Orvane.Game.Gallery;

/// <summary>Somebody in the gallery's list.</summary>
internal sealed record KitMember(string Portrait, string Name, string Post, int Attack, int Price, float Health);
