namespace Orvane.Game.Battle.Scene;

/// <summary>Shakes what the camera shows, and lets the screen pulse while the player's hull fails.</summary>
public sealed class CameraFXController : Component
{
    public void Shake(SceneObject? shakeObject) => Pending.Note();

    /// <summary>Stronger for a higher rate.</summary>
    public void Shake(SceneObject? shakeObject, int shakeRatePercent) => Pending.Note();

    public void StartLowHealthIndicator() => Pending.Note();
    public void StopLowHealthIndicator() => Pending.Note();
}
