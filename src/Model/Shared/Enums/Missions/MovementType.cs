/*
 * Tells how something travels: once, back and forth, or freely.
 */
namespace Orvane.Model.Shared.Enums;

public enum MovementType
{
    None,
    OneWay,
    TwoWay,
    Wander,
}
