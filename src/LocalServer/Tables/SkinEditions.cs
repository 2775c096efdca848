using System.Text.Json.Nodes;
using System.Xml.Linq;

namespace Orvane.LocalServer;

/// <summary>
/// What players make is never finished: each week one set of skins comes out anew, in turn. A new edition sells better than an old one,
/// and some sell better than others.
/// </summary>
internal static class SkinEditions
{
    private const int DaysBetween = 7, MostSales = 600;

    public static void Set(XElement rows, DateTime now)
    {
        XElement[] made = [.. rows.Elements()
            .Where(static row => ((string?)row.Attribute("Metadata"))?.Contains("CreatorUserId", StringComparison.Ordinal) == true)];
        int today = (int)(now - Turn.Origin).TotalDays;
        int round = made.Length * DaysBetween;
        for (int place = 0; place < made.Length; place++)
        {
            int age = today - place * DaysBetween;
            int edition = Math.Max(0, age / round);
            int daysOut = Math.Max(0, age - edition * round);
            int sold = (int)made[place].Attribute("PurchaseCount")! + Enumerable.Range(0, edition).Sum(last => SalesOf(place, last))
                + SalesOf(place, edition) * daysOut / round;
            string date = $"{Turn.Origin.AddDays(place * DaysBetween + edition * round):s}";
            JsonNode metadata = JsonNode.Parse((string)made[place].Attribute("Metadata")!)!;
            metadata["CreationDate"] = date;
            made[place].SetAttributeValue("Metadata", metadata.ToJsonString());
            made[place].SetAttributeValue("DateUpdated", date);
            made[place].SetAttributeValue("PurchaseCount", sold);
        }
    }

    private static int SalesOf(int place, int edition) => Almanac.Draw(MostSales, place, edition);
}
