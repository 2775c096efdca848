namespace Orvane.Game.Visuals.Effects;

/// <summary>A reward that flies away once it was collected. Its motion tells when it is gone.</summary>
public sealed class AnimatedRewardCollection : Component
{
    public SceneObject icon = null!;
    public Text quantityText = null!;
    public Action? endAction;

    public void Initialize(SpriteDesign? spriteDesign, string textString, Action? finishAction)
    {
        icon.SetImageSprite(spriteDesign);
        quantityText.Value = textString;
        endAction = finishAction;
        StartAnimation();
    }

    public void StartAnimation()
    {
        if (Object.Get<Animator>() is { } animator) animator["animate"] = true;
    }

    public void EndAnimation()
    {
        endAction?.Invoke();
        Object.Destroy();
    }
}
