/*
 * Provides the single steps that EncipheredApi chains: out goes JSON that is encrypted and then
 * put in base64 once more, and a reply is undone in the reverse order.
 */
using System.Text;

namespace Orvane.Model.Shared.Payloads;

/// <summary>Small turns that texts take on their way to the server and back.</summary>
public static partial class Extension
{
    /// <summary>
    /// The secret is looked up at each call, so Lookups.Current must be set up before.
    /// </summary>
    public static string GenerateEncryptedJSON(this string json) =>
        EncryptionHelper.Encrypt(json, Lookups.Current.PayloadKeys.SharedSecret);

    public static string DecryptEncryptedJSON(this string text) => EncryptionHelper.Decrypt(text, Lookups.Current.PayloadKeys.SharedSecret);

    public static string EncodeBase64String(this string plainText) => Convert.ToBase64String(Encoding.UTF8.GetBytes(plainText));

    /// <summary>
    /// Throws a FormatException for text that isn't base64, so blanks that were "+" must be
    /// restored first, as Decipher does.
    /// </summary>
    public static string DecodeFromBase64String(this string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));
}
