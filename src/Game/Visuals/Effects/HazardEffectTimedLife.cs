namespace Orvane.Game.Visuals.Effects;

/// <summary>The warning of a hazard, which fades away after its time.</summary>
public sealed class HazardEffectTimedLife : Component
{
    /// <summary>In seconds.</summary>
    public float lifetime = 1;

    public void Reset() => Pending.Note();
}
