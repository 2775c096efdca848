namespace Orvane.Game.Visuals.Widgets;

/// <summary>A text that blinks.</summary>
public sealed class BlinkText : Component
{
    public Text blinkingText = null!;

    /// <summary>Seconds on, and as many off.</summary>
    public float blinkTime;

    protected override void OnEnable() => Pending.Note();
}
