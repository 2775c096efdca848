namespace Orvane.Game.Engine.Popups;

/// <summary>One entry of a list of options.</summary>
public sealed class AlertOptionButton(string buttonText, Action? onClickAction)
{
    public string buttonText { get; } = buttonText;
    public Action? onClickAction { get; } = onClickAction;
}
