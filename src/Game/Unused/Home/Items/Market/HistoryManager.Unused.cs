namespace Orvane.Game.Home.Items.Market;

public sealed partial class HistoryManager
{
    public void ParsePriceHistory(string xml) => new Reply(xml).All<OvHistory>().ForEach(Keep);
}
