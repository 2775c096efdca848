namespace Orvane.Game.Visuals.Effects;

/// <summary>The warning of a hazard, which fades away after its time.</summary>
public sealed class HazardEffectTimedLife : Component
{
    private const float FadeSeconds = 0.5f;

    /// <summary>The time until the effect ends, in seconds.</summary>
    public float lifetime = 1;

    private float timeRemaining;
    private Tween? fading;

    /// <summary>Begins the time anew, also for one that is about to go.</summary>
    public void Reset()
    {
        fading?.Stop();
        fading = null;
        timeRemaining = lifetime;
        Object.Alpha = 1;
    }

    protected override void OnEnable() => Reset();

    protected override void Update()
    {
        if (timeRemaining > 0) timeRemaining -= Stage.Clock.Delta;
        else fading ??= Object.Fade(0, FadeSeconds).Then(() => Object.Active = false);
    }
}
