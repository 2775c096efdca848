namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Unveils who came out of a merge.</summary>
public sealed class CrewMergeAnimationController : Component;
