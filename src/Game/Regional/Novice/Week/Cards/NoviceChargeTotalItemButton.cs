/*
 * Shows the sum of a purchase tier in yuan and how the player stands in it, going by the state
 * that NoviceActivityManager copies into the tier from the server's answers.
 */
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Week.Cards;

/// <summary>The reward for purchases of a certain sum.</summary>
public sealed class NoviceChargeTotalItemButton : ActivityCell<ChargeTotalDesign>
{
    private Text stateText = null!;

    protected override void Fill(ChargeTotalDesign tier)
    {
        base.Fill(tier);
        subtitleText.Value = Till.InYuan(tier.PurchaseGear.ToNumber());
        lockIcon.Active = tier.state == (int)RewardState.Taken;
        // Any state other than Ready and Taken reads as not reached.
        stateText.Value = ((RewardState)tier.state switch
        {
            RewardState.Ready => "可领取",
            RewardState.Taken => "已领取",
            _ => "未达成",
        }).Translate();
    }
}
