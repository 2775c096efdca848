/*
 * Narrows a market search for equipment by slot, with All as the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum MarketFilterEquipmentType
{
    All,
    Head,
    Body,
    Legs,
    Weapon,
    Accessory,
    Pet,
}
