using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets its object beat like a heart, so that the player looks at it.</summary>
public sealed class PunchAnimator : Pulse
{
    private const float Largest = 1.1f, OwnSeconds = 0.5f;

    public bool autoStart;

    /// <summary>Beats until it is stopped; half a beat takes the given seconds. Does nothing while it beats.</summary>
    public void StartAnimation(float time)
    {
        if (!IsBeating) Begin(1, new(Largest, time), new(1, time));
    }

    public void StopAnimation()
    {
        if (!IsBeating) return;
        End();
        Show(1);
    }

    protected override void Start()
    {
        if (autoStart) StartAnimation(OwnSeconds);
    }

    protected override void Show(float value) => Box.Scale = new(value);
}
