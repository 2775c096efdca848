/*
 * Keeps the colour of one drawable for a look, given or read from it.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record GraphicElement(Drawable graphic, Color graphicColor) : IElement
{
    public GraphicElement(Drawable graphic) : this(graphic, graphic.Color) { }

    public void UpdateUI()
    {
        if (graphic.Exists()) graphic.Color = graphicColor;
    }
}
