using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Where a fleet stood when a month ended, so that all of its members read the same.</summary>
public sealed class FleetMonth : OvObject
{
    [Wire] public int FleetMonthId { get; set; }
    [Wire] public DateTime End { get; set; }
    [Wire] public int DivisionDesignId { get; set; }

    /// <summary>Counted from 0.</summary>
    [Wire] public int Place { get; set; }

    /// <summary>Where the fleet fights from then on.</summary>
    [Wire] public int NextDivisionId { get; set; }

    /// <summary>Null for a fleet without a division.</summary>
    public static FleetMonth? Of(World world, int fleet, DateTime end)
    {
        DateTime last = end.AddSeconds(-1);
        FleetMonth? written = FirstAfter(world, fleet, last);
        if (written?.End == end) return written;
        int division = DivisionAt(world, fleet, last);
        if (division == 0) return null;
        List<int> placed = FleetBoards.Placed(world, division, last);
        int place = placed.IndexOf(fleet);
        // When later months have been written down already, this one moves nobody.
        int next = written != null ? division : Next(world, fleet, division, place, placed.Count);
        return FleetNews.ShelfOf(world, fleet)
            .Save(new FleetMonth { End = end, DivisionDesignId = division, Place = place, NextDivisionId = next });
    }

    /// <summary>Where the fleet fought at a moment, whatever has come of it since. 0 for none.</summary>
    public static int DivisionAt(World world, int fleet, DateTime moment) =>
        FirstAfter(world, fleet, moment)?.DivisionDesignId ?? FleetBoards.DivisionOf(world, fleet);

    private static FleetMonth? FirstAfter(World world, int fleet, DateTime moment) =>
        FleetNews.ShelfOf(world, fleet).All<FleetMonth>().Where(month => month.End > moment).MinBy(static month => month.End);

    /// <summary>The best of a division rises, and the last one goes down, whoever has founded the fleet.</summary>
    private static int Next(World world, int fleet, int division, int place, int count)
    {
        if (count < 2) return division;
        int[] ladder = [.. world.Tables.All<DivisionDesign>().Where(static design => design.DivisionType == DivisionType.Fleet)
            .OrderBy(static design => design.MinRank).Select(static design => design.DivisionDesignId)];
        int step = place == 0 ? -1 : place == count - 1 ? 1 : 0;
        int next = ladder[Math.Clamp(Array.IndexOf(ladder, division) + step, 0, ladder.Length - 1)];
        if (next == division) return division;
        OvAlliance kept = KeptFleets.Of(world, fleet);
        kept.DivisionDesignId = next;
        world.Save(kept);
        return next;
    }
}
