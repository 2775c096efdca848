namespace Orvane.Game.Competition.Starlog;

/// <summary>A past battle as a log shows it. In some logs only trophies count, and a lost attack can have brought some.</summary>
public sealed record StarlogEntry(OvBattle Battle, bool ShowsButtons, bool ShowsTime, bool ShowsTrophiesOnly, bool HasDefeatWins)
{
    /// <summary>The server can still judge a battle otherwise, which makes it another entry.</summary>
    public OutcomeType Outcome { get; } = Battle.OutcomeType;

    /// <summary>In the regional league a battle changes the player's place, and only who was attacked watches it again.</summary>
    public bool IsOfRegionalLeague { get; init; }

    /// <summary>What a log tells of: battles that are judged and can be watched.</summary>
    public static StarlogEntry[] Of(IEnumerable<OvBattle> battles) => [.. battles
        .Where(static battle => battle is { ReplayAvailable: true, BattleType: not BattleType.Friendly,
            OutcomeType: not (OutcomeType.Waiting or OutcomeType.Processing) })
        .Select(static battle => new StarlogEntry(battle, ShowsButtons: true, ShowsTime: true, ShowsTrophiesOnly: false,
            HasDefeatWins: battle.LeagueType == LeagueType.Legendary))];
}
