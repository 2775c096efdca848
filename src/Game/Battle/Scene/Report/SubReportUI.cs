namespace Orvane.Game.Battle.Scene.Report;

/// <summary>Somebody's part in the battle: the longer the bar, the larger.</summary>
public sealed class SubReportUI : ListRow<ReportLine>
{
    private static readonly Color gone = new(1, 0.5f, 0.5f);

    private Image picture = null!, amountBar = null!;
    private Text titleText = null!, infoText = null!;

    protected override void Fill(ReportLine record)
    {
        picture.SetPicture(record.Sprite ?? SpriteManager.GetSpriteByKey(record.Picture));
        picture.Color = record.IsOut ? gone : Color.White;
        titleText.Value = record.Name;
        amountBar.FillAmount = Ratio.Of(record.Amount, record.Most);
        infoText.Value = record.Amount.Written("0.#");
    }
}
