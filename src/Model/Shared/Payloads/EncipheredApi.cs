using Orvane.Model.Shared.Apis;

namespace Orvane.Model.Shared.Payloads;

/// <summary>A body that travels enciphered: base64 of the cipher's own base64.</summary>
public abstract partial class EncipheredApi : BaseApi
{
    public override string ToJson() => base.ToJson().GenerateEncryptedJSON().EncodeBase64String();

    /// <summary>The JSON in such a body.</summary>
    public static string Decipher(string text) => text.Replace(' ', '+').DecodeFromBase64String().DecryptEncryptedJSON();
}
