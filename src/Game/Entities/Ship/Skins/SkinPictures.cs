namespace Orvane.Game.Entities.Ship.Skins;

internal static class SkinPictures
{
    /// <summary>Shows a picture as soon as the device has it, or nothing when it can't be had.</summary>
    public static void Load(SpriteDesign? design, Action<Sprite?> show)
    {
        if (design is not { IsDrawn: false, ImageFileId: > 0 }) show(design?.EngineSprite);
        else GameHooks.Current.Fetch(design.ImageFileId, success => show(success ? design.EngineSprite : null));
    }
}
