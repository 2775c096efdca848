namespace Orvane.Model.Shared.Payloads;

/// <summary>Who bought which promotion.</summary>
public sealed partial class IAPPayload : EncipheredApi
{
    public int userId { get; set; }
    public int promotionDesignId { get; set; }
}
