namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets its object pulse in size for a while.</summary>
public sealed class PunchAnimator : Component
{
    /// <summary>Does nothing while one is running.</summary>
    public void StartAnimation(float time) => Pending.Note();

    public void StopAnimation() => Pending.Note();
}
