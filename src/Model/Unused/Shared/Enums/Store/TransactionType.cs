/*
 * Names the source of a transaction, None being the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum TransactionType
{
    None,
    MoPub,
    Engine,
    Tapjoy,
    Admob,
    Yodo1,
}
