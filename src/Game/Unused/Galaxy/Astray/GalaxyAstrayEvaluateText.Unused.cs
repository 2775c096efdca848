/*
 * Sets the text of the grade and its color together.
 */
namespace Orvane.Game.Galaxy.Astray;

public sealed partial class GalaxyAstrayEvaluateText
{
    public void SetTextWithColor(string text, Color color)
    {
        astrayEvaluateText.Value = text;
        astrayEvaluateText.Color = color;
    }
}
