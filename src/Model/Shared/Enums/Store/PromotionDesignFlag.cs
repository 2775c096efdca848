/*
 * Combines a promotion's display and purchase rules as bits; ShowSplash with SinglePurchase is 1 +
 * 8 = 9.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum PromotionDesignFlag
{
    None,
    ShowSplash = 1 << 0,
    ShowBadge = 1 << 1,
    Stacks = 1 << 2,
    SinglePurchase = 1 << 3,
    SinglePurchasePerDay = 1 << 4,
    IsLateSeasonPromotion = 1 << 5,
}
