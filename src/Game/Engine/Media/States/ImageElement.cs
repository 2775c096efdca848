/*
 * Keeps an image's sprite for one look; null is kept too and clears the image.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record ImageElement(Image image, Sprite? imageSpr) : IElement
{
    public ImageElement(Image image) : this(image, image.Sprite) { }

    public void UpdateUI()
    {
        if (image.Exists()) image.Sprite = imageSpr;
    }
}
