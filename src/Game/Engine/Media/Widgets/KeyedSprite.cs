namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>Shows a sprite of the table on its object's image, by design or by key: templates name their art this way.</summary>
public abstract class KeyedSprite : Component
{
    public string spriteKey = "";

    /// <summary>The object takes the sprite's size.</summary>
    public bool nativeSize = true;

    private SpriteDesign? given;

    /// <summary>Shows the sprite as the table has it now. One that is missing leaves the image as it was.</summary>
    public abstract void UpdateSprite();

    protected void Choose(SpriteDesign? design, string key, bool native)
    {
        given = design;
        spriteKey = key;
        nativeSize = native;
        UpdateSprite();
    }

    protected SpriteDesign? FindSprite()
    {
        if (given != null || spriteKey.Length == 0) return given;
        SpriteDesign? found = SpriteManager.GetSpriteByKey(spriteKey);
        if (found == null) OvsDebug.LogWarning($"UpdateSprite(): No sprite found for {spriteKey}");
        return found;
    }
}
