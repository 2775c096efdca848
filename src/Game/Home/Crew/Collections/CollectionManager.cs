namespace Orvane.Game.Home.Crew.Collections;

/// <summary>Crew members who belong together make each other better; this knows who is aboard with whom.</summary>
public sealed class CollectionManager : DesignManager<CollectionManager>
{
    private readonly Dictionary<int, CollectionDesign> collectionDesignDict = [];
    private readonly Dictionary<(string Group, int Design), ProcessedCharacterCollection> characterCollections = [];

    public List<CollectionDesign> GetCollectionDesignList() => [.. collectionDesignDict.Values];
    public CollectionDesign? GetCollectionDesignById(int collectionDesignId) => collectionDesignDict.GetValueOrDefault(collectionDesignId);

    /// <summary>Finds the collections among these crew members, in place of what was found for that key before.</summary>
    public void ProcessCharacterCollections(CharacterEntity[] characterArray, string groupKey) => Pending.Note();

    /// <summary>None when nobody of the collection is there.</summary>
    public ProcessedCharacterCollection? GetCharacterCollection(int collectionDesignId, string groupKey) =>
        characterCollections.GetValueOrDefault((groupKey, collectionDesignId));

    public void LoadCollectionDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void DownloadCollectionDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();
}
