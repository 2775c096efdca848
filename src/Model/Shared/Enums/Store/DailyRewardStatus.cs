/*
 * Records daily rewards as one bit each in a single number; Cargo1 with Cargo2 is 8 + 16 = 24, and
 * 0, which has no name here, means none is set.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum DailyRewardStatus
{
    Box = 1 << 0,
    CommonCrew = 1 << 1,
    HeroCrew = 1 << 2,
    Cargo1 = 1 << 3,
    Cargo2 = 1 << 4,
    Cargo3 = 1 << 5,
    Cargo4 = 1 << 6,
    StarbaseCash = 1 << 7,
    StarbaseRaid = 1 << 8,
    FreeShipHullRepair = 1 << 9,
    FreeShipHullRepairSubscription = 1 << 10,
    ShipHullRepairViaAd = 1 << 11,
}
