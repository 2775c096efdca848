using System.IO.Compression;
using System.Text;

namespace Orvane.Model.Shared.Payloads;

/// <summary>Long replies travel compressed, as base64.</summary>
public static class GZipHelper
{
    /// <summary>One reply of several texts, which never stand in memory all together.</summary>
    public static string CompressToBase64String(params IEnumerable<string> texts)
    {
        using MemoryStream packed = new();
        using (StreamWriter writer = new(new GZipStream(packed, CompressionLevel.Fastest)))
            foreach (string text in texts) writer.Write(text);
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
