namespace Orvane.Game.Visuals.Ship;

/// <summary>The flame of a thruster in a menu.</summary>
public sealed class ThrusterAnimator1 : FlameAnimator
{
    /// <summary>Holds what flies, behind all else there.</summary>
    public SceneObject? particleLayer;

    protected override Image? Flame => Object.Get<Image>();

    public void Initialize()
    {
        Light();
        if (particleLayer.Exists()) CreateExhaust("ThrusterTrail", particleLayer).Object.SendToBack();
    }
}
