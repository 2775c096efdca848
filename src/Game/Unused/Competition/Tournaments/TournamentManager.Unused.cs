/*
 * Passes the loading, downloading and parsing of division designs on to their table, whole sets by
 * Parse and single ones by ParseRow.
 */
namespace Orvane.Game.Competition.Tournaments;

public sealed partial class TournamentManager
{
    public void LoadDivisionDesigns(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadDivisionDesigns(Action<Outcome>? handler) => table.Download(handler);
    public void ParseDivisionDesigns(string xml) => table.Parse(xml);
    public void ParseDivisionDesign(string xml) => table.ParseRow(xml);
}
