namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>A button whose tints reach everything on it, and not only its own picture.</summary>
public class MultiGraphicButton : Button
{
    /// <summary>The tag of what keeps its own colours.</summary>
    public const string IgnoreTag = "IgnoreMultiGraphicButton";

    /// <summary>The tag of buttons that never change their colours.</summary>
    public const string IgnoreEventTag = "IgnoreMultiGraphicButtonEvent";

    public float FadeSeconds { get; set; } = 0.1f;

    protected override void ShowState(ControlState state, bool atOnce)
    {
        if (Object.Tag == IgnoreEventTag)
        {
            HoverTint = PressedTint = SelectedTint = DisabledTint = NormalTint;
            return;
        }
        SelectedTint = NormalTint;
        base.ShowState(state, atOnce);
        Color tint = state switch
        {
            ControlState.Hover => HoverTint,
            ControlState.Pressed => PressedTint,
            ControlState.Disabled => DisabledTint,
            _ => NormalTint,
        };
        foreach (SceneObject content in Object.Children) Fade(content, tint, atOnce ? 0 : FadeSeconds);
    }

    /// <summary>The content has the tint of each state, this one too.</summary>
    protected override void TintContent(bool isDisabled) { }

    /// <summary>What holds something with its own colours is left alone, and the rest of its content is not.</summary>
    private void Fade(SceneObject item, Color tint, float seconds)
    {
        if (item.Tag == IgnoreTag) return;
        if (Holds(item, IgnoreTag))
        {
            foreach (SceneObject part in item.Children) Fade(part, tint, seconds);
            return;
        }
        if (seconds == 0) item.Tint = tint;
        else Stage.Tweens.Value(item, item.Tint, tint, seconds, color => item.Tint = color).InRealTime();
    }

    private static bool Holds(SceneObject item, string tag) => item.Children.Any(child => child.Tag == tag || Holds(child, tag));
}
