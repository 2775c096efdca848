using System.Xml;

namespace Orvane.Model.Records.Regional;

/// <summary>The dates of the activities' tables: as they are written, without a zone.</summary>
public static class ActivityDate
{
    /// <summary>An empty text is no date.</summary>
    public static DateTime Parse(string? text) =>
        string.IsNullOrEmpty(text) ? GameDate.Origin : XmlConvert.ToDateTime(text, XmlDateTimeSerializationMode.Unspecified);
}
