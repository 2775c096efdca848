using System.Globalization;

namespace Orvane.Model.Records.Regional;

/// <summary>The dates of the activities' tables: as they are written, without a zone.</summary>
public static class ActivityDate
{
    /// <summary>An empty text is no date, and neither is one that can't be read: a table's mistake costs no more than that.</summary>
    public static DateTime Parse(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTimeOffset time)
            ? time.DateTime : GameDate.Origin;
}
