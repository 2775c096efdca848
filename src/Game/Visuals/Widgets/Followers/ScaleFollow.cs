namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>With the place and the scale that the other one has in its parent.</summary>
public sealed class ScaleFollow : Follower
{
    protected override void Follow(SceneObject leader)
    {
        Box.Scale = leader.Box.Scale;
        Box.Position = leader.Box.Position;
    }
}
