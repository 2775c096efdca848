using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets its object beat like a heart, so that the player looks at it.</summary>
public sealed class PunchAnimator : Pulse
{
    public bool autoStart;

    /// <summary>Between these sizes it beats.</summary>
    public float smallest = 1, largest = 1.1f;

    /// <summary>How long half a beat takes that starts by itself.</summary>
    public float ownSeconds = 0.5f;

    /// <summary>Beats until it is stopped; half a beat takes the given seconds. Does nothing while it beats.</summary>
    public void StartAnimation(float time)
    {
        if (!IsBeating) Begin(smallest, new(largest, time), new(smallest, time));
    }

    public void StopAnimation()
    {
        if (!IsBeating) return;
        End();
        Show(1);
    }

    protected override void Start()
    {
        if (autoStart) StartAnimation(ownSeconds);
    }

    protected override void Show(float value) => Box.Scale = new(value);
}
