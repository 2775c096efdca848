namespace Orvane.Game.Entities.Ship;

/// <summary>A sticker on a hull.</summary>
public sealed class StickerEntity : Component
{
    public OvSticker? OvSticker;

    /// <summary>What the sticker editor adds.</summary>
    public SceneObject? shadow, controlPanel;

    public void DestroySticker() => Pending.Note();
}
