using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Transport.Designs;

namespace Orvane.Game.Home.Crew.Collections;

/// <summary>Crew members who belong together make each other better; this knows who is aboard with whom.</summary>
public sealed class CollectionManager : DesignManager<CollectionManager>
{
    /// <summary>The collections of the three races follow it.</summary>
    private const int FirstRaceCollection = 5;

    private readonly DesignTable<CollectionDesign> designs;
    private readonly Dictionary<string, Dictionary<int, ProcessedCharacterCollection>> characterCollections = [];

    public CollectionManager() => designs = Table("CollectionDesigns", CollectionDesignContainer.LoadFromText,
        all => all.CollectionDesignContainer, design => design.CollectionDesignId);

    public List<CollectionDesign> GetCollectionDesignList() => [.. designs.Rows];
    public CollectionDesign? GetCollectionDesignById(int collectionDesignId) => designs.Find(collectionDesignId);

    /// <summary>Finds the collections among these crew members, in place of what was found for that key before.</summary>
    public void ProcessCharacterCollections(CharacterEntity[] characterArray, string groupKey)
    {
        Dictionary<int, ProcessedCharacterCollection> found = [];
        int race = ShipManager.Instance.playerOvShip?.OriginalRaceId ?? 0, captains = race is >= 1 and <= 3 ? FirstRaceCollection + race : 0;
        foreach (CharacterEntity member in characterArray)
        {
            if (member.Character is not { IsAvailable: true, CharacterDesign: { CollectionDesign: { } collection } design }) continue;
            int id = collection.CollectionDesignId;
            if (!found.TryGetValue(id, out ProcessedCharacterCollection? group)) found[id] = group = new() { groupKey = groupKey, collectionDesign = collection };
            // A ship has one captain; another face of theirs makes nobody stronger.
            if (!group.collectionCharactersDesigns.Exists(other => other.RootCharacterDesignId == design.RootCharacterDesignId
                || (id == captains && other.IsCaptain && design.IsCaptain))) group.collectionCharactersDesigns.Add(design);
        }
        characterCollections[groupKey] = found;
    }

    /// <summary>None when nobody of the collection is there.</summary>
    public ProcessedCharacterCollection? GetCharacterCollection(int collectionDesignId, string groupKey) =>
        characterCollections.GetValueOrDefault(groupKey)?.GetValueOrDefault(collectionDesignId);

    public void LoadCollectionDesigns(OvsDownloadCompletionHandler? del) => designs.Load(del);
    public void DownloadCollectionDesigns(OvsDownloadCompletionHandler? del) => designs.Download(del);
}
