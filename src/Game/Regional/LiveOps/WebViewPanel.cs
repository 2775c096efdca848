namespace Orvane.Game.Regional.LiveOps;

/// <summary>Shows a web page, given by its address, without leaving the game.</summary>
public sealed class WebViewPanel : MenuPanel<string>
{
    protected override string Usual => "";

    /// <summary>Closes it where it is open.</summary>
    public static void OnClosePanel() => GameRun.Current.Stage.Find<WebViewPanel>()?.HandleClose();
}
