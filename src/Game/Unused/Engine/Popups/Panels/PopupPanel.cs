namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>A message that belongs to a screen's own template. The screen shows it, not the popup service.</summary>
public sealed class PopupPanel : Component
{
    private AlertDialog Dialog => Object.Get<AlertDialog>()!;

    protected override void Awake() => Dialog.Hidden = static () => SoundManager.Click();

    public void HidePopupPanel() => Dialog.HideAlertPanel();

    public void ShowPopupPanel(string titleString, string messageString, bool isError = false, Action? newCloseAction = null,
        Sprite? sprite = null, Action<bool>? newCheckBoxAction = null, string checkBoxMessage = "") =>
        Dialog.ShowAlertPanel(new(titleString, messageString, isError, newCloseAction, CheckBoxAction: newCheckBoxAction,
            CheckBoxMessage: checkBoxMessage) { Picture = sprite });
}
