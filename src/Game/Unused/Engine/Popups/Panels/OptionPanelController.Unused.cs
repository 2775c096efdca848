/*
 * Shows the option panel with the given texts, after turning the sprite key into a sprite, and
 * passes an empty string as the last argument.
 */
namespace Orvane.Game.Engine.Popups.Panels;

public sealed partial class OptionPanelController
{
    public void UpdateMessage(string? newTitle, string? contentString, string? yesString, string? noString, string? spriteKey, float delay,
        Action<bool>? afterAction, bool showInputField, string inputFieldPlaceholderText) =>
        Panel.ShowOptionPanel(newTitle, contentString, yesString, noString, SpriteManager.GetSpriteByKey(spriteKey), delay, afterAction,
            showInputField, inputFieldPlaceholderText, "");
}
