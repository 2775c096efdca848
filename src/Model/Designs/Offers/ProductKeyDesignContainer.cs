/*
 * Holds the product prices under the wire name ProductKeyDesigns, through the base class.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("ProductKeyDesigns")]
public sealed class ProductKeyDesignContainer : DesignAbstractContainer<ProductKeyDesignContainer, ProductKeyDesign>;
