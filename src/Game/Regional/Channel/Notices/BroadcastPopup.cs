namespace Orvane.Game.Regional.Channel.Notices;

/// <summary>The operator's banner, which lies on the canvas of the popups.</summary>
public static class BroadcastPopup
{
    private static readonly Popup chinaBroadcastMainPanel = new("ChinaBroadcastMainPanel") { AppearsAtOnce = true };

    extension(AlertController)
    {
        public static void ShowChinaBroadcastMainPanel() =>
            AlertController.HostQuietly<ChinaBroadcastMainPanel>(chinaBroadcastMainPanel).ShowMsg();

        public static void HideChinaBroadcastMainPanel() =>
            AlertController.Find<ChinaBroadcastMainPanel>(chinaBroadcastMainPanel)?.HideChinaBroadcastMainPanel();
    }
}
