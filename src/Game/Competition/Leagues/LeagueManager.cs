using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Leagues;

/// <summary>The trophy leagues. Each begins at a number of trophies.</summary>
public sealed partial class LeagueManager : DesignManager<LeagueManager>
{
    private readonly DesignTable<OvLeague> table;

    public LeagueManager() => table = Table("Leagues", LeagueContainer.LoadFromText, all => all.LeagueContainer, league => league.LeagueId);

    protected override string ServiceName => nameof(UserManager);

    /// <summary>The table itself, for those who only look.</summary>
    public IReadOnlyList<OvLeague> Leagues => leagueList;

    private List<OvLeague> leagueList => table.Rows;

    public OvLeague? GetLeagueById(int leagueId) => table.Find(leagueId);

    /// <summary>The highest league for so many trophies, or the table's first one. Null only while there is no table.</summary>
    public OvLeague? GetLeagueForTrophyCount(int trophies) => leagueList.ForTrophies(trophies);

    /// <summary>The league above; the last one of the table where several begin at the same trophies.</summary>
    public OvLeague? GetNextLeagueFromLeague(OvLeague fromLeague) =>
        leagueList.AsEnumerable().Reverse().Where(league => league.MinTrophy > fromLeague.MinTrophy).MinBy(league => league.MinTrophy);

    /// <summary>The league below.</summary>
    public OvLeague? GetBehindLeagueFromLeague(OvLeague fromLeague) =>
        leagueList.FindAll(league => league.MinTrophy < fromLeague.MinTrophy).MaxBy(league => league.MinTrophy);

    public void CollectDailyLegendaryRewards(Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/CollectDailyLegendaryRewards").Signed("clientDateTime accessToken key"), endAction);

    public void OptOutLegendaryLeague(Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/OptOutLegendaryLeague").Signed("clientDateTime accessToken key"),
            endAction ?? AlertController.ShowFailure);
}
