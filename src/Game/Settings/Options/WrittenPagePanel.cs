namespace Orvane.Game.Settings.Options;

/// <summary>A page to read that the game has no address for.</summary>
public sealed class WrittenPagePanel : MenuPanel<WebPage>
{
    private SceneObject pages = null!;

    protected override WebPage Usual => WebPage.HowToPlay;

    /// <summary>Shows a page in the player's browser, or here when it has no address.</summary>
    public static void ShowPage(WebPage page)
    {
        if (WebPages.Has(page)) WebPages.Open(page);
        else WrittenPagePanel.Open(page);
    }

    public override void ShowMenu()
    {
        titleText?.Value = (Subject == WebPage.HowToPlay ? "How to play" : $"{Subject}").Translate();
        foreach (SceneObject page in pages.Children) page.Active = page.Name == $"{Subject}";
        base.ShowMenu();
    }
}
