using System.Xml.Linq;

namespace Orvane.LocalServer;

/// <summary>
/// Each day has one piece of news, in turn, and it can be read for some days more. The newest stands at the end. It is numbered by its day,
/// so that games know what they have shown, also when the same news comes again.
/// </summary>
internal static class NewsDays
{
    private const int DaysShown = 5;

    public static void Set(XElement rows, DateTime now)
    {
        XElement[] all = [.. rows.Elements()];
        // Never below 1, whatever the day.
        int today = (int)(now - Turn.Origin).TotalDays + all.Length;
        rows.ReplaceNodes(Enumerable.Range(today - all.Length + 1, all.Length).Select(day =>
        {
            XElement news = all[day % all.Length];
            DateTime begin = Turn.Origin.AddDays(day - all.Length);
            news.SetAttributeValue("NewsDesignId", day);
            news.SetAttributeValue("FromDate", $"{begin:s}");
            news.SetAttributeValue("ExpiryDate", $"{begin.AddDays(DaysShown):s}");
            return news;
        }));
    }
}
