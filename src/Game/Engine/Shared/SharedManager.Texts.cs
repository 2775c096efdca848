using System.Globalization;

namespace Orvane.Game.Engine.Shared;

/// <summary>Small changes to texts.</summary>
public sealed partial class SharedManager
{
    public string ParseLinebreaks(string text) => text.Replace("%0a", "\n", StringComparison.Ordinal);

    /// <summary>The digits of the number without its point: 1.25 is 125.</summary>
    public int ConvertDoubleDecimalsToInt(decimal num)
    {
        CultureInfo culture = CultureInfo.InvariantCulture;
        return int.TryParse(num.ToString(culture).Replace(".", "", StringComparison.Ordinal), culture, out int digits) ? digits : 0;
    }
}
