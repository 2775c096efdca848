/*
 * Hands each message to the AlertDialog on the same object, which shows it, keeps its actions and
 * closes it; Awake ties the dialog's closing to this menu panel's own.
 */
namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The message of the regional edition. It is a menu panel of the scene, not a popup.</summary>
public sealed partial class ChinaAlertPanel : MenuPanel
{
    private AlertDialog Dialog => Object.Get<AlertDialog>()!;

    /// <summary>
    /// The arguments reach AlertContent by position, so both orders must stay alike.
    /// </summary>
    public void ShowAlertPanel(string titleString, string messageString, bool isError = false, Action? newCloseAction = null,
        SpriteDesign? sprite = null, Action<bool>? newCheckBoxAction = null, string checkBoxMessage = "", string? okString = null,
        float delay = 0, Color? titleColor = null, bool canClickExterior = true, List<OvRequirementSet>? requirements = null) =>
        Dialog.ShowAlertPanel(new(titleString, messageString, isError, newCloseAction, sprite, newCheckBoxAction, checkBoxMessage, okString,
            delay, titleColor, canClickExterior, requirements));

    public void HideAlertPanel() => Dialog.HideAlertPanel();

    protected override void Awake()
    {
        base.Awake();
        // However the message closes, Leave runs before the check box and close actions, which may
        // show the next message.
        Dialog.Hidden = Leave;
    }
}
