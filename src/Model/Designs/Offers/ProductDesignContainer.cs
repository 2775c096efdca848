/*
 * Holds the product designs under the wire name ProductDesigns, through the base class.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("ProductDesigns")]
public sealed class ProductDesignContainer : DesignAbstractContainer<ProductDesignContainer, ProductDesign>;
