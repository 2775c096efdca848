namespace Orvane.Game.Store.Offers;

/// <summary>What the player pays for a prize of the reward shop.</summary>
public static class RewardPrice
{
    private static int Discount => PromotionManager.Instance.GetCurrentVipLevel()?.RewardStoreDiscountPercentage ?? 0;

    extension(RewardDesign design)
    {
        public int OwnPrice => design.PriceFor(Discount);

        public string OwnPriceText =>
            Discount == 0 ? design.OwnPrice.ToAmountString()
            : $"<color=yellow>{design.OwnPrice.ToAmountString()} ({"{0}% off".Translate(Discount)})</color>";
    }
}
