/*
 * Names the state of a market sale; the two pending states come last, at 4 and 5.
 */
namespace Orvane.Model.Shared.Enums;

public enum SaleStatus
{
    Unknown,
    Listed,
    Sold,
    Expired,
    PurchasePending,
    ExpiryPending,
}
