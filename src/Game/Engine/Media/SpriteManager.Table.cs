namespace Orvane.Game.Engine.Media;

/// <summary>Where the table of pictures comes from. Until then the game knows those that it brings itself.</summary>
public sealed partial class SpriteManager
{
    private readonly DesignTable<SpriteDesign> table;
    private readonly Dictionary<string, SpriteDesign> spriteDictionaryByKey = [];

    public SpriteManager()
    {
        table = Table("Sprites", SpriteContainer.LoadFromText, all => all.SpriteContainer, sprite => sprite.SpriteId);
        table.Changed = TakeKeys;
    }

    /// <summary>Reads the table as it was stored the last time.</summary>
    public void LoadSprites(Action<Outcome>? handler, bool forceThreadedExecution = true) =>
        table.Load(handler, forceThreadedExecution);

    public void DownloadSprites(Action<Outcome>? handler) => table.Download(handler);

    public void ParseSprite(string xml)
    {
        if (table.ParseRow(xml) is { } sprite) spriteDictionaryByKey.TryAdd(sprite.SpriteKey, sprite);
    }

    protected override void Awake()
    {
        foreach (SpriteDesign drawn in SpriteDesignExtension.All.DrawnDesigns) table.Add(drawn);
        TakeKeys();
        base.Awake();
    }

    /// <summary>A scene that brings the manager itself wants it filled.</summary>
    protected override void OnExist()
    {
        if (!IsStartingUp) LoadKeptTables();
    }

    private void TakeKeys()
    {
        // Designs that are still in use elsewhere cut their pictures anew.
        ClearEngineSpriteData();
        spriteDictionaryByKey.Clear();
        spriteDictionaryByKey.EnsureCapacity(table.Rows.Count);
        foreach (SpriteDesign sprite in table.Rows) spriteDictionaryByKey.TryAdd(sprite.SpriteKey, sprite);
    }
}
