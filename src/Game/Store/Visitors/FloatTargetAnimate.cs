namespace Orvane.Game.Store.Visitors;

/// <summary>Lets a picture fly to where its kind is counted. It ends there.</summary>
public sealed class FloatTargetAnimate : Component
{
    private const float UsualDelay = 0.35f, FlightSeconds = 1, ShrinkSeconds = 1.75f;

    public SceneObject? targetAnimate;

    /// <summary>In seconds; nothing above zero means the usual one.</summary>
    public float Delay { get; set => field = value > 0 ? value : UsualDelay; } = UsualDelay;

    protected override void Start()
    {
        Vector2 goal = targetAnimate.Exists() ? targetAnimate.Box.WorldPosition : Box.WorldPosition;
        Object.MoveInWorld(goal, FlightSeconds).After(Delay).With(Ease.InOut)
            .Then(static () => SoundManager.Instance.PlaySound("ridudiv.ogg"));
        Object.Grow(0, ShrinkSeconds).After(Delay).Then(Object.Destroy);
    }
}
