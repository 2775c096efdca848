namespace Orvane.Game.Engine.Popups;

/// <summary>Notes wait as long as its object is there: a fight, its result, a menu, or what else would lie under them.</summary>
public sealed class Silence : Component
{
    /// <summary>Only notes about tasks wait. A letter may answer what the player has just done.</summary>
    public bool letsLettersPass;

    protected override void OnEnable() => AlertController.KeepSilence(begins: true, letsLettersPass);
    protected override void OnDisable() => AlertController.KeepSilence(begins: false, letsLettersPass);
}
