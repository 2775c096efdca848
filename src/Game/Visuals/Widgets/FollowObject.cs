namespace Orvane.Game.Visuals.Widgets;

/// <summary>Keeps its object where another one is.</summary>
public sealed class FollowObject : Component
{
    public SceneObject? target;

    /// <summary>It also takes the target's size. Set the target first.</summary>
    public bool ShouldResize { get; set; }

    protected override void OnEnable() => Pending.Note();
}
