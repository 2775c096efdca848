namespace Orvane.Game.Visuals.Widgets.Pictures;

/// <summary>Makes a picture of its own below its object, by the key of a sprite.</summary>
public sealed class SpriteGenerator : Component
{
    public string spriteKey = "";
    public Template spriteTemplate = null!;

    public void GenerateSprite()
    {
        if (spriteKey.Length == 0) return;
        if (SpriteManager.GetSpriteByKey(spriteKey) is { } design) spriteTemplate.Create(Object).SetImageSprite(design);
        else OvsDebug.LogWarning("GenerateSprite: -SpriteDesign is null");
    }
}
