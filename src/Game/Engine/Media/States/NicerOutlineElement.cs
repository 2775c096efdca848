/*
 * Keeps a text's outline colour for one look; UIStateElements applies this kind before all others.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record NicerOutlineElement(Text nicerOutline, Color nicerOutlineColor) : IElement
{
    public NicerOutlineElement(Text text) : this(text, text.OutlineColor) { }

    public void UpdateUI()
    {
        if (nicerOutline.Exists()) nicerOutline.OutlineColor = nicerOutlineColor;
    }
}
