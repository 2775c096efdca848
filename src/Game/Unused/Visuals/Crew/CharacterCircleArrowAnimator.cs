using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Crew;

/// <summary>An arrow that points at a crew member from the side, again and again.</summary>
public sealed class CharacterCircleArrowAnimator : Pulse
{
    private const float Way = 3;

    protected override void OnEnable()
    {
        if (Object.Get<Drawable>() is { } arrow && Object.Parent?.Get<Drawable>() is { } marked) arrow.Color = marked.Color;
        Begin(0, new(Way, 0.3f), new(0, 0.5f, Ease.StrongOut));
    }

    /// <summary>A mirrored arrow goes the other way.</summary>
    protected override void Show(float value) => Box.Offset = new(value * Box.Scale.X, 0);
}
