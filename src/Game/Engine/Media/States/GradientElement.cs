/*
 * Keeps a gradient's two colours for one look and hands both over in a single SetColor call.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record GradientElement(UIGradientBasic gradient, Color color1, Color color2) : IElement
{
    public GradientElement(UIGradientBasic gradient) : this(gradient, gradient.m_color1, gradient.m_color2) { }

    public void UpdateUI()
    {
        if (gradient.Exists()) gradient.SetColor(color1, color2);
    }
}
