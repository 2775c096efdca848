/*
 * Applies a gap and padding to a line; the caller gives both, as no constructor reads them from
 * it.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record DynamicLayoutElement(Line linearLayoutGroup, Insets padding, float spacing) : IElement
{
    public void UpdateUI()
    {
        if (linearLayoutGroup.Exists())
        {
            linearLayoutGroup.Gap = spacing;
            linearLayoutGroup.Padding = padding;
        }
    }
}
