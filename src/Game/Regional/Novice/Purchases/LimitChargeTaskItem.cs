using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>A reward for purchases or for ridudiv that were spent.</summary>
/// <param name="Hint">What is missing until the player gets it.</param>
/// <param name="State">2 when it waits, 3 when the player has it.</param>
/// <param name="Argument">What the server calls it.</param>
public sealed record RewardTier(string Title, string Hint, int State, OvResourceGroup[] Rewards, string Argument);

public sealed class LimitChargeTaskItem : ListRow<RewardTier>
{
    private const int Waits = 2, Had = 3;

    private Text titleText = null!, DescText = null!;
    private RewardCells rewardTrans = null!;
    private SceneObject Received = null!, CanReceived = null!;

    protected override void Fill(RewardTier tier)
    {
        titleText.Value = tier.Title;
        DescText.Value = tier.State is Waits or Had ? "" : tier.Hint;
        rewardTrans.frameSpriteId = tier.State is Waits or Had ? SpriteManager.GetSpriteByKey("BankItemFrame_Yellow")!.SpriteId : 0;
        rewardTrans.Show(tier.Rewards, _ => tier.State == Had);
        CanReceived.Active = tier.State == Waits;
        Received.Active = tier.State == Had;
    }
}
