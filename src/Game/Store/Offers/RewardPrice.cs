namespace Orvane.Game.Store.Offers;

/// <summary>What the player pays for a prize of the reward shop.</summary>
public static class RewardPrice
{
    private static int Discount => PromotionManager.Instance.GetCurrentVipLevel()?.RewardStoreDiscountPercentage ?? 0;

    extension(RewardDesign design)
    {
        public int OwnPrice => design.PriceFor(Discount);

        /// <summary>Names the discount where the price is lower for it.</summary>
        public string OwnPriceText =>
            design.OwnPrice == design.PriceFor(0) ? design.OwnPrice.ToWholeString()
            : $"<color=yellow>{design.OwnPrice.ToWholeString()} <size=8>({"{0}% off".Translate(Discount)})</size></color>";
    }
}
