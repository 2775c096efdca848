/*
 * Draws one step of a ship challenge from its ShipChallengeStep, where IsRevealed decides on ship
 * and circle and IsClaimed on prize and line; a click on the prize explains it.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Competition.Challenges;

/// <summary>A step on a challenge's way. Nobody sees the ship before it is their turn.</summary>
public sealed class ShipChallengeProgress : ListRow<ShipChallengeStep>
{
    /// <summary>Of what the player has come to.</summary>
    public Color activeColor = Color.White;

    private Image circle = null!, shipImage = null!, rewardIcon = null!, progressLine = null!;
    private Text rewardQuantityText = null!;
    private SceneObject claimedIcon = null!;
    private Button rewardPanel = null!;

    protected override void Fill(ShipChallengeStep record)
    {
        // Hidden only if a revealed step has no ship design; an unrevealed one shows the unknown
        // ship.
        shipImage.Object.Active = record.Ship != null || !record.IsRevealed;
        shipImage.SetPicture(record.IsRevealed ? record.Ship?.MiniShipSprite : SpriteManager.GetSpriteByKey("ChallengeShipUnknown"));
        circle.Color = record.IsRevealed ? activeColor : Color.White;
        progressLine.Object.Active = !record.IsLast;
        // Coloured only after the win, unlike the circle: the step whose turn it is has a coloured
        // circle but a white line onward.
        progressLine.Color = record.IsClaimed ? activeColor : Color.White;
        rewardIcon.SetPicture(SpriteManager.GetSpriteByKey(record.IsClaimed ? "ChallengeRewardClaimed" : "ChallengeReward"));
        rewardQuantityText.Value = record.Reward.quantity.ToAmountString();
        rewardPanel.Interactable = !record.IsClaimed;
        claimedIcon.Active = record.IsClaimed;
    }

    private void ShowRewardInfo() => InfoCards.ShowInfoPanel(Record.Reward);
}
