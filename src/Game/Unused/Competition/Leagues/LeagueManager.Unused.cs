/*
 * Passes the loading, downloading and parsing of leagues on to their table.
 */
namespace Orvane.Game.Competition.Leagues;

public sealed partial class LeagueManager
{
    public void LoadLeagues(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadLeagues(Action<Outcome>? handler) => table.Download(handler);
    public void ParseLeagues(string xml) => table.Parse(xml);
    public void ParseLeague(string xml) => table.ParseRow(xml);

    /// <summary>
    /// A new list, so callers can reorder it without touching leagueList.
    /// </summary>
    public List<OvLeague> GetLeagueList() => [.. leagueList];
}
