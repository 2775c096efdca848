/*
 * Takes the panel as open while its own object is active.
 */
namespace Orvane.Game.Startup.Files;

public sealed partial class AssetDownloadPanelController
{
    public bool IsOpen() => Object.Active;
}
