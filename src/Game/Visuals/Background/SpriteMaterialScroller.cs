namespace Orvane.Game.Visuals.Background;

/// <summary>Lets a tiled picture drift for ever, and follow a camera if there is one.</summary>
public class SpriteMaterialScroller : Component
{
    /// <summary>Tiles a second, to the left and down.</summary>
    public float scrollSpeed;

    /// <summary>How many times faster, as during a jump.</summary>
    public float haste = 1;

    public bool xScrollOnly;
    public SceneObject? backgroundCamera;

    /// <summary>Tiles for each unit that the camera moves.</summary>
    public float cameraOffsetMultiplier = 1;

    /// <summary>The picture lies as before when this ends.</summary>
    public bool resetScrollOrigin = true;

    private float distanceTraveled;

    protected Vector2 SavedOffset { get; private set; }
    protected Image Picture => Object.Get<Image>()!;

    protected override void Awake() => SavedOffset = Picture.TileShift;

    protected override void Update()
    {
        distanceTraveled = (distanceTraveled + scrollSpeed * haste * Stage.Clock.Delta) % 1;
        Vector2 seen = (backgroundCamera?.Box.Position ?? default) * cameraOffsetMultiplier;
        Picture.TileShift = -seen - new Vector2(distanceTraveled, xScrollOnly ? 0 : distanceTraveled);
    }

    protected override void OnDisable()
    {
        if (resetScrollOrigin) Picture.TileShift = SavedOffset;
    }
}
