using System.Xml.Linq;
using Orvane.Model.Designs.Offers;

namespace Orvane.LocalServer;

/// <summary>
/// When each task can be done. They take turns: one a day, one for each prize of a competition a week, and one of all captains a month. A
/// season has some for each day, and others that begin one week after the other and stay until its end.
/// </summary>
internal static class TaskTimes
{
    /// <summary>How many of a season's long tasks begin each week.</summary>
    private const int NewEachWeek = 3;

    public static void Set(XElement rows, DateTime now, IReadOnlyCollection<SeasonDesign> seasons)
    {
        DateTime today = now.Date;
        int day = (int)(today - Turn.Origin).TotalDays;
        int month = 12 * (now.Year - Turn.Origin.Year) + now.Month - Turn.Origin.Month;
        // Members have a second one each day.
        TakeTurns("Standard", "Flags", day, static day => Turn.Origin.AddDays(day));
        TakeTurns("Competition", "RewardString", day / 7, static week => Turn.Origin.AddDays(7 * week));
        TakeTurns("Global", "", month, static month => Turn.Origin.AddMonths(month));
        foreach (XElement row in rows.Elements())
        {
            if (CategoryOf(row) == "Fleet") Write(row, Turn.Origin.AddMonths(month), Turn.Origin.AddMonths(month + 1));
            if (CategoryOf(row) == "Global")
                row.SetAttributeValue("GlobalProgress", GlobalTasks.DoneAlone((int)row.Attribute("ObjectiveAmount")!,
                    (DateTime)row.Attribute("AvailableFrom")!, (DateTime)row.Attribute("AvailableTo")!, today));
        }
        foreach (SeasonDesign season in seasons)
            SetSeason([.. rows.Elements().Where(row => (int?)row.Attribute("SeasonDesignId") == season.SeasonDesignId)], today, season);

        void TakeTurns(string category, string group, int running, Func<int, DateTime> beginOf)
        {
            foreach (IGrouping<string?, XElement> tasks in rows.Elements().Where(row => CategoryOf(row) == category)
                .GroupBy(row => group == "" ? "" : (string?)row.Attribute(group)))
                SetTurns([.. tasks], running, beginOf);
        }
    }

    /// <summary>One of them at a time. The others tell when their time was.</summary>
    private static void SetTurns(XElement[] rows, int running, Func<int, DateTime> beginOf)
    {
        for (int i = 0; i < rows.Length; i++)
        {
            int own = running - (running - i + rows.Length) % rows.Length;
            Write(rows[i], beginOf(own), beginOf(own + 1));
        }
    }

    private static void SetSeason(XElement[] rows, DateTime today, SeasonDesign season)
    {
        DateTime day = season.FromDate > today ? season.FromDate : today;
        int place = 0;
        foreach (XElement row in rows)
        {
            if (CategoryOf(row) == "BattlePassSeason") Write(row, season.FromDate.AddDays(7 * (place++ / NewEachWeek)), season.EndDate);
            else Write(row, day, day.AddDays(1));
        }
    }

    private static string? CategoryOf(XElement row) => (string?)row.Attribute("TaskCategory");

    private static void Write(XElement row, DateTime begin, DateTime end)
    {
        row.SetAttributeValue("AvailableFrom", $"{begin:s}");
        row.SetAttributeValue("AvailableTo", $"{end:s}");
    }
}
