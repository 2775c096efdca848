namespace Orvane.Game.Battle.Scene.Report;

/// <summary>A line of the report. A press anywhere on it opens or closes it.</summary>
public sealed class SubReportUI : ListRow<ReportLine>
{
    private static readonly Color gone = new(1, 0.5f, 0.5f);

    /// <summary>Of rooms, crew, modules, crafts, missiles and items.</summary>
    private static readonly string[] signs = ["DEF", "HP", "SCI", "PILOT", "WEAPON", "REPAIR"];

    private Image picture = null!, amountBar = null!;
    private Text amountText = null!, titleText = null!, infoText = null!, toggleButtonText = null!;

    protected override void Fill(ReportLine record)
    {
        picture.SetPicture(record.IsHeading ? SpriteManager.GetSpriteByKey($"Training_{signs[record.Part]}_icon") : record.Sprite);
        picture.Color = record.IsOut ? gone : Color.White;
        titleText.Value = record.Title;
        titleText.Color = record.IsHeading ? ColorHelper.Yellow : Color.White;
        amountBar.Object.Parent!.Active = record.Dealt > 0;
        amountText.Value = record.Dealt.Written("0.#");
        amountBar.FillAmount = Ratio.Of(record.Dealt, record.Most);
        toggleButtonText.Value = (record.IsOpen ? "Hide" : "Show").Translate();
        infoText.Object.Active = record.IsOpen;
        infoText.Value = record.Info;
    }
}
