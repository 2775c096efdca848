namespace Orvane.Game.Visuals.Widgets.Bars;

/// <summary>
/// A value with its name and bar, and what a change adds or takes. Lists fill it with a <see cref="StatLine"/>; where the template has
/// the name already, <see cref="Show(string, double, double)"/> does.
/// </summary>
public sealed class AttributeMenuItem : ListRow<StatLine>
{
    public Text titleText = null!, barText = null!;
    public Image barFrame = null!, currentBar = null!, upgradeBar = null!;
    public SceneObject? upgradePanel;
    public Image? upgradeIcon;
    public Text? upgradeText;

    private static readonly Color better = ColorHelper.Lime, worse = ColorHelper.Red;

    /// <param name="behind">What the longer bar behind it shows.</param>
    public void Show(string words, double share, double behind = 0)
    {
        barText.Value = words;
        currentBar.FillAmount = Part(share);
        upgradeBar.FillAmount = Part(behind);

        static float Part(double value) => double.IsFinite(value) ? (float)Math.Clamp(value, 0, 1) : 0;
    }

    /// <summary>The bar behind is green for a gain and red for a loss.</summary>
    public void MarkBehind(bool isWorse) => upgradeBar.SetImageSprite(SpriteManager.GetSpriteByKey(isWorse ? "statusBarHP" : "upgradeBar"),
        nativeSize: false, ImageMode.Sliced, isBar: true);

    protected override void Fill(StatLine record)
    {
        titleText.Value = record.Title;
        Show(record.Words, record.Share ?? 0, record.ShareBehind);
        barText.Color = record.Ink ?? Color.White;
        barFrame.Object.Active = record.Share != null;
        upgradePanel?.Active = record.Change != null;
        if (record.Change != null) TellChange(record.Change, record.IsBetter);
    }

    private void TellChange(string change, bool? isBetter)
    {
        bool isWorse = isBetter == false;
        MarkBehind(isWorse);
        upgradeIcon?.ShowAny(isBetter == null ? null : SpriteManager.GetSpriteByKey(isWorse ? "LevelDown_icon" : "characterLevelUpSign"));
        upgradeText?.Value = change;
        upgradeText?.Color = isBetter == null ? Color.White : isWorse ? worse : better;
    }
}
