namespace Orvane.Game.Visuals.Crew;

/// <summary>The sign that rises from a crew member who has trained.</summary>
public sealed class StatGainAnimator : Component
{
    public void SetStatGained(Training trainingGained) => Pending.Note();
    public void StartAnimating() => Pending.Note();
}
