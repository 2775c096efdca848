namespace Orvane.Game.Visuals.Effects;

/// <summary>Ends its object after some time in which it was seen.</summary>
public sealed class TimedLife : Component
{
    /// <summary>The time until the object goes, in seconds.</summary>
    public float lifetime = 1;

    private float timeRemaining;

    protected override void Start() => timeRemaining = lifetime;

    protected override void Update()
    {
        if (timeRemaining > 0) timeRemaining -= Stage.Clock.Delta;
        else Object.Destroy();
    }
}
