namespace Orvane.Game.Engine.Shared;

/// <summary>
/// The pages outside the game. An address may come from the server or from another player: only web pages and letters are opened.
/// </summary>
public static class WebPages
{
    /// <summary>
    /// False when it is no such address or nothing on this computer opens it. Then the log has a line, and the player reads the address.
    /// </summary>
    public static bool Open(string? address)
    {
        GameRun game = GameRun.Current;
        bool isOurs = Uri.TryCreate(address?.Trim(), UriKind.Absolute, out Uri? page) && page.Scheme is "http" or "https" or "mailto";
        if (isOurs && game.Stage.Platform.Device.Open(page!.AbsoluteUri)) return true;
        // Without the address: it can hold a token.
        game.Log.Warning($"A {page?.Scheme ?? "nameless"} address was not opened.");
        if (isOurs)
        {
            string readable = page!.Scheme == "mailto" ? $"{page.UserInfo}@{page.Host}" : page.AbsoluteUri;
            AlertController.ShowAlert("Please open it yourself".Translate(),
                "Nothing on this computer opens this address:\n{0}".Translate(readable));
        }
        return false;
    }

    /// <summary>Empty for a page that this deployment doesn't have.</summary>
    public static string AddressOf(WebPage page) => Configuration.Deployment.WebPages.GetValueOrDefault(page, "");

    public static bool Has(WebPage page) => AddressOf(page).Length > 0;
    public static bool Open(WebPage page) => Open(AddressOf(page));
}
