namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>Keeps its object around another one, such as the frame around what the player has chosen.</summary>
public sealed class FollowObject : Follower
{
    private static readonly Vector2 rim = new(5);

    private Vector2 lastSize;

    /// <summary>It also takes the target's size. Set the target first.</summary>
    public bool ShouldResize { get; set; }

    protected override void Follow(SceneObject leader)
    {
        if (ShouldResize && leader.Box.Size != lastSize)
        {
            lastSize = leader.Box.Size;
            Box.Size = lastSize + rim;
            Box.Scale = leader.Box.Scale;
        }
        Box.WorldPosition += leader.Box.GetWorldCenter() - Box.GetWorldCenter();
    }
}
