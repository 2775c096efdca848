/*
 * Separates player from alliance ships; Both is a value of its own, 3.
 */
namespace Orvane.Model.Shared.Enums;

public enum ShipType
{
    None,
    Player,
    Alliance,
    Both,
    Template,
}
