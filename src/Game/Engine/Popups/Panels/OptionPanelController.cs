namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The question with yes and no for those who know its picture by name.</summary>
public sealed class OptionPanelController : Component
{
    private OptionPanel Panel => Object.Get<OptionPanel>()!;

    public void UpdateMessage(string? newTitle, string? contentString, string? yesString, string? noString, string? spriteKey, float delay,
        Action<bool>? afterAction, bool showInputField, string inputFieldPlaceholderText) =>
        Panel.ShowOptionPanel(newTitle, contentString, yesString, noString, SpriteManager.GetSpriteByKey(spriteKey), delay, afterAction,
            showInputField, inputFieldPlaceholderText, "");

    public void OkButtonClicked(bool ok) => Panel.HideOptionPanel(ok ? 0 : -1);
}
