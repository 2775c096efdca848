namespace Orvane.Game.Entities.Ship;

/// <summary>A sticker on a hull. The editor moves it, and its shadow follows.</summary>
public sealed class StickerEntity : Component
{
    public OvSticker? OvSticker;

    /// <summary>What the sticker editor adds.</summary>
    public SceneObject? shadow, controlPanel;

    public void DestroySticker()
    {
        OvSticker = null;
        controlPanel?.Destroy();
        shadow?.Destroy();
        Object.Destroy();
    }

    protected override void Update()
    {
        if (shadow.Exists()) shadow.Box.WorldPosition = Box.WorldPosition;
    }
}
