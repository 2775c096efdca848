namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>The same size beyond the span of the anchors.</summary>
public sealed class FollowSize : Follower
{
    protected override void Follow(SceneObject leader) => Box.Extent = leader.Box.Extent;
}
