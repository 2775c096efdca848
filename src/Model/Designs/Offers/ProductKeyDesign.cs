/*
 * Ties a product key to its price, kept as a whole number.
 */
namespace Orvane.Model.Designs.Offers;

/// <summary>What a product costs.</summary>
public sealed class ProductKeyDesign : OvObject
{
    [Wire] public int ProductKeyDesignId { get; set; }
    [Wire] public string ProductKey { get; set; } = "";
    [Wire] public int Price { get; set; }
}
