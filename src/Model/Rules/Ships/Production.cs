using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What a room makes by itself while the player is away. Rates are for a second.</summary>
public static class Production
{
    /// <summary>
    /// Whole units since the start. A boost counts for the whole time as long as it runs; once it has ended, for none of it.
    /// </summary>
    public static int Amount(float rate, int capacity, DateTime start, DateTime now, DateTime boostEnd, int boostMultiplier)
    {
        double amount = boostEnd > now ? Made(start, now) * boostMultiplier
            : boostEnd > start ? Made(start, boostEnd) + Made(boostEnd, now)
            : Made(start, now);
        return (int)Math.Clamp(amount, 0, Math.Max(capacity, 0));

        double Made(DateTime from, DateTime to) => Math.Truncate(rate * (float)(to - from).TotalSeconds);
    }

    /// <summary>What a room has for its player by then, with all that speeds it up.</summary>
    public static int Waiting(OvRoom room, DateTime date)
    {
        if (room.RoomDesign is not { } design) return 0;
        Lookups own = Lookups.Current.Of(room);
        int amount = Amount(design.ManufactureRate, design.ManufactureCapacity, room.ManufactureStartDate, date,
            own.CurrentUser?.BoostEndDate ?? default, own.Setting?.BoostMultiplier ?? 1);
        return design.ManufactureType == ItemType.Mineral
            ? amount + amount * own.ListOf<Situation>().PercentMore(ChangeType.MiningBoost, date) / 100 : amount;
    }

    public static DateTime FullDate(DateTime start, float rate, int capacity) =>
        rate > 0 ? GameDate.After(start, capacity / rate) : DateTime.MaxValue;
}
