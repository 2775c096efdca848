namespace Orvane.Game.Home.Items.Market;

/// <summary>Buys and sells on the market of all players.</summary>
public sealed partial class MarketManager : SingletonManager<MarketManager>
{
    /// <summary>What is known of sales: by the item's design, then by the record's id, in the order in which the records came.</summary>
    private readonly Dictionary<int, Dictionary<int, OvSale>> saleDict = [];

    /// <summary>Offers a part of a stack. The price is for all of it together.</summary>
    public void SellItem(int itemId, int quantity, CurrencyType currencyType, int currencyValue, Action<Outcome>? endAction) =>
        Send(Request.Post("/MarketService/SellItem3").With("itemId", itemId).With("quantity", quantity).With("currencyType", currencyType)
            .With("currencyValue", currencyValue)
            .Signed("accessToken itemId quantity currencyType currencyValue clientDateTime key"), endAction);

    /// <summary>
    /// The server takes the price; with conversion, ridudiv pay for what the player lacks. The goods are aboard when the action runs.
    /// </summary>
    public void PurchaseItem(int saleId, Action<Outcome>? endAction, bool allowConversion) =>
        Send(Request.Post("/MarketService/Purchase4").With("saleId", saleId).With("allowConversion", allowConversion)
            .Signed("accessToken saleId clientDateTime key"), endAction);

    public void ListSaleItemsFromServer(int itemDesignId, SaleStatus saleStatus, int skip, int take,
        Action<Outcome>? handler) =>
        Send(Request.Get("/MarketService/ListSalesByItemDesignId").With("itemDesignId", itemDesignId).With("saleStatus", saleStatus)
            .With("from", skip).With("to", take), handler, reply => reply.All<OvSale>().ForEach(Keep));

    public void Keep(OvSale sale)
    {
        if (!saleDict.TryGetValue(sale.ItemDesignId, out Dictionary<int, OvSale>? sales)) saleDict[sale.ItemDesignId] = sales = [];
        sales[sale.SaleId] = sale;
    }

    public List<OvSale> GetSalesForItemDesign(int itemDesignId) =>
        [.. saleDict.GetValueOrDefault(itemDesignId)?.Values ?? Enumerable.Empty<OvSale>()];

    /// <summary>What was known of a design's sales is old: the next lists begin anew.</summary>
    public void ForgetSales(int itemDesignId) => saleDict.Remove(itemDesignId);
}
