using Orvane.Game.Battle.Service;
using Orvane.Game.Galaxy;
using Orvane.Game.Social;

namespace Orvane.Game.Settings.News;

/// <summary>What happened since the player was here last.</summary>
public sealed record LoginSummary
{
    private static readonly PerRun<LoginSummary?> current = new();

    public int defenseBattlesCount { get; private init; }
    public int DefeatsCount { get; private init; }
    public int totalMineralsGained { get; private init; }
    public int totalGasGained { get; private init; }
    public int MineralsLost { get; private init; }
    public int GasLost { get; private init; }
    public int TrophiesLost { get; private init; }
    public int TrophiesWon { get; private init; }
    public int totalTrainingCompletedCrews { get; private init; }
    public int totalSoldItems { get; private init; }
    public int totalMiningDronesCompleted { get; private init; }

    /// <summary>Something has happened meanwhile.</summary>
    public bool HasSummaries =>
        defenseBattlesCount > 0 || totalSoldItems > 0 || totalMiningDronesCompleted > 0 || totalTrainingCompletedCrews > 0;

    /// <summary>The summary as it was counted last.</summary>
    public static LoginSummary Current => current.Value ?? CalculateSummaries();

    public static void Forget() => current.Value = null;

    /// <summary>The galaxy's part is known only once its map is there.</summary>
    public static LoginSummary CalculateSummaries()
    {
        OvUser user = My.User;
        DateTime now = My.Now;
        DateTime lastLogin = user.PreviousLastLoginDate;
        List<OvBattle> unseenDefenseBattles = BattleManager.Instance.GetUnseenStarlogBattles()
            .FindAll(battle => battle.BattleEndDate > lastLogin);
        List<OvBattle> held = unseenDefenseBattles.FindAll(static battle => battle.OutcomeType == OutcomeType.DefenderWon);
        List<OvBattle> lost = unseenDefenseBattles.FindAll(static battle => battle.OutcomeType == OutcomeType.AttackerWon);
        return current.Value = new()
        {
            defenseBattlesCount = unseenDefenseBattles.Count,
            DefeatsCount = lost.Count,
            totalMineralsGained = held.Sum(static battle => battle.DefenderWinMineralsResult),
            totalGasGained = held.Sum(static battle => battle.DefenderWinGasResult),
            MineralsLost = lost.Sum(static battle => battle.DefenderLoseMineralsResult),
            GasLost = lost.Sum(static battle => battle.DefenderLoseGasResult),
            TrophiesLost = lost.Sum(static battle => battle.WinTrophyResult),
            TrophiesWon = held.Sum(static battle => battle.LoseTrophyResult),
            totalTrainingCompletedCrews = My.ShipIfAny?.OvMainCharacters.Count(member =>
                member.TrainingDesignId != 0 && member.TrainingEndDate < now) ?? 0,
            totalSoldItems = MessageManager.Instance.marketMessageDict.Values.Count(message =>
                message.ActivityType == ActivityType.MarketSold && message.MessageDate > lastLogin && message.ToUserId == user.Id),
            totalMiningDronesCompleted = GalaxyManager.Instance.galaxyMap?.GetAllSystemMarkers().Count(marker =>
                marker.MarkerType == MarkerType.Mining && marker.CompletionDate > lastLogin && marker.CompletionDate < now) ?? 0,
        };
    }
}
