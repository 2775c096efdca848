namespace Orvane.Game.Visuals.Effects;

/// <summary>Keeps a light's range in step with the view.</summary>
public sealed class LightRangeAutoScale : Component
{
    protected override void OnEnable() => Pending.Note();
}
