/*
 * Tells whether a purchase carries VIP status; None is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum PurchaseVIPStatus
{
    None,
    VIP,
}
