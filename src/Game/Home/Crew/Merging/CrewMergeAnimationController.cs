namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Unveils a step that a crew member has reached by merging.</summary>
public sealed class CrewMergeAnimationController : Component
{
    public void Play() => Pending.Note();
}
