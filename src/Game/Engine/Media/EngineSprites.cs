namespace Orvane.Game.Engine.Media;

/// <summary>The pictures of sprite designs, cut when they are first shown and kept until somebody releases them.</summary>
internal sealed class EngineSprites(Stage stage)
{
    private readonly DrawnSprites drawn = new(stage);
    private readonly Dictionary<SpriteDesign, Sprite> cut = [];

    public IEnumerable<SpriteDesign> DrawnDesigns => drawn.Designs;

    /// <summary>Something to see in any case: a picture that cannot be had shows that it is missing.</summary>
    public Sprite Of(SpriteDesign design)
    {
        if (cut.TryGetValue(design, out Sprite? sprite)) return sprite;
        if (SpriteManager.Instance is { TrackingEngineSprites: true } manager) manager.TrackingSpriteDesigns.Add(design);
        return cut[design] = Draw(design) ?? Cut(design) ?? stage.Sprites.Missing;
    }

    /// <summary>
    /// Gives the picture up, unless its file is to stay in memory. Whoever still shows it keeps it: a texture goes when
    /// nobody draws it any more.
    /// </summary>
    public void Release(SpriteDesign design)
    {
        if (cut.ContainsKey(design) && FileOf(design) is not { ShouldPersistTextureData: true }) cut.Remove(design);
    }

    public void ReleaseAll()
    {
        foreach (SpriteDesign design in cut.Keys) Release(design);
    }

    /// <summary>The picture came with the game.</summary>
    public bool HasDrawn(SpriteDesign design) => Draw(design) != null;

    /// <summary>
    /// What came with the game needs no download: it goes by the design's key or id, or the key is the picture's own name.
    /// </summary>
    private Sprite? Draw(SpriteDesign design) =>
        drawn.Find(design.SpriteKey) ?? drawn.Find(design.SpriteId) ?? stage.Sprites.Find(design.SpriteKey);

    private static Sprite? Cut(SpriteDesign design)
    {
        if (FileOf(design) is not { } file)
        {
            if (design.ImageFileId != 0) OvsDebug.LogError($"{design.ImageFileId} is null!");
            return null;
        }
        (int left, int bottom, int right, int top) = design.Borders ?? default;
        return AssetFileManager.Instance.ConvertAssetToSprite(file, design.X, design.Y + design.Height, design.Width, design.Height,
            customBorder: design.Borders != null, borderX: left, borderY: bottom, borderZ: right, borderW: top);
    }

    private static OvFile? FileOf(SpriteDesign design) =>
        design.ImageFileId == 0 ? null : FileManager.Instance.GetFileById(design.ImageFileId);
}
