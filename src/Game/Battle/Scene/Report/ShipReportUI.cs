using ShipReport = Orvane.Model.Shared.BattleReports.BattleReport.ShipReport;

namespace Orvane.Game.Battle.Scene.Report;

/// <summary>One ship's side of the report.</summary>
public sealed class ShipReportUI : Component
{
    private Text shipReportTitleText = null!;
    private ScrollList container = null!;

    public void InitializeShipReport(ShipReport shipReport, ShipReport other)
    {
        shipReportTitleText.Value = shipReport.shipName.WithoutMarks();
        container.Show(ShipReportLines.Of(shipReport, other));
    }
}
