namespace Orvane.Game.Galaxy.Effects;

/// <summary>A picture that can be tapped. A long press is no tap, and neither is one that has become a drag.</summary>
public sealed class GSSpriteClickDetection : Component
{
    private const double LongestTap = 0.5;

    private static readonly Color pressed = new(0.5f, 0.5f, 0.5f);

    public Action? callback;

    private double pressedAt;
    private bool isValidTouch;

    public void OnPointerDown()
    {
        pressedAt = Stage.Clock.RealNow;
        isValidTouch = true;
        Object.Tint = pressed;
    }

    public void OnPointerUp() => Object.Tint = Color.White;

    public void OnPointerClick()
    {
        if (isValidTouch && Stage.Clock.RealNow - pressedAt <= LongestTap) callback?.Invoke();
    }

    public void InvalidateTouch() => isValidTouch = false;
}
