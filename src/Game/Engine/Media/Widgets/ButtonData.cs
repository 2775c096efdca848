namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>Tells whoever handles a selection what was selected.</summary>
public sealed class ButtonData : Component
{
    public ButtonType buttonType;

    /// <summary>A number of the caller's, such as the kind of research.</summary>
    public int category;
}
