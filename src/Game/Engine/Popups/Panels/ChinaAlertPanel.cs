namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>The message of the regional edition. It is a menu panel of the scene, not a popup.</summary>
public sealed class ChinaAlertPanel : MenuPanel
{
    public bool externalClickable { get; private set; } = true;

    public void ShowAlertPanel(string titleString, string messageString, bool isError = false, Action? newCloseAction = null,
        SpriteDesign? sprite = null, Action<bool>? newCheckBoxAction = null, string checkBoxMessage = "", string? okString = null,
        float delay = 0, Color? titleColor = null, bool canClickExterior = true, List<OvRequirementSet>? requirements = null) =>
        Pending.Note();

    public void ShowAlertPanelWithTitleIcon(string titleString, SpriteDesign? titleIcon, string messageString, bool isError = false,
        Action? newCloseAction = null, SpriteDesign? sprite = null, Action<bool>? newCheckBoxAction = null, string checkBoxMessage = "",
        string? okString = null, float delay = 0, Color? titleColor = null, bool canClickExterior = true,
        List<OvRequirementSet>? requirements = null) => Pending.Note();

    public bool IsOpen() => Object.Active;
    public void HideAlertPanel() => Pending.Note();
}
