namespace Orvane.Game.Galaxy.Astray;

/// <summary>The grade of a hit, which rises and goes.</summary>
public sealed class GalaxyAstrayEvaluateText : Component
{
    public Text astrayEvaluateText = null!;

    public void OnAnimationFinish() => Object.Destroy();

    public void SetTextWithColor(string text, Color color)
    {
        astrayEvaluateText.Value = text;
        astrayEvaluateText.Color = color;
    }
}
