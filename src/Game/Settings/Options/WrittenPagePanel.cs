namespace Orvane.Game.Settings.Options;

/// <summary>A page to read that the game has no address for.</summary>
public sealed class WrittenPagePanel : MenuPanel<WebPage>
{
    private static readonly Dictionary<WebPage, string> titles = new()
    {
        [WebPage.Terms] = "Terms", [WebPage.Credits] = "Credits", [WebPage.Privacy] = "Privacy", [WebPage.HowToPlay] = "How to play",
    };

    private SceneObject pages = null!;

    protected override WebPage Usual => WebPage.HowToPlay;

    public override void ShowMenu()
    {
        titleText?.Value = titles.GetValueOrDefault(Subject, "").Translate();
        foreach (SceneObject page in pages.Children) page.Active = page.Name == $"{Subject}";
        base.ShowMenu();
    }
}
