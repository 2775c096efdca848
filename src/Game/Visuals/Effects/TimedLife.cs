namespace Orvane.Game.Visuals.Effects;

/// <summary>Ends its object after some time.</summary>
public sealed class TimedLife : Component
{
    /// <summary>In seconds.</summary>
    public float lifetime = 1;

    protected override void OnEnable() => Pending.Note();
}
