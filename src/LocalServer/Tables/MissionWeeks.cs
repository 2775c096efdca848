using System.Xml.Linq;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Some missions take turns, and each is there for a week: votes with those for the same day of the week, and those that come back after
/// the same number of days with each other.
/// </summary>
internal static class MissionWeeks
{
    /// <summary>Other missions are there at all times.</summary>
    public static void Set(XElement missions, Turn turn, DateTime now)
    {
        IEnumerable<IGrouping<string, XElement>> rounds = missions.Elements().GroupBy(RoundOf).Where(static round => round.Key != "");
        foreach (XElement[] weeks in rounds.Select(Enumerable.ToArray))
            foreach ((int place, XElement mission) in weeks.Index())
            {
                (DateTime begin, DateTime end) = turn.Time(place, weeks.Length, now);
                mission.SetAttributeValue(turn.Begin, $"{begin:s}");
                mission.SetAttributeValue(turn.End, $"{end:s}");
            }
    }

    private static string RoundOf(XElement mission) =>
        ((int?)mission.Attribute("Flags") & (int)MissionDesignFlag.Votes) > 0 ? $"{VoteDays.Of((int)mission.Attribute("MissionDesignId")!)}"
        : (string?)mission.Attribute(nameof(MissionDesign.AvailableEveryXDays)) ?? "";
}
