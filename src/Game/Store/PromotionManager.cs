namespace Orvane.Game.Store;

/// <summary>The offers of the store, and the memberships among them.</summary>
public sealed partial class PromotionManager : DesignManager<PromotionManager>
{
    /// <summary>The player's membership; none without one.</summary>
    public OvPromotionDesign? GetCurrentVipLevel() => Pending.Noted<OvPromotionDesign?>(null);

    /// <summary>Valid or not.</summary>
    public OvPromotionDesign? GetPromotionDesignByID(int promotionDesignId) => Pending.Noted<OvPromotionDesign?>(null);
}
