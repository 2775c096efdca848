namespace Orvane.Model.Shared.Payloads;

public sealed partial class IAPPayload
{
    public static IAPPayload FromJson(string text) => Deciphered<IAPPayload>(text);
}
