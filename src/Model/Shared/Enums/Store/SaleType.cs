/*
 * Names what kind of thing is on sale, with None as the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum SaleType
{
    None,
    Character,
    Bonus,
    Room,
    Item,
    Ship,
    FleetGift,
}
