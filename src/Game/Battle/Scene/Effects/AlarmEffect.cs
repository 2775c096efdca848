using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Red light that swells and fades, with a sound each time it is brightest.</summary>
public sealed class AlarmEffect : Component
{
    /// <summary>The seconds of a rise, and those of the dark.</summary>
    public float repeatInterval = 0.5f, repeatDelay = 0.5f;

    private float timer;
    private bool increasing = true;

    /// <summary>An alarm that is shown again goes on where it stopped.</summary>
    protected override void Update()
    {
        timer += increasing ? Stage.Clock.RealDelta : -Stage.Clock.RealDelta;
        if (increasing && timer >= repeatInterval)
        {
            increasing = false;
            SoundManager.Instance.PlaySound("alarm.ogg");
        }
        else if (!increasing && timer <= -repeatDelay) increasing = true;
        SpriteRendererOverride.SetAlpha(Object, Math.Clamp(timer / repeatInterval, 0, 1));
    }
}
