namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>Keeps a piece of a menu above something in the world.</summary>
public sealed class FollowTargetUI : Follower
{
    protected override void Follow(SceneObject leader)
    {
        if (Object.GetAbove<Canvas>() is { } canvas)
            Box.WorldPosition = SharedManager.Instance.ConvertWorldToCanvasPosition(leader.Box.WorldPosition, canvas.Object);
    }
}
