/*
 * Fills a list row with one rung of the pass: title, experience, the free reward and the paid one.
 */
namespace Orvane.Game.Regional.LiveOps.Pass;

/// <summary>A level of the pass.</summary>
public sealed class PassRungItem : ListRow<PassRung>
{
    private Text nameText = null!, titleText = null!;
    private PassRewardItem regularRewardItem = null!, specialRewardItem = null!;

    protected override void Fill(PassRung rung)
    {
        nameText.Value = rung.Title;
        titleText.Value = $"{rung.Exp}";
        regularRewardItem.Show(rung.Free, null);
        // Set both ways, so a refill with a paid reward shows a hidden cell again.
        specialRewardItem.Object.Active = rung.Paid != null;
        if (rung.Paid != null) specialRewardItem.Show(rung.Paid, null);
    }
}
