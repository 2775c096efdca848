namespace Orvane.Game.Engine.Popups.Panels;

public sealed partial class PopupPanel
{
    public void HidePopupPanel() => Dialog.HideAlertPanel();
}
