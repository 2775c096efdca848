namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>As wide and as high as the other one, however both are anchored.</summary>
public sealed class FollowRectTransformSize : Follower
{
    protected override void Follow(SceneObject leader) => Box.Size = leader.Box.Size;
}
