namespace Orvane.Game.Visuals.Widgets;

/// <summary>Keeps a piece of a menu above something in the world.</summary>
public sealed class FollowTargetUI : Component
{
    public SceneObject? target;

    protected override void OnEnable() => Pending.Note();
}
