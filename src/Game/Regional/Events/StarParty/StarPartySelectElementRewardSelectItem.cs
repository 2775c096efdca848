/*
 * Draws one reward in a list: its sprite, then its name and quantity set into a translated
 * pattern, "{0}x{1}" when untranslated.
 */
namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>A reward that the player can pick.</summary>
public sealed class StarPartySelectElementRewardSelectItem : ListRow<OvResourceGroup>
{
    private Image rewardIcon = null!;
    private Text nameText = null!;

    protected override void Fill(OvResourceGroup reward)
    {
        rewardIcon.SetPicture(reward.GetSpriteForReward());
        nameText.Value = "{0}x{1}".Translate(reward.GetRewardName(), reward.quantity);
    }
}
