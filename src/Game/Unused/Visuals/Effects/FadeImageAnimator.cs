namespace Orvane.Game.Visuals.Effects;

/// <summary>The one of menus. Once hidden, it rests until somebody begins it anew.</summary>
public sealed class FadeImageAnimator : FadeSpriteAnimator
{
    protected override void OnEnable() { }

    protected override void Start()
    {
        if (autoInit) Initialize();
    }
}
