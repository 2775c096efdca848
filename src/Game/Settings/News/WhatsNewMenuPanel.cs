namespace Orvane.Game.Settings.News;

/// <summary>The news, a page each.</summary>
public sealed class WhatsNewMenuPanel : PagedMenuPanel
{
    /// <summary>Makes the pages from the news designs at hand.</summary>
    public static void SetInfoItemsFromNewsDesigns() => Pending.Note();

    public override void SetTitleText() => Pending.Note();
}
