/*
 * Fills a list row with one pass level: its experience, the free reward and the paid one.
 */
namespace Orvane.Game.Regional.LiveOps.Pass;

public sealed class PassLevelRow : ListRow<PassLevel>
{
    private Text titleText = null!;
    private PassRewardCell regularRewardItem = null!, specialRewardItem = null!;

    protected override void Fill(PassLevel level)
    {
        titleText.Value = $"{level.Exp}";
        regularRewardItem.Show(level.Free, null);
        // A level may have no paid reward; its cell is then hidden and left unfilled.
        specialRewardItem.Object.Active = level.Paid != null;
        if (level.Paid != null) specialRewardItem.Show(level.Paid, null);
    }
}
