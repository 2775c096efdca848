/*
 * Carries two ids in enciphered form, so FromJson expects the enciphered text, not plain JSON.
 */
namespace Orvane.Model.Shared.Payloads;

/// <summary>Who bought which promotion.</summary>
public sealed class IAPPayload : EncipheredApi
{
    public int userId { get; set; }
    public int promotionDesignId { get; set; }

    public static IAPPayload FromJson(string text) => Deciphered<IAPPayload>(text);
}
