namespace Orvane.Game.Visuals.Widgets;

/// <summary>Shows a sprite of the table on its object's image, by design or by key.</summary>
public sealed class StableSpriteRenderScript : Component
{
    /// <summary>Shown when the component is enabled for the first time, or with <see cref="UpdateSprite"/>.</summary>
    public string spriteKey = "";

    public void SetSpriteKey(string newSpriteKey, bool native = true, ImageMode type = ImageMode.Simple, bool bar = false) =>
        Pending.Note();

    public void SetSprite(SpriteDesign? newSprite, bool native = true, ImageMode type = ImageMode.Simple, bool bar = false) =>
        Pending.Note();

    public void UpdateSprite() => Pending.Note();
}
