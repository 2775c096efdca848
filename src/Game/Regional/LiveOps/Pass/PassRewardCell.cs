/*
 * Shows one pass reward and answers a tap on it. Fill turns the record into icons, and the tap
 * handler reads availableIcon back to decide whether the reward can be taken, so that icon's state
 * is more than decoration.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Regional.LiveOps.Pass;

/// <summary>The cell of such a reward. A tap takes it, or tells what it is.</summary>
public sealed class PassRewardCell : ListRow<PassReward>
{
    private Image itemIcon = null!;
    private Text numberText = null!;
    private SceneObject availableIcon = null!, maskIcon = null!, lockedIcon = null!;

    public void OnClickItemButton()
    {
        // A taken reward that had a Take action ignores the tap; one without Take still shows its
        // information.
        if (availableIcon.Active) Record.Take?.Invoke();
        else if (!Record.IsTaken || Record.Take == null) InfoCards.ShowInformationOfObjectTypeCurrency(Record.Reward);
    }

    protected override void Fill(PassReward cell)
    {
        itemIcon.SetPicture(cell.Reward?.GetSpriteForReward());
        numberText.Value = cell.Reward == null ? "" : cell.Reward.quantity.ToAmountString();
        maskIcon.Active = cell.IsTaken;
        availableIcon.Active = cell is { IsOpen: true, IsTaken: false, Take: not null };
        lockedIcon.Active = !cell.IsOpen;
    }
}
