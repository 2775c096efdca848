using System.IO.Compression;
using System.Text;

namespace Orvane.Model.Shared.Payloads;

/// <summary>Long replies travel compressed, as base64.</summary>
public static class GZipHelper
{
    public static string CompressToBase64String(string text)
    {
        using MemoryStream packed = new();
        using (GZipStream gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(packed.ToArray());
    }

    /// <summary>XML and JSON come back as they are, without success.</summary>
    public static string DecompressToStringFromBase64String(string? text, out bool success)
    {
        success = false;
        if (string.IsNullOrEmpty(text)) return "";
        if (text[0] is '<' or '{') return text;

        using GZipStream gzip = new(new MemoryStream(Convert.FromBase64String(text)), CompressionMode.Decompress);
        using StreamReader reader = new(gzip, Encoding.UTF8);
        string unpacked = reader.ReadToEnd();
        success = true;
        return unpacked;
    }
}
