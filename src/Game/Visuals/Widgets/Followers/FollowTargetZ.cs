namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>Right behind the other one, wherever it is.</summary>
public sealed class FollowTargetZ : Follower
{
    protected override void Follow(SceneObject leader) => Box.Depth += leader.Box.WorldDepth + 1 - Box.WorldDepth;
}
