namespace Orvane.Model.Shared.Records;

[Wire("ProductKeyDesigns")]
public sealed class ProductKeyDesignContainer : DesignAbstractContainer<ProductKeyDesignContainer, ProductKeyDesign>;
