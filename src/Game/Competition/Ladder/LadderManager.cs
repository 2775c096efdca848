using Orvane.Game.Net.Account;

namespace Orvane.Game.Competition.Ladder;

/// <summary>Where the player stands among all, and who stands at the top.</summary>
public sealed class LadderManager : SingletonManager<LadderManager>
{
    public int totalUsers, totalActiveUsers;

    /// <summary>What the player had when they got that rank.</summary>
    private int rankedTrophies;

    private List<OvUser> topUsers = [], topUsersSeasonal = [];

    protected override string ServiceName => nameof(UserManager);

    /// <summary>By the server's clock.</summary>
    public DateTime lastPlayerRankUpdateTime { get; private set; }

    /// <summary>The player has a rank that is less than an hour old, and the trophies for which they got it.</summary>
    public bool PlayerRankingsUpdated => My.User.UserRanking > 0 && My.User.Trophy == rankedTrophies
        && My.Now - lastPlayerRankUpdateTime < TimeSpan.FromHours(1);

    public void GetPlayerRankings(Action<Outcome>? del) =>
        Send(Request.Get("/LadderService/FindUserRanking").Authorized(), del, reply =>
        {
            if (reply.Find<OvUserRanking>() is not { } ranking) return;
            My.User.UserRanking = ranking.Ranking;
            totalUsers = ranking.TotalUsers;
            totalActiveUsers = ranking.TotalActiveUsers;
            lastPlayerRankUpdateTime = My.Now;
            rankedTrophies = My.User.Trophy;
        });

    /// <summary>The rank as a line to show, also while there is none. After a start it is known before the number of captains.</summary>
    public string GetPlayerRankingText()
    {
        if (My.User.UserRanking < 1 || totalUsers < 1) return "Rank: Updating...".Translate();
        double share = totalActiveUsers == 0 ? 1 : Math.Clamp(Math.Round(100.0 * My.User.UserRanking / totalActiveUsers), 1, 100);
        (string side, double shown) = share < 50 ? ("Top", share) : ("Bottom", 101 - share);
        return "Rank: {0} of {1} ({2} {3}% of active)".Translate(My.User.UserRanking, totalUsers.ToFormattedString(), side.Translate(),
            shown);
    }

    public void DownloadPlayerLeaderboards(int highest, int lowest, Action<Outcome>? endAction) =>
        Send(Request.Get("/LadderService/ListUsersByRanking").With("from", highest).With("to", lowest).Authorized(),
            endAction, reply => topUsers = reply.All<OvUser>(), "ListUsersByRanking");

    public void DownloadPlayerLeaderboardsSeasonal(int from, int to, Action<Outcome>? endAction) =>
        Send(Request.Get("/LadderService/ListUsersByChampionshipScoreRanking").With("from", from).With("to", to).Authorized(),
            endAction, reply => topUsersSeasonal = reply.All<OvUser>(), "ListUsersByChampionshipScoreRanking");

    public List<OvUser> GetTopUsers() => [.. topUsers];
    public List<OvUser> GetTopUsersSeasonal() => [.. topUsersSeasonal];
}
