namespace Orvane.Game.Visuals.Effects;

/// <summary>Called by motions that end their own animator.</summary>
public sealed class AnimatorDisabler : Component
{
    public void DisableAnimator()
    {
        if (Object.Get<Animator>() is { } animator) animator.Enabled = false;
    }
}
