namespace Orvane.Game.Visuals.Ship;

public sealed partial class ThrusterAnimator
{
    /// <summary>Ends what flies behind the flame, which burns on.</summary>
    public void StopAnimation() => RemoveExhaust();
}
