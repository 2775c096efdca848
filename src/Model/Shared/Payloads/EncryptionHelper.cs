using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Model.Shared.Payloads;

/// <summary>The cipher of uploads: texts in, base64 out.</summary>
public static class EncryptionHelper
{
    private const int Rounds = 1000;
    private const int KeyLength = 32;
    private const int VectorLength = 16;

    /// <summary>Derived once: the rounds take their time.</summary>
    private static readonly byte[] sharedKey = Derive(PayloadKeys.SharedSecret);

    [SuppressMessage("Security", "CA5401", Justification = "The server expects this very vector.")]
    public static string Encrypt(string clearText, string sharedSecretKey)
    {
        using var cipher = Cipher(sharedSecretKey, out var vector);
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.Unicode.GetBytes(clearText), vector));
    }

    /// <summary>A text that wasn't enciphered with this key is a <see cref="CryptographicException"/>.</summary>
    public static string Decrypt(string cipherText, string sharedSecretKey)
    {
        using var cipher = Cipher(sharedSecretKey, out var vector);
        // Forms turn "+" into a blank.
        return Encoding.Unicode.GetString(cipher.DecryptCbc(Convert.FromBase64String(cipherText.Replace(' ', '+')), vector));
    }

    private static Aes Cipher(string secret, out byte[] vector)
    {
        var key = secret == PayloadKeys.SharedSecret ? sharedKey : Derive(secret);
        vector = key[KeyLength..];
        var cipher = Aes.Create();
        cipher.Key = key[..KeyLength];
        return cipher;
    }

    [SuppressMessage("Security", "CA5379", Justification = "The hash and the rounds are part of what the server expects.")]
    [SuppressMessage("Security", "CA5387", Justification = "As above.")]
    private static byte[] Derive(string secret) =>
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(secret), PayloadKeys.Salt, Rounds, HashAlgorithmName.SHA1, KeyLength + VectorLength);
}
