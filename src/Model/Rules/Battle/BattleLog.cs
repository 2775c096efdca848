using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

/// <summary>How far back a captain's log reaches.</summary>
public static class BattleLog
{
    /// <summary>So many of their own battles of each kind the server keeps, and as many in which they were attacked.</summary>
    public const int Kept = 50;

    /// <summary>No log has more battles against captains than these.</summary>
    public const int Longest = 4 * Kept;

    /// <summary>Captains of the highest league, and who fights for points, can look back so far, whatever they have fought since.</summary>
    public static bool IsToldByDay(this OvBattle battle, DateTime now, Setting setting) =>
        (battle.LeagueType == LeagueType.Legendary || battle.BattleType == BattleType.NewLeagueBrawl)
        && battle.BattleDate >= FirstDay(now, setting);

    public static DateTime FirstDay(DateTime now, Setting setting) => now.Date.AddDays(-setting.PurgePeriod);
}
