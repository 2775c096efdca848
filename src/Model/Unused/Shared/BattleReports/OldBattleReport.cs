namespace Orvane.Model.Shared.BattleReports;

public sealed partial class OldBattleReport
{
    public ShipReport? GetShipReport(int shipId) => attackingShipReport.shipId == shipId ? attackingShipReport
        : defendingShipReport.shipId == shipId ? defendingShipReport : null;

    public ShipReport.RoomReport? GetRoomReport(int shipId, int roomId) => ReportOf(shipId).roomReports.GetValueOrDefault(roomId);
    public ShipReport.CharacterReport? GetCharacterReport(int shipId, int characterId) =>
        ReportOf(shipId).characterReports.GetValueOrDefault(characterId);
    public ShipReport.CraftReport? GetCraftReport(int shipId, int craftId) => ReportOf(shipId).craftReports.GetValueOrDefault(craftId);

    private ShipReport ReportOf(int shipId) => attackingShipReport.shipId == shipId ? attackingShipReport : defendingShipReport;
}
