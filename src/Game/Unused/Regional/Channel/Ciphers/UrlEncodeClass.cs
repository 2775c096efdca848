using System.Net;

namespace Orvane.Game.Regional.Channel.Ciphers;

/// <summary>Text as it stands in an address: a blank is a plus, and what has a meaning there its number.</summary>
public static class UrlEncodeClass
{
    public static string? UrlEncode(string? text) => WebUtility.UrlEncode(text);

    public static byte[]? UrlEncodeToBytes(byte[]? bytes, int offset, int count) => WebUtility.UrlEncodeToBytes(bytes, offset, count);

    /// <summary>Bytes that stay as they are come back themselves, unless a copy is asked for.</summary>
    public static byte[]? UrlEncode(byte[]? bytes, int offset, int count, bool alwaysCreateNewReturnValue)
    {
        byte[]? encoded = UrlEncodeToBytes(bytes, offset, count);
        return !alwaysCreateNewReturnValue && encoded.AsSpan().SequenceEqual(bytes) ? bytes : encoded;
    }
}
