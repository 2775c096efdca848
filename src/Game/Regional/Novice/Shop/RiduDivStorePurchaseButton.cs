
namespace Orvane.Game.Regional.Novice.Shop;

/// <summary>Sells an item of the day's shop.</summary>
public sealed class RiduDivStorePurchaseButton : Component
{
    /// <summary>Runs on a touch, before anything is asked.</summary>
    public Action<RiduDivStoreItem>? buttonAction;

    public Action<RiduDivStoreItem>? successAction;
    public Action<Outcome>? failAction;

    public void SetPromotionDesign(RiduDivStoreItem item) => Pending.Note();
    public void UpdateUI(SpriteDesign? promoCellSprite) => Pending.Note();
}
