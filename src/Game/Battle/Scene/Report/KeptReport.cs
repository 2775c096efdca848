namespace Orvane.Game.Battle.Scene.Report;

/// <summary>A report with its lines as the reader has left them: what was open is open when they come back.</summary>
public sealed class KeptReport(BattleReport report)
{
    public BattleReport Report => report;
    public ReportLine[] AttackersLines { get; } = ShipReportLines.Of(report.attackingShipReport, report.defendingShipReport);
    public ReportLine[] DefendersLines { get; } = ShipReportLines.Of(report.defendingShipReport, report.attackingShipReport);
}
