namespace Orvane.Game.Home.Crew.Collections;

/// <summary>A collection, and whether its count includes those whom the player has had and lost.</summary>
public sealed record ShownCollection(CollectionDesign Design, bool IncludesUnlocked);
