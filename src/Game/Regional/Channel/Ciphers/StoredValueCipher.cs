/*
 * Turns text into the Base64 of its AES-CBC form and back. Both directions derive the same key and
 * IV from the deployment's phrase and salt, so a change to either, or to the rounds, leaves values
 * stored earlier unreadable.
 */
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Game.Regional.Channel.Ciphers;

/// <summary>Enciphers what a device keeps of a channel's sign-in, in the way of all its installations.</summary>
internal static class StoredValueCipher
{
    private const int Rounds = 1000, KeySize = 32, BlockSize = 16;

    public static string EncryptString(string text)
    {
        using Aes cipher = Create();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), cipher.IV));
    }

    /// <summary>Empty for what was enciphered otherwise, or not at all.</summary>
    public static string DecryptString(string text)
    {
        // Text that isn't Base64 ends in a FormatException, a wrong key usually in a
        // CryptographicException over the padding.
        try
        {
            using Aes cipher = Create();
            return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), cipher.IV));
        }
        catch (Exception fault) when (fault is FormatException or CryptographicException)
        {
            return "";
        }
    }

    private static Aes Create()
    {
        Deployment site = Configuration.Deployment;
        byte[] phrase = SHA256.HashData(Encoding.UTF8.GetBytes(site.StoredValuePhrase));
        // One derivation yields 48 bytes: the first 32 become the key, the last 16 the IV.
        byte[] made = Rfc2898DeriveBytes.Pbkdf2(phrase, Convert.FromHexString(site.StoredValueSalt), Rounds,
            HashAlgorithmName.SHA1, KeySize + BlockSize);
        Aes cipher = Aes.Create();
        cipher.Key = made[..KeySize];
        cipher.IV = made[KeySize..];
        return cipher;
    }
}
