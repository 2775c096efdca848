namespace Orvane.Game.Visuals.Crew;

/// <summary>Lets the sign of a power grow out of nothing each time it appears.</summary>
public sealed class CharacterPowerChargeAnimator : Component
{
    private const float Seconds = 0.5f;

    private Vector2 fullScale;

    protected override void Awake() => fullScale = Box.Scale;

    protected override void OnEnable()
    {
        Stage.Tweens.StopAll(Object);
        Box.Scale = default;
        Object.Grow(fullScale, Seconds);
    }
}
