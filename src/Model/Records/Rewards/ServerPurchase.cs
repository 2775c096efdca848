using Orvane.Model.Records.World;

namespace Orvane.Model.Records.Rewards;

/// <summary>What came of a purchase, and of the regional requests that answer in JSON.</summary>
public sealed class ServerPurchase
{
    /// <summary>None when all went well.</summary>
    public OvServerMessage? error { get; set; }

    /// <summary>What was missing was paid with ridudiv, without a request.</summary>
    public bool useRidudivConversion { get; set; }

    /// <summary>The reply as it came.</summary>
    public string message { get; set; } = "";
}
