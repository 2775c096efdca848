namespace Orvane.Model.Shared.Helper;

/// <summary>The products that are sold for money. A set of them travels as bits.</summary>
public static partial class PurchaseMaskHelper
{
    private static readonly Product[] products =
    [
        new("500ridudiv", 1, "$4.99", 5, 500),
        new("1200ridudiv", 2, "$9.99", 10, 1000),
        new("2500ridudiv", 4, "$19.99", 20, 2000),
        new("6500ridudiv", 8, "$49.99", 50, 5000),
        new("14000ridudiv", 16, "$99.99", 100, 10000),
        new("sale1", 32, "$1.99", 2, 200),
        new("sale2", 64, "$4.99", 5, 500),
        new("sale3", 128, "$9.99", 10, 1000),
        new("sale4", 256, "$19.99", 20, 2000),
        new("sale5", 512, "$49.99", 50, 5000),
        new("sale6", 1024, "$99.99", 100, 10000),
        new("sale0", 2048, "$0.99", 1, 100),
        new("sale00", 4096, "$0.20", 1, 20),
    ];

    /// <summary>Stores put words around our names, and some names hold others: the longest counts.</summary>
    private static readonly Product[] longestFirst = [.. products.OrderByDescending(product => product.Id.Length)];

    public static IReadOnlyList<string> ProductIdArray { get; } = [.. products.Select(product => product.Id)];

    /// <summary>The bit of a product, whatever a store calls it; 0 for none.</summary>
    public static int ConvertProductIdToInt(string productId) => Within(productId)?.Bit ?? 0;
    public static string GetCostStringForProductId(string productId) => Named(productId)?.Price ?? "$0.00";

    /// <summary>How much ridudiv the price is worth, whatever a store calls the product.</summary>
    public static int GetRidudivValueForProductId(string productId) => Within(productId)?.Ridudiv ?? 0;

    public static int GetRoundedCostForProductId(string productId) => Named(productId)?.Dollars ?? 0;

    private static Product? Named(string productId) =>
        products.FirstOrDefault(product => product.Id.Equals(productId, StringComparison.OrdinalIgnoreCase));

    private static Product? Within(string productId) =>
        longestFirst.FirstOrDefault(product => productId.Contains(product.Id, StringComparison.OrdinalIgnoreCase));

    private sealed record Product(string Id, int Bit, string Price, int Dollars, int Ridudiv);
}
