namespace Orvane.Game.Galaxy.Astray;

/// <summary>Something that drifts across the map and can be hit. The smaller it is by then, the better.</summary>
public sealed class GalaxyAstray : Component
{
    public List<string> spriteKey = [];
    public Action<GalaxyAstray, int>? onAstrayDestroyed;

    private float rotateSpeed = 1;

    public int spriteIndex { get; private set; }

    /// <summary>The game isn't played at the moment.</summary>
    public void OnAstrayClicked() { }

    protected override void Awake()
    {
        // The last picture is kept for later.
        spriteIndex = Random.Shared.Next(Math.Max(1, spriteKey.Count - 1));
        if (spriteKey.Count > 0) Object.Get<Image>().SetImageSprite(SpriteManager.GetSpriteByKey(spriteKey[spriteIndex]));
    }

    protected override void Start()
    {
        rotateSpeed = Between(5, 10);
        float size = Between(0.5f, 2);
        float seconds = Between(35, 60);
        Box.Scale = new(size);
        Box.Position = new(Between(-2000, 2000), -3000);
        Box.Rotation = Between(0, 360);
        Object.Grow(size * Between(0, 0.5f), seconds / 2);
        Object.Move(new(Random.Shared.Next(-5000, 5000), 3000), seconds * 2).Then(Object.Destroy);
    }

    protected override void Update() => Box.Rotation += rotateSpeed * Stage.Clock.Delta;

    protected override void OnDestroy() => onAstrayDestroyed = null;

    private static float Between(float low, float high) => float.Lerp(low, high, Random.Shared.NextSingle());
}
