using System.Globalization;
using System.Xml.Linq;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Votes take turns: each is open for a week, those for the same day of the week one after the other.</summary>
internal static class VoteWeeks
{
    /// <summary>Other missions are there at all times.</summary>
    public static void Set(XElement missions, Turn turn, DateTime now)
    {
        IEnumerable<IGrouping<DayOfWeek, XElement>> votes = missions.Elements()
            .Where(static row => ((int?)row.Attribute("Flags") & (int)MissionDesignFlag.Votes) > 0)
            .GroupBy(static row => VoteDays.Of((int)row.Attribute("MissionDesignId")!));
        foreach (XElement[] weeks in votes.Select(static day => day.ToArray()))
            foreach ((int place, XElement vote) in weeks.Index())
            {
                (DateTime begin, DateTime end) = turn.Time(place, weeks.Length, now);
                vote.SetAttributeValue(turn.Begin, begin.ToString("s", CultureInfo.InvariantCulture));
                vote.SetAttributeValue(turn.End, end.ToString("s", CultureInfo.InvariantCulture));
            }
    }
}
