using System.Collections;

namespace Orvane.Game.Galaxy.Effects;

/// <summary>Circles around the middle of its parent, where it was put.</summary>
public abstract class GSOrbit : Component
{
    private const float StepSeconds = 0.05f, Delay = 2;

    private bool _pause;

    /// <summary>In degrees for each step; below 0 the other way round.</summary>
    public float speed = 0.1f;

    /// <summary>Waits a little before it begins.</summary>
    public bool delay;

    /// <summary>The next angle on the orbit, in degrees from 0 to 360.</summary>
    public static float Next(float angle, float speed)
    {
        angle += speed;
        return angle > 360 ? angle - 360 : angle < 0 ? angle + 360 : angle;
    }

    public void Pause(bool pause) => _pause = pause;

    protected override void OnEnable() => Run(Orbit());

    protected virtual bool IsStill => _pause;

    /// <summary>Told after each step.</summary>
    protected virtual void Moved(float angle) { }

    private IEnumerator Orbit()
    {
        Vector2 place = Box.Position;
        float distance = place.Length();
        float angle = float.RadiansToDegrees(MathF.Atan2(place.Y, place.X));
        if (angle < 0) angle += 360;
        if (delay) yield return Yielders.Get(Delay);
        while (true)
        {
            if (!IsStill)
            {
                angle = Next(angle, speed);
                (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angle));
                Box.Position = new Vector2(cos, sin) * distance;
                Moved(angle);
            }
            yield return Yielders.Get(StepSeconds);
        }
    }
}
