namespace Orvane.Game.Home.Crew.Collections;

/// <summary>A collection, and who of it is aboard.</summary>
public sealed class ProcessedCharacterCollection
{
    public required string groupKey;
    public required CollectionDesign collectionDesign;

    /// <summary>Each member once, however many copies there are.</summary>
    public required List<CharacterDesign> collectionCharactersDesigns;

    /// <summary>Enough members are there for the collection's gift.</summary>
    public bool IsComplete => collectionCharactersDesigns.Count >= collectionDesign.MinCombo;
}
