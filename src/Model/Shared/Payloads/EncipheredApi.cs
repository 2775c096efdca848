using Orvane.Model.Shared.Apis;

namespace Orvane.Model.Shared.Payloads;

/// <summary>A body that travels enciphered: base64 of the cipher's own base64.</summary>
public abstract class EncipheredApi : BaseApi
{
    public override string ToJson() => base.ToJson().GenerateEncryptedJSON().EncodeBase64String();

    protected static T Deciphered<T>(string text) where T : EncipheredApi =>
        FromJson<T>(text.Replace(' ', '+').DecodeFromBase64String().DecryptEncryptedJSON());

    /// <summary>The same with another key.</summary>
    protected string ToJson(string sharedSecretKey) => EncryptionHelper.Encrypt(base.ToJson(), sharedSecretKey).EncodeBase64String();
}
