namespace Orvane.Game.Engine.Media;

/// <summary>The views of space behind the scenes.</summary>
public sealed partial class SceneViewManager : DesignManager<SceneViewManager>
{
    public List<OvBackground> backgroundList { get; } = [];

    /// <summary>What the current scene shows; none before the first choice.</summary>
    public OvBackground? CurrentOvBackground { get; set; }

    /// <summary>What floats before that background, by distance. An id without a picture leaves a gap.</summary>
    public List<SpriteDesign?> farSprites { get; } = [];

    public List<SpriteDesign?> mediumSprites { get; } = [];
    public List<SpriteDesign?> closeSprites { get; } = [];

    /// <summary>Chooses a background for the scene. The interval is a time in seconds: at the same time it is the same one.</summary>
    public void SetRandomBackground(BackgroundType type, double interval) => Pending.Note();

    public void PopulateSprites() => Pending.Note();

    public OvBackground? GetBackgroundById(int id) => backgroundList.Find(background => background.BackgroundDesignId == id);

    public List<OvBackground> GetBackgroundList() => [.. backgroundList];
}
