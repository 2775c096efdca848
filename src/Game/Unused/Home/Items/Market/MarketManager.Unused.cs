namespace Orvane.Game.Home.Items.Market;

public sealed partial class MarketManager
{
    public void ParseSales(string xml) => new Reply(xml).All<OvSale>().ForEach(Keep);
}
