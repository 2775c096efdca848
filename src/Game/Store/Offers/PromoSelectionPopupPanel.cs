using Orvane.Game.Store.Bank;

namespace Orvane.Game.Store.Offers;

/// <summary>Lets the player pick one of several offers for a purchase that they have made.</summary>
public sealed class PromoSelectionPopupPanel : MenuPanel
{
    private ScrollList promotionListContainer = null!;

    /// <summary>What can be had once and was had is left out. The panel closes with the choice.</summary>
    public void UpdatePromotionSelections(string productId, IEnumerable<OvPromotionDesign> promotionDesigns,
        Action<OvPromotionDesign>? buttonAction) =>
        promotionListContainer.Show(promotionDesigns.Where(static offer =>
            PromotionManager.Instance.CheckPromoIsValid(offer.PromotionDesignId)).Select(offer => new BankOffer(productId, offer)
            {
                Chosen = () =>
                {
                    buttonAction?.Invoke(offer);
                    HandleClose();
                },
            }));

    protected internal override void TakeSample() =>
        UpdatePromotionSelections("sale1",
            PromotionManager.Instance.GetAllValidPromotions().Where(static offer => offer.PromotionType == PromotionType.Offer), null);
}
