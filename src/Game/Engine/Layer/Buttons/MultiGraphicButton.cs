namespace Orvane.Game.Engine.Layer.Buttons;

/// <summary>A button whose tints reach everything on it, and not only its own picture.</summary>
public class MultiGraphicButton : Button
{
    /// <summary>The tag of what keeps its own colours.</summary>
    public const string IgnoreTag = "IgnoreMultiGraphicButton";

    /// <summary>The tag of buttons that never change their colours.</summary>
    public const string IgnoreEventTag = "IgnoreMultiGraphicButtonEvent";

    protected override void ShowState(ControlState state, bool atOnce) => Pending.Note();
}
