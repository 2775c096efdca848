namespace Orvane.Game.Battle.Scene.Report;

public sealed class SubReportUI : ListRow<ReportLine>
{
    private Text titleText = null!, infoText = null!, toggleButtonText = null!;
    private SceneObject toggleButton = null!;

    protected override void Fill(ReportLine record)
    {
        bool isHeading = record.Block != null;
        titleText.Object.Active = isHeading;
        toggleButton.Active = isHeading;
        infoText.Object.Active = !isHeading;
        titleText.Value = record.Text;
        infoText.Value = record.Text;
        toggleButtonText.Value = record.Block is { IsOpen: true } ? "Hide".Translate() : "Show".Translate();
    }
}
