namespace Orvane.Game.Visuals.Widgets.Followers;

/// <summary>Takes something over from another object, each frame after all else has moved.</summary>
public abstract class Follower : Component
{
    public SceneObject? target;

    protected abstract void Follow(SceneObject leader);

    protected override void LateUpdate()
    {
        if (target.Exists()) Follow(target);
    }
}
