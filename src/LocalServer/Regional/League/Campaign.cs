using Orvane.Model.Records.League;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What a player has done in a season of a game of the regional league. That of no game holds what belongs to the whole league.
/// </summary>
public sealed class Campaign : OvObject
{
    [Wire] public int CampaignId { get; set; }
    [Wire] public ChinaLeagueGameType GameType { get; set; }
    [Wire] public int Season { get; set; }
    [Wire] public DateTime JoinDate { get; set; }
    [Wire] public int AttackCount { get; set; }
    [Wire] public int AttackWinCount { get; set; }
    [Wire] public int AttackDrawCount { get; set; }
    [Wire] public int DefendCount { get; set; }
    [Wire] public int DefendWinCount { get; set; }
    [Wire] public int DefendDrawCount { get; set; }

    /// <summary>The highest arena that they have held; 0 before the first one.</summary>
    [Wire] public int TopRanking { get; set; }

    /// <summary>How many arcs were spent on challenges.</summary>
    [Wire] public int Arcs { get; set; }

    [Wire] public int Score { get; set; }
    [Wire] public int RebornTimes { get; set; }

    /// <summary>Arenas where they have won.</summary>
    [Wire] public List<int> WonArenaIds { get; set; } = [];

    // Rewards that they have taken, days whose supplies they have, and goods that they have bought, each as often as that.
    [Wire] public List<int> TakenArenaIds { get; set; } = [];
    [Wire] public List<int> TakenStageIds { get; set; } = [];
    [Wire] public List<int> SuppliedDays { get; set; } = [];
    [Wire] public List<int> BoughtStoreItemIds { get; set; } = [];

    /// <summary>For each of <see cref="SuppliedDays"/>, the level of the ship that its supplies came for.</summary>
    [Wire] public List<int> SuppliedLevels { get; set; } = [];

    [Wire] public DateTime LastGiftDate { get; set; }

    /// <summary>The season is over, and its prizes are with the player.</summary>
    [Wire] public bool IsSettled { get; set; }

    public float WinRate => AttackCount + DefendCount == 0 ? 0 : (float)(AttackWinCount + DefendWinCount) / (AttackCount + DefendCount);

    /// <summary>Fills in how they have fought.</summary>
    public T Tell<T>(T fighter) where T : LeagueFighter
    {
        fighter.AttackCount = AttackCount;
        fighter.AttackWinCount = AttackWinCount;
        fighter.AttackDrawCount = AttackDrawCount;
        fighter.DefendCount = DefendCount;
        fighter.DefendWinCount = DefendWinCount;
        fighter.DefendDrawCount = DefendDrawCount;
        fighter.WinRate = WinRate;
        fighter.Registered = JoinDate == default ? 0 : 1;
        return fighter;
    }
}
