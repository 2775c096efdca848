namespace Orvane.Game.Engine.Media;

/// <summary>The views of space behind the scenes.</summary>
public sealed partial class SceneViewManager : DesignManager<SceneViewManager>, IOutlivesPlayer
{
    /// <summary>After how many seconds the same player sees another background.</summary>
    private const int SecondsOfEach = 11;

    private readonly DesignTable<OvBackground> table;

    public List<OvBackground> backgroundList => table.Rows;

    /// <summary>What the current scene shows; null before the first choice.</summary>
    public OvBackground? CurrentOvBackground { get; set; }

    /// <summary>What floats before that background, by distance. An id without a picture leaves a gap.</summary>
    public List<SpriteDesign?> farSprites { get; } = [];

    public List<SpriteDesign?> mediumSprites { get; } = [];
    public List<SpriteDesign?> closeSprites { get; } = [];

    public SceneViewManager()
    {
        table = Table("Backgrounds", BackgroundContainer.LoadFromText, all => all.BackgroundContainer,
            background => background.BackgroundDesignId);
        table.Appends = true;
    }

    /// <summary>Chooses a background for the scene. The interval is a time in seconds: at the same time it is the same one.</summary>
    public void SetRandomBackground(BackgroundType type, double interval)
    {
        int forced = Lookups.Current.Setting?.BackgroundDesignId ?? 0;
        CurrentOvBackground = (forced != 0 ? backgroundList.FindLast(background => background.BackgroundDesignId == forced)
            : ChooseBackground(type, interval)) ?? CurrentOvBackground;
        PopulateSprites();
    }

    public void PopulateSprites()
    {
        Fill(farSprites, CurrentOvBackground?.FarObjectSpriteId);
        Fill(mediumSprites, CurrentOvBackground?.MediumObjectSpriteId);
        Fill(closeSprites, CurrentOvBackground?.CloseObjectSpriteId);
    }

    public OvBackground? GetBackgroundById(int id) => table.Find(id);

    public List<OvBackground> GetBackgroundList() => [.. backgroundList];

    private OvBackground? ChooseBackground(BackgroundType type, double interval)
    {
        List<OvBackground> fitting = backgroundList.FindAll(background =>
            background.BackgroundType == type || background.BackgroundType == BackgroundType.Both);
        return fitting.Count == 0 ? null : fitting[((int)interval / SecondsOfEach + (int)type) % fitting.Count];
    }

    private static void Fill(List<SpriteDesign?> layer, List<int>? spriteIds)
    {
        layer.Clear();
        foreach (int id in spriteIds ?? []) layer.Add(SpriteManager.Instance.GetSpriteById(id));
    }
}
