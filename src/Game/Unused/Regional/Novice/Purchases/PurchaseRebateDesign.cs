/*
 * Finds a day's icon; day is an index from 0 into IconSpriteIDs.
 */
namespace Orvane.Game.Regional.Novice.Purchases;

public sealed partial class PurchaseRebateDesign
{
    public SpriteDesign? GetSpriteDesignByDay(int day) =>
        SpriteManager.Instance.GetSpriteById(IconSpriteIDs.ElementAtOrDefault(day).ToNumber());
}
