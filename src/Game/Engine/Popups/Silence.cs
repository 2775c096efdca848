namespace Orvane.Game.Engine.Popups;

/// <summary>Notes wait as long as its object is there: a fight, its result, or what would lie under them.</summary>
public sealed class Silence : Component
{
    protected override void OnEnable() => AlertController.KeepSilence(begins: true);
    protected override void OnDisable() => AlertController.KeepSilence(begins: false);
}
