using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Model.Shared.Payloads;

/// <summary>
/// What a client and its server must share to read each other's payloads. A deployment sets its own; none of it is ever logged.
/// </summary>
public sealed class PayloadKeys
{
    internal const int KeyLength = 32;
    private const int VectorLength = 16;
    private const int Rounds = 1000;

    private readonly ConcurrentDictionary<string, byte[]> derived = new();

    public string SharedSecret { get; init; } = "The;Lanterns.Of,Ashfall?Burn!Until;The,Last.Convoy!Docks?";

    /// <summary>The key for payloads that only look real.</summary>
    public string Decoy { get; init; } = "Driftis";

    /// <summary>13 bytes as hexadecimal digits.</summary>
    public string Salt { get; init; } = "4F1D9A3C7720E6B85D0B64C2A9";

    /// <summary>The key for a secret with the vector behind it, worked out once.</summary>
    internal byte[] KeyOf(string secret) => derived.GetOrAdd(secret, Derive);

    [SuppressMessage("Security", "CA5379", Justification = "The hash and the rounds are part of what both sides expect.")]
    [SuppressMessage("Security", "CA5387", Justification = "As above.")]
    private byte[] Derive(string secret) =>
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(secret), Convert.FromHexString(Salt), Rounds,
            HashAlgorithmName.SHA1, KeyLength + VectorLength);
}
