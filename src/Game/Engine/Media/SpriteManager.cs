namespace Orvane.Game.Engine.Media;

/// <summary>All pictures of the game, by id and by key.</summary>
public sealed partial class SpriteManager : DesignManager<SpriteManager>, IOutlivesPlayer
{
    /// <summary>While on, designs whose pictures are loaded are listed, so that the screen can release them again.</summary>
    public bool TrackingEngineSprites { get; set; }

    public List<SpriteDesign> TrackingSpriteDesigns { get; } = [];

    public SpriteDesign? GetSpriteById(int id) => id == 0 ? null : table.Find(id);

    public static SpriteDesign? GetSpriteByKey(string? key) =>
        string.IsNullOrWhiteSpace(key) || Instance is not { } manager ? null : manager.spriteDictionaryByKey.GetValueOrDefault(key);

    public Dictionary<int, SpriteDesign> GetSpriteDictionaryById() => table.ById;
    public void ClearTrackingSprites() => TrackingSpriteDesigns.Clear();
}
