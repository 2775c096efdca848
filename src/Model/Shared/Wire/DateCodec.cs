using System.Globalization;
using System.Xml;

namespace Orvane.Model.Shared.Wire;

internal sealed class DateCodec(DateForm form) : Codec<DateTime>
{
    public override bool Read(string text, out DateTime value)
    {
        if (form == DateForm.Xml)
        {
            value = GameDate.WholeSeconds(ParseXml(text));
            return true;
        }
        if (form == DateForm.Origin)
        {
            value = text.Length == 0 ? GameDate.Origin : GameDate.Stored(ParseXml(text));
            return true;
        }
        bool isDate = DateTime.TryParse(text, CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out DateTime parsed);
        value = GameDate.Stored(parsed);
        return isDate;
    }

    public override string Write(DateTime value) => form switch
    {
        DateForm.Xml => XmlConvert.ToString(GameDate.WholeSeconds(value), XmlDateTimeSerializationMode.RoundtripKind),
        DateForm.Origin when GameDate.Stored(value) == GameDate.Origin => "",
        _ => $"{value:s}",
    };

    /// <summary>A text with a zone becomes UTC; the machine's own zone never counts.</summary>
    private static DateTime ParseXml(string text)
    {
        DateTime date = XmlConvert.ToDateTime(text, XmlDateTimeSerializationMode.RoundtripKind);
        return date.Kind == DateTimeKind.Local ? date.ToUniversalTime() : date;
    }
}
