using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Background;

/// <summary>Carries something across the sky. Set it up, then start it with <see cref="Initialize"/>.</summary>
public sealed class AnimatedMotionController : Component
{
    private const float From = -1, To = 1.1f, SecondsAtSpeed1 = 30, SlowestSpin = 0.25f, FastestSpin = 0.4f;

    /// <summary>From -1 at one side to 1 at the other, and a little further.</summary>
    public float position;

    /// <summary>The direction: 1 to the right, -1 to the left.</summary>
    public int moveDir = 1;

    public float zPos = 200;

    /// <summary>Degrees in a 60th of a second; it grows on the way.</summary>
    public float rotation;

    /// <summary>One crossing takes 30 seconds at 1. At 0 it waits at its start.</summary>
    public float speed = 1;

    public bool rotates;

    /// <summary>How far the sides are from the middle.</summary>
    public float xScale = 1000;

    public Action? OnCompletedAnim;

    private Vector2 initialPosition;
    private int spin;

    public bool animating { get; private set; }

    public void Initialize()
    {
        initialPosition = Box.WorldPosition;
        position = From;
        animating = true;
        spin = Random.Shared.Next(2) == 0 ? -1 : 1;
        Box.Rotation += rotation * spin;
    }

    protected override void LateUpdate()
    {
        if (!animating) return;
        float seconds = Stage.Clock.Delta;
        position += Math.Max(0, speed) * (To - From) / SecondsAtSpeed1 * seconds;
        if (position >= To)
        {
            Complete();
            return;
        }
        if (speed > 0) rotation = float.Lerp(SlowestSpin, FastestSpin, (position - From) / (To - From));
        if (rotates) Box.Rotation -= rotation * spin * EvenSteps.ASecond * seconds;
        Box.WorldPosition = new(xScale * position * moveDir, Box.WorldPosition.Y);
        Box.Depth += zPos - Box.WorldDepth;
    }

    /// <summary>Called when a crossing ends. Whoever hears of it may send the object on its way again.</summary>
    private void Complete()
    {
        animating = false;
        Box.WorldPosition = initialPosition;
        OnCompletedAnim?.Invoke();
        if (!animating) Object.Get<BackgroundObject>()?.DestroySelf();
    }
}
