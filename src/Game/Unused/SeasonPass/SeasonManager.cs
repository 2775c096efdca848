/*
 * Leaves the loading and downloading of season designs to the table.
 */
namespace Orvane.Game.SeasonPass;

public sealed partial class SeasonManager
{
    public void LoadSeasonDesigns(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadSeasonDesigns(Action<Outcome>? handler) => table.Download(handler);
}
