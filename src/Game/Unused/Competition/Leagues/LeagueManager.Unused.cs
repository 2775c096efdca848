namespace Orvane.Game.Competition.Leagues;

public sealed partial class LeagueManager
{
    public void LoadLeagues(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadLeagues(Action<Outcome>? handler) => table.Download(handler);

    public List<OvLeague> GetLeagueList() => [.. leagueList];
}
