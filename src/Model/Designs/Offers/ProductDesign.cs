using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

/// <summary>What a product is called on a platform's store.</summary>
public sealed class ProductDesign : OvObject
{
    [Wire] public int ProductDesignId { get; set; }
    [Wire] public string ProductKey { get; set; } = "";
    [Wire(Strict = true)] public PlatformType PlatformType { get; set; }
    [Wire] public string PlatformProductId { get; set; } = "";
}
