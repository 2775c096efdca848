using System.Collections;

namespace Orvane.Game.Visuals.Widgets.Texts;

/// <summary>A text that blinks, in the player's language.</summary>
public sealed class BlinkText : Component
{
    public Text blinkingText = null!;

    /// <summary>Seconds off, and as many on.</summary>
    public float blinkTime;

    protected override void Awake() => blinkingText.Key = blinkingText.Value;

    protected override void OnEnable() => Run(Blink());

    protected override void OnDisable() => blinkingText.Enabled = true;

    private IEnumerator Blink()
    {
        for (; ; )
        {
            blinkingText.Enabled = !blinkingText.Enabled;
            yield return Yielders.Get(blinkTime);
        }
    }
}
