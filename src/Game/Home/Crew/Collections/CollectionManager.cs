using Orvane.Game.Entities.Crew;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Collections;

/// <summary>Crew members who belong together make each other better; this knows who is aboard with whom.</summary>
public sealed partial class CollectionManager : DesignManager<CollectionManager>
{
    private readonly DesignTable<CollectionDesign> designs;
    private readonly Dictionary<string, Dictionary<int, ProcessedCharacterCollection>> characterCollections = [];

    public CollectionManager()
    {
        designs = Table("CollectionDesigns", CollectionDesignContainer.LoadFromText, all => all.CollectionDesignContainer,
            design => design.CollectionDesignId);
        designs.LastCounts = true;
    }

    public List<CollectionDesign> GetCollectionDesignList() => [.. designs.Rows];
    public CollectionDesign? GetCollectionDesignById(int collectionDesignId) => designs.Find(collectionDesignId);

    /// <summary>Finds the collections among these crew members, in place of what was found for that key before.</summary>
    public void ProcessCharacterCollections(CharacterEntity[] characterArray, string groupKey)
    {
        Dictionary<int, List<CharacterDesign>> groups = CrewCollections.Of(characterArray.Select(static member => member.Character),
            My.ShipIfAny?.OriginalRaceId ?? 0);
        characterCollections[groupKey] = groups.ToDictionary(static group => group.Key,
            group => new ProcessedCharacterCollection
            {
                groupKey = groupKey,
                collectionDesign = designs.Find(group.Key)!,
                collectionCharactersDesigns = group.Value,
            });
    }

    /// <summary>Null when nobody of the collection is there.</summary>
    public ProcessedCharacterCollection? GetCharacterCollection(int collectionDesignId, string groupKey) =>
        characterCollections.GetValueOrDefault(groupKey)?.GetValueOrDefault(collectionDesignId);

    /// <summary>Gives a member what the group of their collection brings.</summary>
    public void CheckCollections(CharacterEntity member, string groupKey)
    {
        if (member.Character is not { CharacterDesign: { } design } record) return;
        record.collectionBonus.Reset();
        if (member.CurrentRoom == null || design.CollectionDesignId == 0) return;
        ProcessedCharacterCollection? group = GetCharacterCollection(design.CollectionDesignId, groupKey);
        bool isComplete = group?.IsComplete == true;
        if (isComplete) record.collectionBonus.InitializeCollection(group!.collectionDesign, group.collectionCharactersDesigns.Count);
        member.Figure?.ShowAura(isComplete ? group!.collectionDesign : null);
    }
    public void DownloadCollectionDesigns(Action<Outcome>? del) => designs.Download(del);
}
