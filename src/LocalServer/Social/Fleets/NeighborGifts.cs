namespace Orvane.LocalServer;

/// <summary>
/// Neighbors bring supplies to their fleet's starbase, some more than others, and all of them go on doing it. How many follows from the
/// date; they arrive when a member looks.
/// </summary>
internal static class NeighborGifts
{
    private const int MostADay = 9, DaysInStore = 30;

    /// <summary>What they had given by then. Nobody gives anything before there is a place for it.</summary>
    public static int Of(int captain, DateTime joined, Treasury? stores, DateTime moment)
    {
        DateTime since = stores?.OpeningDate > joined ? stores.OpeningDate : joined;
        return Math.Max(0, (int)(moment - since).TotalDays) * (1 + Almanac.Draw(MostADay, captain));
    }

    /// <summary>What all neighbors of the fleet have brought between two moments.</summary>
    public static int Between(World world, int fleet, DateTime begin, DateTime end)
    {
        if (!FleetStores.HasPlaceForSupplies(world, fleet)) return 0;
        Treasury stores = FleetStores.Of(world, fleet);
        return Members.Neighbors(world, fleet)
            .Sum(member => Of(member.Id, member.AllianceJoinDate, stores, end) - Of(member.Id, member.AllianceJoinDate, stores, begin));
    }

    public static void Arrive(World world, int fleet)
    {
        Treasury stores = FleetStores.Of(world, fleet);
        DateTime begin = stores.GiftDate;
        // The tables' fleets have used up what is older.
        if (world.Tables.Find<Fleet>(fleet) != null && begin < world.CurrentTime.AddDays(-DaysInStore))
            begin = world.CurrentTime.AddDays(-DaysInStore);
        if (Between(world, fleet, begin, world.CurrentTime) is not (> 0 and int brought)) return;
        stores.GiftDate = world.CurrentTime;
        world.Save(stores);
        FleetStores.GiveSupplies(world, fleet, brought);
    }
}
