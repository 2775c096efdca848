/*
 * Swings the arrow around the offset it had in Awake, with Pulse calling Show for each new height.
 */
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Crew;

/// <summary>An arrow that dances above its target.</summary>
public sealed class CharacterTargetingArrowAnimator : Pulse
{
    private const float Way = 3;

    /// <summary>What gives the arrow its color.</summary>
    public SceneObject? colorParent;

    private Vector2 place;

    protected override void Awake() => place = Box.Offset;

    protected override void OnEnable()
    {
        if (Object.Get<Drawable>() is { } arrow && colorParent?.Get<Drawable>() is { } marked) arrow.Color = marked.Color;
        // Only the first rise starts at 0: the legs lead to 3 and then -3, so later rises cover 6
        // in the same 0.3 seconds.
        Begin(0, new(Way, 0.3f), new(-Way, 0.5f, Ease.StrongOut));
    }

    protected override void Show(float value) => Box.Offset = place + new Vector2(0, value);
}
