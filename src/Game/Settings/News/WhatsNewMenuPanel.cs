namespace Orvane.Game.Settings.News;

/// <summary>The news, a page each.</summary>
public sealed class WhatsNewMenuPanel : PagedMenuPanel
{
    private static readonly PerRun<bool> opensOnFirstPage = new();

    /// <summary>The panel opens on its first page next time.</summary>
    public static bool resetIndex { get => opensOnFirstPage.Value; set => opensOnFirstPage.Value = value; }

    /// <summary>Makes the pages from the news designs at hand.</summary>
    public static void SetInfoItemsFromNewsDesigns() => Pending.Note();

    public override void SetTitleText() => Pending.Note();
}
