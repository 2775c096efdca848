using System.Globalization;
using System.Xml.Linq;

namespace Orvane.LocalServer;

/// <summary>When each task can be done: one a day in turn, those of a competition by the week, and what many do together by the month.</summary>
internal static class TaskTimes
{
    /// <summary>All captains together reach a goal some days before its month ends.</summary>
    private const double ShareOfMonth = 0.85;

    public static void Set(XElement rows, DateTime now)
    {
        XElement[] daily = [.. rows.Elements().Where(static row => CategoryOf(row) == "Standard")];
        DateTime today = now.Date, monday = today.AddDays(-(int)(today - Turn.Origin).TotalDays % 7), month = new(now.Year, now.Month, 1);
        int day = (int)(today - Turn.Origin).TotalDays;
        for (int i = 0; i < daily.Length; i++)
        {
            // The others tell when their day was.
            DateTime begin = today.AddDays(-((day - i) % daily.Length + daily.Length) % daily.Length);
            Write(daily[i], begin, begin.AddDays(1));
        }
        foreach (XElement row in rows.Elements())
        {
            if (CategoryOf(row) == "Competition") Write(row, monday, monday.AddDays(7));
            if (CategoryOf(row) is "Global" or "Fleet") Write(row, month, month.AddMonths(1));
            if (CategoryOf(row) == "Global") row.SetAttributeValue("GlobalProgress", ProgressOf((int)row.Attribute("ObjectiveAmount")!, today, month));
        }
    }

    private static int ProgressOf(int goal, DateTime today, DateTime month) =>
        (int)(goal * (today - month).TotalDays / ((month.AddMonths(1) - month).TotalDays * ShareOfMonth));

    private static string? CategoryOf(XElement row) => (string?)row.Attribute("TaskCategory");

    private static void Write(XElement row, DateTime begin, DateTime end)
    {
        row.SetAttributeValue("AvailableFrom", begin.ToString("s", CultureInfo.InvariantCulture));
        row.SetAttributeValue("AvailableTo", end.ToString("s", CultureInfo.InvariantCulture));
    }
}
