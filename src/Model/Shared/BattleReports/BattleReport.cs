using Orvane.Model.Shared.Enums;
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;

namespace Orvane.Model.Shared.BattleReports;

/// <summary>What happened in one battle, counted. Hit points are in hundredths, durations in battle frames; on the way to the server each name is one letter.</summary>
public sealed partial class BattleReport
{
    /// <summary>Which ship a question is about. <see cref="None"/> means the defender, too.</summary>
    public enum ReportContext
    {
        None,
        AttackingShip,
        DefendingShip,
    }

    [Key("a")] public ShipReport attackingShipReport { get; set; } = new();
    [Key("b")] public ShipReport defendingShipReport { get; set; } = new();

    /// <summary>What the attacker won, by item design.</summary>
    [Key("c")] public Dictionary<string, long> winItems { get; set; } = [];

    /// <summary>What the attacker lost, by item design.</summary>
    [Key("d")] public Dictionary<string, long> loseItems { get; set; } = [];

    [Key("e")] public OutcomeType battleOutcome { get; set; }
    [Key("f")] public int lastFrame { get; set; }

    public ShipReport ReportForContext(ReportContext context) => context == ReportContext.AttackingShip ? attackingShipReport : defendingShipReport;
}
