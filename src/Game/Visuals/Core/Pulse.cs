namespace Orvane.Game.Visuals.Core;

/// <summary>
/// A value that goes from leg to leg, again and again, as long as its object is shown: behind all that hovers, bobs, breathes or
/// beats.
/// </summary>
public abstract class Pulse : Component
{
    private Leg[] legs = [];
    private int leg;
    private float from, elapsed;

    /// <summary>Leads from the end of the leg before to a value. A leg to the same value is a pause.</summary>
    protected readonly record struct Leg(float To, float Seconds, Ease Ease = Ease.Linear);

    protected bool IsBeating => legs.Length > 0;

    protected void Begin(float value, params Leg[] through)
    {
        // Without any time there is nothing to see, and no end to it.
        legs = through.Sum(part => part.Seconds) > 0 ? through : [];
        leg = 0;
        from = value;
        elapsed = 0;
        Show(value);
    }

    protected void End() => legs = [];

    protected abstract void Show(float value);

    protected override void Update()
    {
        if (!IsBeating) return;
        elapsed += Stage.Clock.Delta;
        for (; elapsed >= legs[leg].Seconds; leg = (leg + 1) % legs.Length)
        {
            elapsed -= legs[leg].Seconds;
            from = legs[leg].To;
        }
        Show(float.Lerp(from, legs[leg].To, legs[leg].Ease.Apply(elapsed / legs[leg].Seconds)));
    }
}
