using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What a room makes by itself while the player is away. Rates are for a second.</summary>
public static class Production
{
    /// <summary>Printers count in hundredths of a print.</summary>
    public const int WholePrint = 100;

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

    /// <summary>
    /// What a room has for its player by then, with all that speeds it up. Game and server know the moment to the second.
    /// </summary>
    public static int Waiting(OvRoom room, DateTime date) => MadeSince(room, room.ManufactureStartDate, GameDate.WholeSeconds(date));

    /// <summary>What can be collected of it aboard: all that waits in the rooms, as far as it fits.</summary>
    public static int Waiting(OvShip ship, ItemType product, DateTime date) => Math.Min(StoreRooms.PlaceFor(ship, product), ship.Rooms
        .Where(room => room.RoomStatus == RoomStatus.Normal && room.RoomDesign?.ManufactureType == product)
        .Sum(room => Waiting(room, date)));

    /// <summary>Takes out of a room what fits, and tells how much that was. The rest stays in it.</summary>
    public static int Take(OvRoom room, DateTime date, int place)
    {
        DateTime now = GameDate.WholeSeconds(date);
        int made = Waiting(room, now);
        int taken = Math.Clamp(place, 0, made);
        if (taken > 0) room.ManufactureStartDate = taken == made ? now : StartFor(room, made - taken, now);
        return taken;
    }

    public static DateTime FullDate(DateTime start, float rate, int capacity) =>
        rate > 0 ? GameDate.After(start, capacity / rate) : DateTime.MaxValue;

    /// <summary>The latest start with which the room has that much by now.</summary>
    private static DateTime StartFor(OvRoom room, int amount, DateTime now)
    {
        long enough = (long)(now - room.ManufactureStartDate).TotalSeconds, tooFew = 0;
        while (enough - tooFew > 1)
        {
            long middle = (enough + tooFew) / 2;
            if (MadeSince(room, now.AddSeconds(-middle), now) >= amount) enough = middle;
            else tooFew = middle;
        }
        return now.AddSeconds(-enough);
    }

    /// <summary>When the fleet's printer has something for a member. It begins anew when they take it.</summary>
    public static DateTime PrintDate(OvRoom printer, UserFleetCollection print)
    {
        DateTime start = print.StartDate > printer.ManufactureStartDate ? print.StartDate : printer.ManufactureStartDate;
        return start.AddSeconds(WholePrint / printer.RoomDesign!.ManufactureRate);
    }

    public static bool HasPrinted(OvRoom printer, UserFleetCollection print, DateTime now) => now > PrintDate(printer, print);

    private static int MadeSince(OvRoom room, DateTime start, DateTime date)
    {
        if (room.RoomDesign is not { } design) return 0;
        Lookups own = Lookups.Current.Of(room);
        DateTime boostEnd = own.CurrentUser?.BoostEndDate ?? default;
        int boostMultiplier = own.Setting?.BoostMultiplier ?? 1;
        int amount = Made(start, date, boostEnd);
        if (design.ManufactureType != ItemType.Mineral) return amount;
        // What was dug while the rock was rich stays more, whenever it is fetched. It fills a drill sooner, but not higher. A boost counts
        // for it as for all the rest.
        DateTime running = boostEnd > date ? boostEnd : default;
        foreach (Situation situation in own.ListOf<Situation>())
            if (situation.SituationDesign is { ChangeType: ChangeType.MiningBoost } rich)
                amount += Made(situation.FromDate > start ? situation.FromDate : start, situation.EndDate < date ? situation.EndDate : date,
                        running)
                    * rich.ChangePercent / 100;
        return Math.Min(amount, design.ManufactureCapacity);

        int Made(DateTime from, DateTime to, DateTime boost) =>
            Amount(design.ManufactureRate, design.ManufactureCapacity, from, to, boost, boostMultiplier);
    }
}
