using System.Globalization;
using Orvane.Model.Rules.Battle;
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;

namespace Orvane.Model.Shared.BattleReports;

/// <summary>
/// What happened in one battle, counted. Hit points are in hundredths, durations
/// in battle frames; on the way to the server each name is one letter.
/// </summary>
[NoSync]
public sealed partial class BattleReport : BattleStatistics
{
    [Key("a")] public ShipReport attackingShipReport { get; set; } = new();
    [Key("b")] public ShipReport defendingShipReport { get; set; } = new();

    public override ShipReport ReportForContext(ReportContext context) =>
        context == ReportContext.AttackingShip ? attackingShipReport : defendingShipReport;

    /// <summary>For the tasks of a captain who has defended: they ask about the attacking ship, and whether it has won.</summary>
    public BattleReport SeenByDefender() => new()
    {
        attackingShipReport = defendingShipReport,
        defendingShipReport = attackingShipReport,
        battleOutcome = battleOutcome.SeenByDefender(),
        lastFrame = lastFrame,
    };

    public ShipReport? GetShipReport(int shipId) => attackingShipReport.shipId == shipId ? attackingShipReport
        : defendingShipReport.shipId == shipId ? defendingShipReport : null;

    public ShipReport.RoomReport? GetRoomReport(int shipId, int roomId) => ReportOf(shipId).roomReports.GetValueOrDefault(roomId);
    public ShipReport.CharacterReport? GetCharacterReport(int shipId, int characterId) =>
        ReportOf(shipId).characterReports.GetValueOrDefault(characterId);
    public ShipReport.ItemReport? GetItemReportByItemId(int shipId, int itemId) => ReportOf(shipId).itemReports.GetValueOrDefault(itemId);

    public void LogWinItems(int itemDesignId, int quantity) => Log(winItems, itemDesignId, quantity);

    public void LogLoseItems(int itemDesignId, int quantity) => Log(loseItems, itemDesignId, quantity);

    private static void Log(Dictionary<string, long> items, int itemDesignId, int quantity)
    {
        string key = itemDesignId.ToString(CultureInfo.InvariantCulture);
        items[key] = items.GetValueOrDefault(key) + quantity;
    }

    private ShipReport ReportOf(int shipId) => attackingShipReport.shipId == shipId ? attackingShipReport : defendingShipReport;
}
