namespace Orvane.Game.Store;

public static class PaymentHelper
{
    /// <summary>0 for a product that is no pack of ridudiv.</summary>
    public static int GetRidudivAmountForStoreProduct(string productId) => productId switch
    {
        "500ridudiv" => 500,
        "1200ridudiv" => 1200,
        "2500ridudiv" => 2500,
        "6500ridudiv" => 6500,
        "14000ridudiv" => 14000,
        _ => 0,
    };
}
