/*
 * Hands news designs to the news table, in bulk or one at a time, and stops the routines for
 * catalog quantities and live-ops downloads. Stopping does nothing when the routine was never
 * started, as its field is then null.
 */
namespace Orvane.Game.Net.Transport;

public sealed partial class SettingsManager
{
    public void StopLimitedCatalogQuantity() => limitedCatalogQuantityRoutine?.Stop();
    public void LoadNewsDesigns(Action<Outcome>? del) => news.Load(del);
    public void ParseNewsDesigns(string xml) => news.Parse(xml);
    public void ParseNewsDesign(string xml) => news.ParseRow(xml);
    public void UpdateNewsDesign(NewsDesign newsDesign) => news.Add(newsDesign);
    public void ReadFromContainer(NewsDesignsContainer newsDesignsContainer) => news.Take(newsDesignsContainer);

    /// <summary>Whoever waited for a stopped download hears nothing more.</summary>
    public void StopDownloadLiveOps() => liveOpsDownloadRoutine?.Stop();

    public void DownloadNewsDesigns(Action<Outcome>? del) => news.Download(del);

    /// <summary>
    /// Static, unlike the news parsers, so it can be called without an instance.
    /// </summary>
    public static void ParseMessageXML(string xml) => Take(xml);
}
