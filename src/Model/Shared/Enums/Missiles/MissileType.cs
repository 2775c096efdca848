/*
 * Tells kinds of shot apart; an unset value means Laser.
 */
namespace Orvane.Model.Shared.Enums;

public enum MissileType
{
    Laser,
    Rocket,
    LongDistanceMissile,
}
