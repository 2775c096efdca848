namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>Lets a list follow the wheel as fast as the player has chosen, but no slower than it is made for.</summary>
public sealed class ScrollSensitivityModifier : Component
{
    public float BonusModifier { get; set; } = 1;

    protected override void Start()
    {
        BonusModifier = 1;
        Object.Get<ScrollArea>()?.WheelStep *= Math.Max(1, OvsKeyBindings.ScrollSensitivityModifier * BonusModifier);
    }
}
