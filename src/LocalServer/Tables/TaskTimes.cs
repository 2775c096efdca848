using System.Xml.Linq;
using Orvane.Model.Designs.Offers;

namespace Orvane.LocalServer;

/// <summary>
/// When each task can be done: one a day in turn, those of a competition by the week, and what many do together by the month. A season
/// has some for each day, and others that begin one week after the other and stay until its end.
/// </summary>
internal static class TaskTimes
{
    /// <summary>How many of a season's long tasks begin each week.</summary>
    private const int NewEachWeek = 3;

    public static void Set(XElement rows, DateTime now, IReadOnlyCollection<SeasonDesign> seasons)
    {
        DateTime today = now.Date;
        DateTime monday = today.AddDays(-(int)(today - Turn.Origin).TotalDays % 7);
        DateTime month = new(now.Year, now.Month, 1);
        // Members have a second one each day.
        IEnumerable<IGrouping<string?, XElement>> dailies = rows.Elements().Where(static row => CategoryOf(row) == "Standard")
            .GroupBy(static row => (string?)row.Attribute("Flags"));
        foreach (IGrouping<string?, XElement> daily in dailies) SetDaily([.. daily], today);
        foreach (XElement row in rows.Elements())
        {
            if (CategoryOf(row) == "Competition") Write(row, monday, monday.AddDays(7));
            if (CategoryOf(row) is "Global" or "Fleet") Write(row, month, month.AddMonths(1));
            if (CategoryOf(row) == "Global")
                row.SetAttributeValue("GlobalProgress",
                    GlobalTasks.DoneAlone((int)row.Attribute("ObjectiveAmount")!, month, month.AddMonths(1), today));
        }
        foreach (SeasonDesign season in seasons)
            SetSeason([.. rows.Elements().Where(row => (int?)row.Attribute("SeasonDesignId") == season.SeasonDesignId)], today, season);
    }

    private static void SetDaily(XElement[] rows, DateTime today)
    {
        int day = (int)(today - Turn.Origin).TotalDays;
        for (int i = 0; i < rows.Length; i++)
        {
            // The others tell when their day was.
            DateTime begin = today.AddDays(-((day - i) % rows.Length + rows.Length) % rows.Length);
            Write(rows[i], begin, begin.AddDays(1));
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
