/*
 * Sets up the background table in the constructor, telling it how to parse a text, where the rows
 * sit in the container and which id identifies a row. The other methods hand their text, container
 * or completion handler on to that table, whose rows SetRandomBackground chooses from.
 */
namespace Orvane.Game.Engine.Media;

/// <summary>Where the table of backgrounds comes from. What is read is added to what is there.</summary>
public sealed partial class SceneViewManager
{
    private readonly DesignTable<OvBackground> table;

    public SceneViewManager()
    {
        table = Table("Backgrounds", BackgroundContainer.LoadFromText, all => all.BackgroundContainer,
            background => background.BackgroundDesignId);
        table.Appends = true;
    }

    public void LoadBackgrounds(OvsDownloadCompletionHandler? handler) => table.Load(handler);
    public void DownloadBackgrounds(OvsDownloadCompletionHandler? handler) => table.Download(handler);
    public void ParseBackgrounds(string xml) => table.Parse(xml);

    public void ParseBackground(string xml) => table.ParseRow(xml);
    public void ReadFromContainer(BackgroundContainer container) => table.Take(container);
}
