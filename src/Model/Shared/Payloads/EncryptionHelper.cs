using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Model.Shared.Payloads;

/// <summary>The cipher of uploads: texts in, base64 out.</summary>
public static class EncryptionHelper
{
    [SuppressMessage("Security", "CA5401", Justification = "Both sides expect this very vector.")]
    public static string Encrypt(string clearText, string sharedSecretKey)
    {
        using Aes cipher = Cipher(sharedSecretKey, out byte[] vector);
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.Unicode.GetBytes(clearText), vector));
    }

    /// <summary>A text that wasn't enciphered with this key is a <see cref="CryptographicException"/>.</summary>
    public static string Decrypt(string cipherText, string sharedSecretKey)
    {
        using Aes cipher = Cipher(sharedSecretKey, out byte[] vector);
        // Forms turn "+" into a blank.
        return Encoding.Unicode.GetString(cipher.DecryptCbc(Convert.FromBase64String(cipherText.Replace(' ', '+')), vector));
    }

    private static Aes Cipher(string secret, out byte[] vector)
    {
        byte[] key = Lookups.Current.PayloadKeys.KeyOf(secret);
        vector = key[PayloadKeys.KeyLength..];
        Aes cipher = Aes.Create();
        cipher.Key = key[..PayloadKeys.KeyLength];
        return cipher;
    }
}
