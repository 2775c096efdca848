namespace Orvane.Model.Shared.Records;

[Wire("ProductDesigns")]
public sealed class ProductDesignContainer : DesignAbstractContainer<ProductDesignContainer, ProductDesign>;
