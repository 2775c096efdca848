namespace Orvane.Game.Engine.Media;

/// <summary>All pictures of the game, by id and by key.</summary>
public sealed partial class SpriteManager : DesignManager<SpriteManager>
{
    private readonly Dictionary<string, SpriteDesign> spriteDictionaryByKey = [];
    private readonly Dictionary<int, SpriteDesign> spriteDictionaryById = [];

    /// <summary>While on, the designs whose pictures are loaded are listed, for the screen to release them again.</summary>
    public bool TrackingEngineSprites { get; set; }

    public List<SpriteDesign> TrackingSpriteDesigns { get; } = [];

    public SpriteDesign? GetSpriteById(int id) => spriteDictionaryById.GetValueOrDefault(id);

    public static SpriteDesign? GetSpriteByKey(string? key) =>
        string.IsNullOrWhiteSpace(key) || Instance is not { } manager ? null : manager.spriteDictionaryByKey.GetValueOrDefault(key);

    public Dictionary<string, SpriteDesign> GetSpriteDictionaryByKey() => spriteDictionaryByKey;
    public Dictionary<int, SpriteDesign> GetSpriteDictionaryById() => spriteDictionaryById;
    public void ClearTrackingSprites() => TrackingSpriteDesigns.Clear();
}
