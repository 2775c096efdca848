/*
 * Draws one day of the rebate from a RebateDay, which PurchaseRebatePanel makes for each entry of
 * the chosen row.
 */
using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What comes back on a day, counted from 0.</summary>
public sealed record RebateDay(int Day, OvResourceGroup[] Rewards, bool IsReceived);

public sealed class RebateItem : ListRow<RebateDay>
{
    private Text bankRibbonText = null!, titleText = null!;
    private RewardCells promoContent = null!;
    private SceneObject mask = null!;

    protected override void Fill(RebateDay day)
    {
        bankRibbonText.Value = "第{0}天".Translate(day.Day + 1);
        promoContent.Show(day.Rewards);
        // Of several ridudiv rewards the last gives the title; without one the title is emptied.
        OvResourceGroup? ridudiv = Array.FindLast(day.Rewards, static reward => reward.resourceType == CurrencyType.Ridudiv);
        titleText.Value = ridudiv == null ? "" : "{0}星币".Translate(ridudiv.quantity);
        mask.Active = day.IsReceived;
    }
}
