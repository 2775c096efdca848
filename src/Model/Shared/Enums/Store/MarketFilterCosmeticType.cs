/*
 * Narrows a market search for cosmetics to stickers, rooms or ships, or All by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum MarketFilterCosmeticType
{
    All,
    Sticker,
    Room,
    Ship,
}
