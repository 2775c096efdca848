namespace Orvane.Game.Galaxy.Astray;

/// <summary>The grade of a hit, which rises and goes.</summary>
public sealed partial class GalaxyAstrayEvaluateText : Component
{
    public Text astrayEvaluateText = null!;

    public void OnAnimationFinish() => Object.Destroy();
}
