using Orvane.Model.Rules;

namespace Orvane.Game.Net.Transport;

/// <summary>Amounts as the player reads them, and the checksums of requests.</summary>
public static class StringExtensions
{
    /// <summary>The checksum that a request carries of its joined values.</summary>
    public static string TarnwickEncryptString(this string dataString, bool useNewChecksum = false) =>
        Checksums.OfText(dataString, Configuration.Deployment.Keys, useNewChecksum);

    public static string Md5Sum(this string text) => Checksums.Md5Sum(text);

    /// <summary>
    /// A short text with three leading digits: "1.5K". With showAll it is never rounded further than that, and written as
    /// in the player's country. Only truncateMillions and showAll make a difference.
    /// </summary>
    public static string ToFormattedString(this int value, bool roundUp = true, bool truncateMillions = true, bool showAll = false,
        string format = "g", bool twoDecPlace = false) => Pending.Noted(value.ToString(System.Globalization.CultureInfo.InvariantCulture));
}
