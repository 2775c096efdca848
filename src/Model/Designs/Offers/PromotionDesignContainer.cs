/*
 * Holds the store's offers under their wire name, with promotionDesigns reading Records.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("PromotionDesigns")]
public sealed class PromotionDesignContainer : DesignAbstractContainer<PromotionDesignContainer, OvPromotionDesign>
{
    public List<OvPromotionDesign> promotionDesigns => Records;
}
