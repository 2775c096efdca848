using Orvane.Model.Records.Rewards;

namespace Orvane.LocalServer;

/// <summary>Something that the shop and the merchants sell, each on its days.</summary>
public sealed class LimitedOffer : OvObject
{
    [Wire] public int LimitedOfferId { get; set; }

    /// <summary>One reward entry.</summary>
    [Wire] public string Goods { get; set; } = "";

    [Wire] public string Price { get; set; } = "";

    /// <summary>How many a player may buy.</summary>
    [Wire] public int Quantity { get; set; }

    public OvResourceGroup GoodsEntry => OvResourceGroup.ParseRewardStrings(Goods)[0];
    public OvResourceGroup PriceEntry => OvResourceGroup.ParseRewardStrings(Price)[0];
}
