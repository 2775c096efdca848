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
        if (FirstAfter(world, fleet, last)?.End != end) Settle(world, end, last);
        return FirstAfter(world, fleet, last) is { } month && month.End == end ? month : null;
    }

    /// <summary>Where the fleet has come to with the last month that anybody has written down; null before the first one.</summary>
    public static int? LastDivisionOf(World world, int fleet) =>
        FleetNews.ShelfOf(world, fleet).All<FleetMonth>().MaxBy(static month => month.End)?.NextDivisionId;

    /// <summary>Where the fleet fought at a moment, whatever has come of it since. 0 for none.</summary>
    public static int DivisionAt(World world, int fleet, DateTime moment) =>
        FirstAfter(world, fleet, moment)?.DivisionDesignId ?? FleetBoards.DivisionOf(world, fleet);

    private static FleetMonth? FirstAfter(World world, int fleet, DateTime moment) =>
        FleetNews.ShelfOf(world, fleet).All<FleetMonth>().Where(month => month.End > moment).MinBy(static month => month.End);

    /// <summary>
    /// The best fleet of a division and the last one of the division above change places, whoever has founded them. From their ranks
    /// follows where they fight.
    /// </summary>
    private static void Settle(World world, DateTime end, DateTime last)
    {
        DivisionDesign[] ladder = [.. world.Tables.All<DivisionDesign>().Where(static design => design.DivisionType == DivisionType.Fleet)
            .OrderBy(static design => design.MinRank)];
        ILookup<int, int> placed = FleetBoards.Placed(world, last);
        List<int> ranked = [];
        for (int i = 0; i < ladder.Length; i++)
        {
            int[] fleets = [.. placed[ladder[i].DivisionDesignId]];
            ranked.AddRange(fleets);
            if (i == 0 || fleets.Length < 2 || placed[ladder[i - 1].DivisionDesignId].Count() < 2) continue;
            int best = ranked.Count - fleets.Length;
            (ranked[best - 1], ranked[best]) = (ranked[best], ranked[best - 1]);
        }
        foreach (DivisionDesign division in ladder)
            foreach ((int place, int fleet) in placed[division.DivisionDesignId].Index())
            {
                DateTime? written = FirstAfter(world, fleet, last)?.End;
                if (written == end) continue;
                int rank = ranked.IndexOf(fleet) + 1;
                // Who stands in a later month already is moved by that.
                int next = written != null ? division.DivisionDesignId
                    : (Array.Find(ladder, design => rank <= design.MaxRank) ?? ladder[^1]).DivisionDesignId;
                FleetNews.ShelfOf(world, fleet).Save(new FleetMonth
                {
                    End = end, DivisionDesignId = division.DivisionDesignId, Place = place, NextDivisionId = next,
                });
                if (world.Find<OvAlliance>(fleet) is not { } kept || written != null) continue;
                kept.DivisionDesignId = next;
                world.Save(kept);
            }
    }
}
