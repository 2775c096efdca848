namespace Orvane.Game.Battle.Scene;

/// <summary>
/// Shakes what the camera shows, and lets the screen pulse while a hull fails. The ships themselves stay where they
/// are: a setting of the player's must not change a battle.
/// </summary>
public sealed partial class CameraFXController : Component
{
    private const float shakeAmount = 9, duration = 0.3f, PulseSeconds = 0.3f;
    private const int numberOfShakes = 3;

    /// <summary>Each move draws both ships anew, so the picture goes by two of the art's pixels at a time.</summary>
    private const float ShakeStep = 2;

    /// <summary>Each brightness of the pulse draws the whole screen anew, so there are few.</summary>
    private const int PulseSteps = 6;

    /// <summary>Red at the rim of the screen.</summary>
    public Image? lowHealthEffect;

    private Camera? shaken;
    private float strength, since;
    private bool isPulsing;

    /// <summary>Stronger for a higher rate. One that comes while another runs is dropped.</summary>
    public void Shake(SceneObject? shakeObject, int shakeRatePercent)
    {
        if (shaken != null || !shakeObject.Exists()) return;
        shaken = Object.Get<Camera>();
        strength = shakeAmount * Math.Clamp(shakeRatePercent, 0, 100) / 100;
        since = 0;
    }

    public void StartLowHealthIndicator() => isPulsing = true;

    public void StopLowHealthIndicator()
    {
        isPulsing = false;
        lowHealthEffect?.Object.Alpha = 0;
    }

    protected override void Update()
    {
        if (isPulsing && lowHealthEffect != null)
            lowHealthEffect.Object.Alpha =
                (float)Math.Round((0.5 + 0.5 * Math.Sin(Stage.Clock.RealNow * Math.PI / PulseSeconds)) * PulseSteps) / PulseSteps;
        if (shaken == null) return;
        since += Stage.Clock.Delta;
        int move = (int)(since / duration);
        // The picture swings from one side to the other, each time less far, and ends in its place.
        float offset = float.Lerp(OffsetAfter(move - 1), OffsetAfter(move), since / duration - move);
        shaken.Shake = new(shaken.ByPixels(MathF.Round(offset / ShakeStep) * ShakeStep, 0));
        if (move <= numberOfShakes) return;
        shaken.Shake = default;
        shaken = null;
    }

    private float OffsetAfter(int move) => move < 0 || move >= numberOfShakes ? 0
        : strength * (numberOfShakes - move) / numberOfShakes * (move % 2 == 0 ? 1 : -1);
}
