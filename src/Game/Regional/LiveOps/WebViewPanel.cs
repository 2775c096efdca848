namespace Orvane.Game.Regional.LiveOps;

/// <summary>Shows a web page without leaving the game.</summary>
public sealed class WebViewPanel : MenuPanel
{
    private static readonly PerRun<string> address = new(static () => "");

    /// <summary>What it shows when it opens.</summary>
    public static string wikiUrl { get => address.Value; set => address.Value = value; }

    /// <summary>Closes it where it is open.</summary>
    public static void OnClosePanel() => GameRun.Current.Stage.Find<WebViewPanel>()?.HandleClose();
}
