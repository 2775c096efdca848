/*
 * Reads by deciphering before parsing, and writes in reverse: JSON first, then encryption, then
 * Base64 around the encrypted result.
 */
namespace Orvane.Model.Shared.Payloads;

public abstract partial class EncipheredApi
{
    protected static T Deciphered<T>(string text) where T : EncipheredApi => FromJson<T>(Decipher(text));

    /// <summary>Enciphers with another key.</summary>
    protected string ToJson(string sharedSecretKey) => EncryptionHelper.Encrypt(base.ToJson(), sharedSecretKey).EncodeBase64String();
}
