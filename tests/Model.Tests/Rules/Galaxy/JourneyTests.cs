/*
 * Flies a marker over random star maps and checks that its place depends on the time alone, not on
 * how often it was recalculated. One copy is followed in steps of ten seconds, another jumps there
 * at once from the last saved state, and both must agree. Fixed seeds make a failure repeatable.
 */
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Rules.Galaxy;

public sealed class JourneyTests
{
    private static readonly DateTime start = new(2030, 1, 1);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_looks_only_now_and_then_sees_the_same_flight(int seed)
    {
        Random random = new(seed);
        for (int sky = 0; sky < 50; sky++)
        {
            int systems = random.Next(3, 12);
            int percent = random.Next(50, 200);
            int now = 0;
            TestWorld world = new();
            // The first links tie each system from 2 up to one with a lower number, so all can be
            // reached from 1 even where links are one-way. Four more add detours and may join a
            // system to itself.
            foreach ((int index, StarSystemLinkDesign link) in Enumerable.Range(2, systems - 1).Select(id => Link(random.Next(1, id), id))
                .Concat(Enumerable.Range(0, 4).Select(_ => Link(random.Next(1, systems), random.Next(1, systems)))).Index())
                world.With(index, link);
            OvSystemMarker record = new()
            {
                DestinationStarSystemId = 1, FromStarSystemId = 1, NextStarSystemId = 1, OriginalStarSystemArrivalDate = start,
                TravelTimeMultiplier = percent,
            };
            for (int trip = 0; trip < 4; trip++)
            {
                // Mostly in the middle of the former one.
                record.HeadFor(random.Next(1, systems + 1), start.AddSeconds(now));
                DateTime arrival = record.OriginalStarSystemArrivalDate;
                OvSystemMarker watched = record.Copy();
                // Ends anywhere up to 20 seconds past the arrival, so the next trip often begins
                // in mid-flight. The minimum of 10 keeps the range valid when the arrival is long
                // past.
                int end = now + random.Next(0, (int)Math.Max(10, (arrival - start).TotalSeconds - now + 20));
                for (; now < end; now += 10)
                {
                    // A fresh copy each time, since recalculating changes the marker and this one
                    // must make the whole jump in one go.
                    OvSystemMarker late = record.Copy();
                    double flown = Follow(watched, now);
                    double flownLate = Follow(late, now);
                    Assert.Equal((late.FromStarSystemId, late.NextStarSystemId, arrival),
                        (watched.FromStarSystemId, watched.NextStarSystemId, watched.OriginalStarSystemArrivalDate));
                    Assert.Equal(flownLate, flown, 3);
                    if (watched.FromStarSystemId == watched.NextStarSystemId) continue;
                    // From anywhere on the way, the rest of it takes as long as the arrival says.
                    double rest = world.MarkerWays.TravelTime(watched.FromStarSystemId, watched.NextStarSystemId)
                        + (watched.WayBetween(watched.NextStarSystemId, watched.DestinationStarSystemId) is [.., var last]
                            ? last.TotalCost : 0);
                    // Travel times are scaled by the percentage, but the flown seconds are real
                    // ones: 300 at 50 percent is 150, and 10 flown leave 140.
                    Assert.Equal((arrival - start).TotalSeconds - now, rest * percent / 100 - flown, 3);
                }
                // Brings the record to the moment at which the next trip sets out.
                Follow(record, now);
            }
        }

        static double Follow(OvSystemMarker marker, int seconds)
        {
            marker.RecalculateFromStarSystemId(start.AddSeconds(seconds), out double flown);
            return flown;
        }
        StarSystemLinkDesign Link(int from, int to) =>
            new() { FromStarSystemId = from, ToStarSystemId = to, TravelTime = random.Next(1, 300), IsTwoWay = random.Next(4) > 0 };
    }
}
