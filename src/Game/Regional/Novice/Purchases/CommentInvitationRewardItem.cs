/*
 * Pairs a reward with whether the player has it and draws the pair as a row with name, amount,
 * picture and a mark once received. IsReceived is fixed when the record is made, so a change needs
 * new records in the list.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>Part of the thanks for a word about the game.</summary>
public sealed record CommentReward(OvResourceGroup Reward, bool IsReceived);

public sealed class CommentInvitationRewardItem : ListRow<CommentReward>
{
    private Text m_NumText = null!;
    private Image m_RewardImage = null!;
    private SceneObject m_ReceivedImage = null!;

    public void ShowInfo() => InfoCards.ShowInformationOfObjectTypeCurrency(Record.Reward);

    protected override void Fill(CommentReward thanks)
    {
        m_NumText.Value = $"{thanks.Reward.GetRewardName()} x{thanks.Reward.quantity.ToAmountString()}";
        m_RewardImage.SetImageSprite(thanks.Reward.GetSpriteForReward(), nativeSize: false);
        m_ReceivedImage.Active = thanks.IsReceived;
    }
}
