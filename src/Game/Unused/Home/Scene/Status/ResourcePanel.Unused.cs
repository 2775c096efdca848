/*
 * Sets the frame's sprite in sliced mode, not at native size.
 */
namespace Orvane.Game.Home.Scene.Status;

public sealed partial class ResourcePanel
{
    public void SetFrameSprite(SpriteDesign? sprite) => frame.SetImageSprite(sprite, nativeSize: false, ImageMode.Sliced);
}
