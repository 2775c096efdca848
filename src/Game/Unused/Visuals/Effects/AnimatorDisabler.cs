namespace Orvane.Game.Visuals.Effects;

/// <summary>Called by motions that end their own animator.</summary>
public sealed class AnimatorDisabler : Component
{
    public void DisableAnimator()
    {
        Object.Get<Animator>()?.Enabled = false;
    }
}
