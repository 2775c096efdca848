namespace Orvane.Game.Battle.Scene.Report;

/// <summary>One ship's side of the report. Its headings unfold.</summary>
public sealed class ShipReportUI : Component
{
    private Text shipReportTitleText = null!;
    private ScrollList container = null!;

    public void InitializeShipReport(BattleReport.ShipReport shipReport)
    {
        ReportBlock ship = ShipReportBlocks.Of(shipReport);
        shipReportTitleText.Value = ship.Title;
        Show(ship);
    }

    private void Show(ReportBlock ship) => container.Show(ship.Lines(), line =>
    {
        if (line.Block is not { } block) return;
        SoundManager.Click();
        block.IsOpen = !block.IsOpen;
        Show(ship);
    });
}
