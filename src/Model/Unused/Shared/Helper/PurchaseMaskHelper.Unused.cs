namespace Orvane.Model.Shared.Helper;

public static partial class PurchaseMaskHelper
{
    /// <summary>-1 for a name that is none of ours exactly.</summary>
    public static int GetProductIdIndex(string productId) => Array.FindIndex(products, product => product.Id == productId);

    public static string ConvertIntToProductId(int bit) => products.FirstOrDefault(product => product.Bit == bit)?.Id ?? "";
    public static int GetRoundedCostViaNumber(int bit) => products.FirstOrDefault(product => product.Bit == bit)?.Dollars ?? 0;
}
