namespace Orvane.Game.Home.Items.Market;

/// <summary>What items have been worth, day by day.</summary>
public sealed partial class HistoryManager : SingletonManager<HistoryManager>
{
    /// <summary>A change can only be told when there are so many days.</summary>
    public const int FewestDays = 3;

    /// <summary>What is known of prices: by the item's design, then by the record's id, in the order in which the records came.</summary>
    private readonly Dictionary<int, Dictionary<int, OvHistory>> priceHistoryDict = [];

    public void DownloadPriceHistory(int itemDesignId, Action<Outcome>? handler) =>
        Send(Request.Get("/HistoryService/PriceHistory").With("itemDesignId", itemDesignId), handler,
            reply => reply.All<OvHistory>().ForEach(Keep), "PriceHistory");

    public void Keep(OvHistory entry)
    {
        if (!priceHistoryDict.TryGetValue(entry.Argument, out Dictionary<int, OvHistory>? entries))
            priceHistoryDict[entry.Argument] = entries = [];
        entries[entry.HistoryId] = entry;
    }

    public List<OvHistory> GetPriceHistoryForItemDesign(int itemDesignId) =>
        [.. priceHistoryDict.GetValueOrDefault(itemDesignId)?.Values ?? Enumerable.Empty<OvHistory>()];

    /// <summary>By how much the price has changed last, in percent of the lower one, and the arrow for it.</summary>
    public (double Percentage, string Arrow)? GetPriceChangeForItemDesignId(int itemDesignId)
    {
        OvHistory[] latest = [.. GetPriceHistoryForItemDesign(itemDesignId).OrderByDescending(static entry => entry.HistoryId)];
        if (latest.Length < FewestDays) return null;
        long now = latest[0].Value;
        long before = latest[1].Value;
        long lower = Math.Min(now, before);
        return (lower > 0 ? ((double)Math.Max(now, before) / lower - 1) * 100 : 0,
            now > before ? "MarketPriceArrowUp" : "MarketPriceArrowDown");
    }
}
