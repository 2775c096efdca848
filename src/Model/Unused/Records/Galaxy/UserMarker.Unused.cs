namespace Orvane.Model.Records.Galaxy;

public sealed partial class UserMarker
{
    /// <summary>
    /// Index 3 tests the mask 8. Keep it within 0 to 31: a shift by 32 wraps round to bit 0.
    /// </summary>
    public bool IsMerchantSaleIndexPurchased(int index) => (PurchaseFlags & (1 << index)) != 0;
}
