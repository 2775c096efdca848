/*
 * Keeps a text's wording and colour together, so applying the look also replaces wording set
 * since.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record TextElement(Text textComp, string textDesc, Color color) : IElement
{
    public TextElement(Text text) : this(text, text.Value, text.Color) { }

    public void UpdateUI()
    {
        if (textComp.Exists())
        {
            textComp.Value = textDesc;
            textComp.Color = color;
        }
    }
}
