namespace Orvane.Game.Visuals.Effects;

/// <summary>A reward that flies away once it was collected.</summary>
public sealed class AnimatedRewardCollection : Component
{
    public void Initialize(SpriteDesign? spriteDesign, string textString, Action? finishAction)
    {
        Pending.Note();
        finishAction?.Invoke();
    }
}
