namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>At the same place, at its own depth.</summary>
public sealed class FollowTargetXY : Follower
{
    protected override void Follow(SceneObject leader) => Box.WorldPosition = leader.Box.WorldPosition;
}
