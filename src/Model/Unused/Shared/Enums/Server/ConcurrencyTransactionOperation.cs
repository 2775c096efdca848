/*
 * Names the kind of write in a transaction; CREATE is 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum ConcurrencyTransactionOperation
{
    CREATE,
    UPDATE,
    DELETE,
}
