using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Background;

/// <summary>Lets a piece of a menu jump now and then.</summary>
public sealed class BouncingAnimation : Pulse
{
    /// <summary>Seconds of a jump, and of the rest before it.</summary>
    public float bounceTime = 0.5f, interval = 0.5f;

    /// <summary>The height of a bounce, in heights of the object.</summary>
    public float bounceHeightMultiplier = 0.5f;

    private Vector2 originPosition;

    protected override void OnEnable()
    {
        originPosition = Box.Offset;
        Begin(0, new(0, interval), new(1, bounceTime / 2, Ease.Out), new(0, bounceTime / 2, Ease.In));
    }

    protected override void OnDisable()
    {
        End();
        Show(0);
    }

    protected override void Show(float value) =>
        Box.Offset = originPosition + new Vector2(0, value * bounceHeightMultiplier * Box.Size.Y);
}
