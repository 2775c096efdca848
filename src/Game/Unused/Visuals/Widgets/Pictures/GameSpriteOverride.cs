namespace Orvane.Game.Visuals.Widgets.Pictures;

/// <summary>Gives a picture of the world its sprite when the scene starts.</summary>
public sealed class GameSpriteOverride : Component
{
    public string spriteKey = "";

    /// <summary>The point of the picture that stands where the object is.</summary>
    public float pivotX = 0.5f, pivotY = 0.5f;

    /// <summary>For a sliced picture; 0 leaves its size.</summary>
    public float width, height;

    protected override void Start()
    {
        if (spriteKey.Length == 0 || Object.Get<Image>() is not { } image) return;
        if (SpriteManager.GetSpriteByKey(spriteKey) is not { } design)
        {
            OvsDebug.LogWarning($"No sprite found for {spriteKey}");
            return;
        }
        Box.Pivot = new(pivotX, pivotY);
        image.Sprite = design.EngineSprite;
        if (image.Mode == ImageMode.Sliced && width != 0 && height != 0) Box.Size = new(width, height);
    }
}
