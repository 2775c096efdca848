namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>As wide and as high as the other one, however both are anchored.</summary>
public sealed class FollowRectTransformSize : Follower
{
    protected override void Follow(SceneObject leader) => Box.Size = leader.Box.Size;
}

/// <summary>The same size beyond the span of the anchors.</summary>
public sealed class FollowSize : Follower
{
    protected override void Follow(SceneObject leader) => Box.Extent = leader.Box.Extent;
}

/// <summary>At the same place, at its own depth.</summary>
public sealed class FollowTargetXY : Follower
{
    protected override void Follow(SceneObject leader) => Box.WorldPosition = leader.Box.WorldPosition;
}

/// <summary>Right behind the other one, wherever it is.</summary>
public sealed class FollowTargetZ : Follower
{
    protected override void Follow(SceneObject leader) => Box.Depth += leader.Box.WorldDepth + 1 - Box.WorldDepth;
}

/// <summary>With the place and the scale that the other one has in its parent.</summary>
public sealed class ScaleFollow : Follower
{
    protected override void Follow(SceneObject leader)
    {
        Box.Scale = leader.Box.Scale;
        Box.Position = leader.Box.Position;
    }
}
