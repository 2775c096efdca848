using System.Xml;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>The dates of the activities' tables: as they are written, without a zone.</summary>
public static class ActivityDate
{
    /// <summary>An empty text is no date.</summary>
    public static DateTime Parse(string? text) =>
        string.IsNullOrEmpty(text) ? Configuration.Instance.OriginDate : XmlConvert.ToDateTime(text, XmlDateTimeSerializationMode.Unspecified);
}
