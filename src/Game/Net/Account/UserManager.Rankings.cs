namespace Orvane.Game.Net.Account;

/// <summary>Where the player stands among all, and who stands at the top.</summary>
public sealed partial class UserManager
{
    /// <summary>The lists have changed since the ladder was drawn.</summary>
    public static bool topUsersUpdateRequired
    {
        get => session.Value.TopUsersUpdateRequired;
        set => session.Value.TopUsersUpdateRequired = value;
    }

    public static bool topUsersSeasonalUpdateRequired
    {
        get => session.Value.TopUsersSeasonalUpdateRequired;
        set => session.Value.TopUsersSeasonalUpdateRequired = value;
    }

    /// <summary>The player's rank is less than an hour old.</summary>
    public bool PlayerRankingsUpdated => Pending.Noted(false);

    public void GetPlayerRankings(OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    /// <summary>The rank as a line to show.</summary>
    public string GetPlayerRankingText() => Pending.Noted("");

    /// <summary>The handler is called after a failure too; the list is empty then.</summary>
    public void DownloadPlayerLeaderboards(int highest, int lowest, CompletionHandler? completionHandler)
    {
        Pending.Note();
        completionHandler?.Invoke();
    }

    public void DownloadPlayerLeaderboardsSeasonal(int from, int to, CompletionHandler? completionHandler)
    {
        Pending.Note();
        completionHandler?.Invoke();
    }

    public List<OvUser> GetTopUsers() => Pending.Noted<List<OvUser>>([]);
    public List<OvUser> GetTopUsersSeasonal() => Pending.Noted<List<OvUser>>([]);

    public void CollectDailyLegendaryRewards(Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void OptOutLegendaryLeague(Action<OvServerMessage?, ErrorCode>? endAction) => Pending.Fail(endAction);
}
