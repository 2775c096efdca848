/*
 * Writes sizes into a layout element from two sources: the own sprite's source size, in every
 * Update, and a share of the parent's size. Shares are applied on enabling, when one is set while
 * running, and when Update sees that the parent's size has changed.
 */
namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Asks for a share of the parent's size, or for that of the own picture.</summary>
public sealed class LayoutElementExtended : Component
{
    public bool useSpriteWidth, useSpriteHeight, usePercentageWidth, usePercentageHeight;
    public LayoutElement? layoutElement;

    private Vector2 shares, lastParentSize;

    /// <summary>0.5 is half of the parent.</summary>
    public float PercentageWidth { get => shares.X; set => SetShare(0, value); }

    public float PercentageHeight { get => shares.Y; set => SetShare(1, value); }

    private Vector2 ParentSize => Object.Parent?.Box.Size ?? default;

    protected override void Awake() => layoutElement ??= Object.Get<LayoutElement>();

    protected override void OnEnable() => CheckSize();

    protected override void Update()
    {
        if (layoutElement is { } element && Object.Get<Image>()?.Sprite is { } sprite)
        {
            if (useSpriteWidth) element.Min = element.Min with { X = sprite.Source.Width };
            if (useSpriteHeight) element.Min = element.Min with { Y = sprite.Source.Height };
        }
        // This component does not listen for resizes, so a change of the parent is found by
        // comparing with the size CheckSize last stored.
        if (ParentSize != lastParentSize) CheckSize();
    }

    private void CheckSize()
    {
        lastParentSize = ParentSize;
        if (usePercentageWidth) ApplyShare(0);
        if (usePercentageHeight) ApplyShare(1);
    }

    private void SetShare(int axis, float share)
    {
        // Kept even when it is not applied yet; OnEnable applies it later through CheckSize.
        shares[axis] = share;
        // While a template is being built the parent is not known.
        if (IsRunning && (axis == 0 ? usePercentageWidth : usePercentageHeight)) ApplyShare(axis);
    }

    private void ApplyShare(int axis)
    {
        if (!layoutElement.Exists()) return;
        // A parent 800 wide and a share of 0.25 give 200; without a parent the length is 0.
        float length = ParentSize[axis] * shares[axis];
        layoutElement.Min = layoutElement.Min.WithElement(axis, length);
        layoutElement.Preferred = layoutElement.Preferred.WithElement(axis, length);
    }
}
