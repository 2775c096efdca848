namespace Orvane.Game.Store.Visitors;

/// <summary>Lets a picture fly to where its kind is counted.</summary>
public sealed class FloatTargetAnimate : Component
{
    private const float UsualDelay = 0.35f;

    public SceneObject? targetAnimate;

    /// <summary>In seconds; nothing above zero means the usual one.</summary>
    public float Delay { get; set => field = value > 0 ? value : UsualDelay; } = UsualDelay;
}
