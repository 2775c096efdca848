/*
 * Keeps how an image is mirrored on both axes in one look, and sets both flags together.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record FlippableElement(Image target, bool flipX, bool flipY) : IElement
{
    public FlippableElement(Image target) : this(target, target.FlipX, target.FlipY) { }

    public void UpdateUI()
    {
        if (target.Exists())
        {
            target.FlipX = flipX;
            target.FlipY = flipY;
        }
    }
}
