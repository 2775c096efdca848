using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Ship.Figures;
using ShipReport = Orvane.Model.Shared.BattleReports.BattleReport.ShipReport;

namespace Orvane.Game.Battle.Scene.Report;

/// <summary>One ship's side of the report. Its parts begin folded.</summary>
public sealed class ShipReportUI : Component
{
    private Text shipReportTitleText = null!, shipReportInfoText = null!;
    private Image shipPicture = null!;
    private ScrollList container = null!;
    private ReportLine[] lines = [];

    public void InitializeShipReport(ShipReport shipReport, ReportLine[] shipLines)
    {
        shipReportTitleText.Value = "{0} Report".Translate(shipReport.shipName.WithoutMarks());
        shipPicture.SetPicture(Lookups.Current.Find<ShipDesign>(shipReport.shipDesignId)?.ExteriorSprite);
        ShipPaint paint = new();
        paint.Apply(BattleManager.Instance.currentBattle?.GetBattleShipForID(shipReport.shipId));
        shipPicture.Material = paint.Hull;
        shipReportInfoText.Value = ShipReportLines.Headline(shipReport);
        lines = shipLines;
        ShowLines();
    }

    private void ShowLines()
    {
        HashSet<int> open = [.. lines.Where(static line => line is { IsHeading: true, IsOpen: true }).Select(static line => line.Part)];
        container.Show(lines.Where(line => line.IsHeading || open.Contains(line.Part)).ToArray(), Toggle);
    }

    private void Toggle(ReportLine pressed)
    {
        SoundManager.Click();
        // The second half of a double click would close it again.
        Stage.Pointer.SpendClick();
        lines[pressed.Place] = pressed with { IsOpen = !pressed.IsOpen };
        ShowLines();
    }
}
