/*
 * Packs its arguments into a single content value and leaves the showing to the dialog, which also
 * answers whether the panel is open.
 */
namespace Orvane.Game.Engine.Popups.Panels;

public sealed partial class ChinaAlertPanel
{
    /// <summary>
    /// The icon is set by name in the initializer, apart from the arguments that go in by position.
    /// </summary>
    public void ShowAlertPanelWithTitleIcon(string titleString, SpriteDesign? titleIcon, string messageString, bool isError = false,
        Action? newCloseAction = null, SpriteDesign? sprite = null, Action<bool>? newCheckBoxAction = null, string checkBoxMessage = "",
        string? okString = null, float delay = 0, Color? titleColor = null, bool canClickExterior = true,
        List<OvRequirementSet>? requirements = null) =>
        Dialog.ShowAlertPanel(new(titleString, messageString, isError, newCloseAction, sprite, newCheckBoxAction, checkBoxMessage, okString,
            delay, titleColor, canClickExterior, requirements) { TitleIcon = titleIcon });

    public bool IsOpen() => Dialog.IsOpen();
}
