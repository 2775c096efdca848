using Orvane.Game.Store;

namespace Orvane.Game.Competition.Challenges;

/// <summary>A step on a challenge's way. Nobody sees the ship before it is their turn.</summary>
public sealed class ShipChallengeProgress : ListRow<ShipChallengeStep>
{
    private Image shipImage = null!, rewardIcon = null!;
    private Text rewardQuantityText = null!;
    private SceneObject claimedIcon = null!;
    private Button rewardPanel = null!;

    protected override void Fill(ShipChallengeStep record)
    {
        shipImage.Object.Active = record.Ship != null || !record.IsRevealed;
        shipImage.SetPicture(record.IsRevealed ? record.Ship?.MiniShipSprite : SpriteManager.GetSpriteByKey("ChallengeShipUnknown"));
        rewardIcon.SetPicture(record.Reward.GetSpriteForReward());
        rewardIcon.Color = record.IsClaimed ? new(0.4f, 0.4f, 0.4f) : Color.White;
        rewardQuantityText.Value = record.Reward.quantity.ToAmountString();
        rewardPanel.Interactable = !record.IsClaimed;
        claimedIcon.Active = record.IsClaimed;
    }

    private void ShowRewardInfo() => InfoCards.ShowInfoPanel(Record.Reward);
}
