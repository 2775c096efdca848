using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Model.Rules.Requests;

/// <summary>The checksums that requests carry. They find damage and clumsy changes; what protects an account is its token.</summary>
public static class Checksums
{
    /// <summary>The text checksum of a request: its values, joined, under the shared salt.</summary>
    public static string OfText(string text, ChecksumKeys keys, bool useNewChecksum) =>
        useNewChecksum ? ReorderedSha256Sum(text + keys.TextSalt) : Md5Sum(text + keys.TextSalt);

    /// <summary>Clients use the older and the newer scheme.</summary>
    public static bool IsOfText(string checksum, string text, ChecksumKeys keys) =>
        checksum == OfText(text, keys, useNewChecksum: true) || checksum == OfText(text, keys, useNewChecksum: false);

    [SuppressMessage("Security", "CA5351", Justification = "Clients send it; it protects nothing.")]
    public static string Md5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>The digest of the text with its second, fourth ... characters moved to the front.</summary>
    public static string ReorderedSha256Sum(string text)
    {
        StringBuilder reordered = new(text.Length);
        for (int i = 1; i < text.Length; i += 2) reordered.Append(text[i]);
        for (int i = 0; i < text.Length; i += 2) reordered.Append(text[i]);
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(reordered.ToString())));
    }

    /// <summary>The integer checksum of a request: that of its token and that of its time.</summary>
    public static int OfToken(string token, ChecksumKeys keys, bool useNewChecksum) =>
        useNewChecksum ? OfChunks(token, keys) : Enumerable.Range(0, keys.LegacyCount).Sum(at => CodeAt(token, at));

    /// <summary>Minute times second, in whatever zone the time is given.</summary>
    public static int OfTime(DateTime time) => time.Minute * time.Second;

    private static int OfChunks(string token, ChecksumKeys keys)
    {
        Random random = new(keys.SeedPositions.Sum(at => CodeAt(token, at)));
        string salted = token + keys.TokenSalt;
        int count = token.Length % keys.ChunkModulus + keys.ChunkOffset;
        int length = salted.Length / count;
        // The order is stable: chunks that draw the same number stay as they were. What is left at the end counts for nothing.
        IEnumerable<string> chunks = Enumerable.Range(0, count)
            .Select(index => (Draw: random.Next(), Text: salted.Substring(index * length, length)))
            .OrderBy(chunk => chunk.Draw).Select(chunk => chunk.Text);
        return SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(chunks))).Sum(digit => digit);
    }

    private static int CodeAt(string text, int at) => at >= text.Length ? 0 : char.IsAscii(text[at]) ? text[at] : '?';
}
