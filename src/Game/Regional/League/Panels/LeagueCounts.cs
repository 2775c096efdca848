namespace Orvane.Game.Regional.League.Panels;

/// <summary>How somebody has fought in one of the league's games.</summary>
public readonly record struct LeagueCounts(int Attacks, int AttackWins, int Defences, int DefenceWins, int Draws)
{
    public static LeagueCounts Of(ChinaLeagueMainUserInfo? user) => user == null ? default
        : new(user.AttackCount, user.AttackWinCount, user.DefendCount, user.DefendWinCount, user.AttackDrawCount + user.DefendDrawCount);

    public static LeagueCounts Of(ChinaLeagueBrawlUserInfoDesign? user) => user == null ? default
        : new(user.AttackCount, user.AttackWinCount, user.DefendCount, user.DefendWinCount, user.AttackDrawCount + user.DefendDrawCount);
}
