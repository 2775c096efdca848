/*
 * Names the kinds of thing whose battle state is synchronized.
 */
namespace Orvane.Model.Shared.Enums;

public enum BattleSyncEntity
{
    None,
    Ship,
    Room,
    Character,
    Lift,
    Missile,
    Craft,
}
