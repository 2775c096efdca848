/*
 * Passes each request to load, download or parse backgrounds on to one table, so the results are
 * kept there and not here.
 */
namespace Orvane.Game.Engine.Media;

public sealed partial class SceneViewManager
{
    public void LoadBackgrounds(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadBackgrounds(Action<Outcome>? handler) => table.Download(handler);

    public void ParseBackground(string xml) => table.ParseRow(xml);
    public void ReadFromContainer(BackgroundContainer container) => table.Take(container);

    public void ParseBackgrounds(string xml) => table.Parse(xml);
}
