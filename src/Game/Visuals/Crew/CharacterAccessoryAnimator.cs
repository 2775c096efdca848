using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Crew;

/// <summary>Lets an accessory hover beside its crew member.</summary>
public sealed class CharacterAccessoryAnimator : Pulse
{
    /// <summary>How high it rises, and in how many seconds.</summary>
    public float animDistance = 8, animTime = 0.75f;

    /// <summary>Seconds that it rests below.</summary>
    public float interval;

    private Vector2? originPosition;

    private Vector2 Origin => originPosition ??= Box.Offset;

    public void StartHover() => Begin(0, new(0, interval), new(animDistance, animTime), new(0, animTime));

    /// <summary>1 on the left, -1 on the right.</summary>
    public void SetSide(float newSide)
    {
        float x = Origin.X;
        Box.AnchorMin = Box.AnchorMax = new(newSide > 0 ? 0 : 1, 0.5f);
        Box.Offset = Box.Offset with { X = x };
    }

    protected override void OnEnable() => StartHover();

    protected override void Show(float value) => Box.Offset = Box.Offset with { Y = Origin.Y + value };
}
