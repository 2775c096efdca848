/*
 * Shows one prize as a picture and a text, both worked out beforehand by the scene controller that
 * switches it on.
 */
namespace Orvane.Game.Competition.Tournaments;

/// <summary>A prize of a tournament.</summary>
public sealed class TournamentRewardItem : Component
{
    private Image iconImage = null!;
    private Text rewardValueText = null!;

    public void SetReward(SpriteDesign? sprite, string value)
    {
        iconImage.SetPicture(sprite);
        rewardValueText.Value = value;
    }
}
