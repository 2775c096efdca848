using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Something that the shop and the merchants sell, each on its days.</summary>
public sealed class LimitedOffer : OvObject
{
    [Wire] public int LimitedOfferId { get; set; }

    /// <summary>One reward entry.</summary>
    [Wire] public string Goods { get; set; } = "";

    [Wire] public string Price { get; set; } = "";

    /// <summary>How many a player may buy in a day.</summary>
    [Wire] public int Quantity { get; set; }

    /// <summary>How many of it they may have, 0 for any number. People and rooms stay; things are used up, and wanted again.</summary>
    public int MostHeld => GoodsEntry.resourceType == CurrencyType.Item ? 0 : Quantity;

    public OvResourceGroup GoodsEntry => OvResourceGroup.ParseRewardStrings(Goods)[0];
    public OvResourceGroup PriceEntry => OvResourceGroup.ParseRewardStrings(Price)[0];
}
