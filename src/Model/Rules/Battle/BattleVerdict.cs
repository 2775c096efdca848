using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Battle;

/// <summary>How a battle ended. Hulls are in whole points.</summary>
public sealed record BattleVerdict(OutcomeType Outcome, int EndFrame, double AttackingHp, double DefendingHp)
{
    /// <summary>All that was counted; none of a battle that nobody could judge.</summary>
    public BattleReport? Report { get; init; }

    /// <summary>What the attacking ship has used up, by the ids of its stacks.</summary>
    public IReadOnlyDictionary<int, int> UsedItems { get; init; } = new Dictionary<int, int>();

    /// <summary>The charges that its rooms have used up, by their ids.</summary>
    public IReadOnlyDictionary<int, int> UsedCharges { get; init; } = new Dictionary<int, int>();

    /// <summary>The ship's modules that work no more.</summary>
    public IReadOnlyList<(int RoomId, int ItemId)> SpentModules { get; init; } = [];

    /// <summary>The ids of all who were knocked out, on both ships.</summary>
    public IReadOnlySet<int> Fallen { get; init; } = new HashSet<int>();

    /// <summary>
    /// The verdict with all that the battle's report counts. The report learns how it ended: most tasks ask for a victory.
    /// </summary>
    public BattleVerdict With(BattleReport report)
    {
        report.battleOutcome = Outcome;
        report.lastFrame = EndFrame;
        BattleReport.ShipReport own = report.attackingShipReport;
        return this with
        {
            Report = report,
            UsedItems = own.itemReports.Values.ToDictionary(item => item.itemId, item => item.quantityUsed),
            UsedCharges = own.roomReports.Values.ToDictionary(room => room.roomId, room => room.chargesUsed),
            SpentModules =
                [.. own.moduleReports.Values.Where(module => module.isDestroyed).Select(module => (module.roomId, module.itemId))],
            Fallen = own.characterReports.Values.Concat(report.defendingShipReport.characterReports.Values).Where(member => member.isDead)
                .Select(member => member.characterId).ToHashSet(),
        };
    }
}
