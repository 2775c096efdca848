using Orvane.Model.Records.Account;

namespace Orvane.LocalServer;

/// <summary>Who stands where among all captains.</summary>
internal static class LadderAnswers
{
    [Serves("/LadderService/FindUserRanking")]
    private static Reply FindRanking(Player player)
    {
        OvUser own = player.Get<OvUser>();
        OvUser[] all = [.. People.All(player.World)];
        int ranking = RankOf(own, all);
        if (own.UserRanking != ranking)
        {
            own.UserRanking = ranking;
            player.Save(own);
        }
        return new Reply().With("Ranking", ranking).With("TotalUsers", all.Length)
            .With("TotalActiveUsers", all.Count(user => People.IsActive(user, player.Now))).With("LastCachedTime", player.Now);
    }

    /// <summary>The captain's place on the board, from 1. Of two with as many trophies, the one who was there first stands above.</summary>
    public static int RankOf(OvUser captain, IEnumerable<OvUser> all) =>
        all.Count(user => user.Trophy > captain.Trophy || user.Trophy == captain.Trophy && user.Id < captain.Id) + 1;

    [Serves("/LadderService/ListUsersByRanking")]
    private static Reply ListByTrophies(World world, int from, int to) => List(world, from, to, static user => user.Trophy);

    [Serves("/LadderService/ListUsersByChampionshipScoreRanking")]
    private static Reply ListByScore(World world, int from, int to)
    {
        Dictionary<int, int> stars = People.All(world).ToDictionary(static user => user.Id, user => YearStars.Of(world, user));
        return List(world, from, to, user => stars[user.Id], static (user, ofYear) => user.ChampionshipScore = ofYear);
    }

    /// <summary>Places count from 1.</summary>
    private static Reply List(World world, int from, int to, Func<OvUser, int> value, Action<OvUser, int>? show = null)
    {
        int first = Math.Max(from, 1);
        // Before the first finals of a year nobody has any stars.
        OvUser[] shown = [.. People.All(world).OrderByDescending(value).ThenByDescending(static user => user.Trophy)
            .ThenBy(static user => user.Id).Page(first - 1, to - first + 1).Select(user => user.Copy())];
        for (int i = 0; i < shown.Length; i++)
        {
            shown[i].UserRanking = first + i;
            show?.Invoke(shown[i], value(shown[i]));
        }
        return new Reply().With("Users", shown);
    }
}
