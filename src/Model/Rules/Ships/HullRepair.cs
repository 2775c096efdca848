using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>A damaged hull mends itself, one point in so many seconds, or at once for a price.</summary>
public static class HullRepair
{
    /// <summary>
    /// What the hull has after it has mended itself for a time, in hundredths of a point. One that needs no time for that is whole.
    /// </summary>
    public static double Points(double atStart, double whole, int secondsForPoint, double elapsed) =>
        secondsForPoint <= 0 ? whole : Math.Clamp(atStart + (elapsed / secondsForPoint * 100), 0, Math.Max(whole, 0));

    /// <summary>A ship needs a whole point of its hull to go into a fight. Raids ask for less.</summary>
    public static bool CanFight(double points, bool isRaid) => points >= (isRaid ? 0.1 : 1);

    /// <summary>How long the ship still needs to be whole.</summary>
    public static double SecondsLeft(OvMainShip ship) =>
        Math.Max(0, (ship.MaxHp / 100) - ship.ShipCurrentHP) * (ship.ShipDesign?.RepairTime ?? 0);

    /// <summary>The price of a whole hull, in ridudiv: one for each point that is missing now.</summary>
    /// <param name="ship">The damaged one.</param>
    /// <param name="fraction">Of a second, by which it is later than the clock says.</param>
    public static int Price(OvMainShip ship, double fraction = 0)
    {
        double mended = ship.ShipDesign is { RepairTime: > 0 and var seconds } ? fraction / seconds : 0;
        return Math.Max(0, (int)Math.Ceiling((ship.MaxHp / 100) - ship.ShipCurrentHP - mended));
    }

    /// <summary>The free repairs that are left today, the one for members last.</summary>
    public static IEnumerable<DailyRewardStatus> FreeOnes(OvUser captain)
    {
        if (!captain.UserHasDailyRewardStatus(DailyRewardStatus.FreeShipHullRepair)) yield return DailyRewardStatus.FreeShipHullRepair;
        if (captain.IsVIP && !captain.UserHasDailyRewardStatus(DailyRewardStatus.FreeShipHullRepairSubscription))
            yield return DailyRewardStatus.FreeShipHullRepairSubscription;
    }
}
