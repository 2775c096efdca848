/*
 * Finds single entries in a ship's report, with null for a missing one.
 */
namespace Orvane.Model.Shared.BattleReports;

public sealed partial class BattleReport
{
    /// <summary>
    /// Searches the values, as the dictionary isn't keyed by design; the first match wins.
    /// </summary>
    public ShipReport.ItemReport? GetItemReportByItemDesignId(int shipId, int itemDesignId) =>
        ReportOf(shipId).itemReports.Values.FirstOrDefault(item => item.itemDesignId == itemDesignId);

    public ShipReport.CraftReport? GetCraftReport(int shipId, int craftId) => ReportOf(shipId).craftReports.GetValueOrDefault(craftId);
}
