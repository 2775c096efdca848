/*
 * Shows an item's past prices as a graph, with a list of its sold or listed sales. UpdateUI is the
 * way in: it keeps the design's id, draws the graph and starts the list afresh. Two requests then
 * fill MarketManager, and their answers call SaleHistoryOptionPressed, as a choice between the
 * lists does. currentFilter decides whether an answer may still draw.
 */
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Items.Market;

/// <summary>What an item has been worth lately, and its last few sales.</summary>
public sealed class ItemSaleHistoryPanel : Component
{
    public LineGraphUI graph = null!;
    public Text titleText = null!, pastButtonText = null!, currentButtonText = null!, infoText = null!;
    public Button pastButton = null!, currentButton = null!;
    public SceneObject listContainer = null!;
    public Template cellTemplate = null!;

    private int itemDesignId;
    private SaleHistoryListFilter currentFilter = SaleHistoryListFilter.None;

    public void UpdateUI(List<OvHistory> history, int design)
    {
        itemDesignId = design;
        // Values beyond the range of int are held at its ends and don't wrap: 3,000,000,000
        // becomes 2,147,483,647. The history must have at least one entry, since Min and Max throw
        // on an empty array.
        int[] prices = [.. history.Select(static entry => (int)Math.Clamp(entry.Value, int.MinValue, int.MaxValue))];
        graph.UpdateGuide(prices.Min(), prices.Max(), "Last {0} days".Translate(history.Count),
            "Market Price History".Translate(), SpriteManager.GetSpriteByKey("iconCash"));
        graph.GenerateGraph(prices);
        DrawSaleHistoryList();
    }

    public void SaleHistoryOptionPressed(SaleHistoryListFilter filter)
    {
        currentFilter = filter;
        // Each button works only while the other list is shown. While loading, the filter is None
        // and both are locked.
        pastButton.Interactable = filter == SaleHistoryListFilter.Current;
        currentButton.Interactable = filter == SaleHistoryListFilter.Past;
        int cells = filter == SaleHistoryListFilter.None ? 0 : DrawList(filter);
        infoText.Object.Active = cells == 0;
        infoText.Value = filter == SaleHistoryListFilter.None ? "Loading...".Translate() : "No Listings".Translate();
    }

    /// <summary>Draws the history, and fetches it anew, since what was known before is old.</summary>
    private void DrawSaleHistoryList()
    {
        titleText.Value = "Market Sales".Translate();
        pastButtonText.Value = "Past".Translate();
        currentButtonText.Value = "Current".Translate();
        SaleHistoryOptionPressed(SaleHistoryListFilter.None);
        MarketManager.Instance.ForgetSales(itemDesignId);
        // Sold sales come up by themselves after loading. Listed ones are redrawn only if the
        // player has switched to them; otherwise null leaves the view alone.
        Ask(SaleStatus.Sold,
            () => currentFilter is SaleHistoryListFilter.None or SaleHistoryListFilter.Past ? SaleHistoryListFilter.Past : null);
        Ask(SaleStatus.Listed, () => currentFilter == SaleHistoryListFilter.Current ? SaleHistoryListFilter.Current : null);

        void Ask(SaleStatus status, Func<SaleHistoryListFilter?> shown) =>
            MarketManager.Instance.ListSaleItemsFromServer(itemDesignId, status, 0, MarketRules.LatestSales, this.WhileHere(ended =>
            {
                if (ended.Succeeded && shown() is { } filter) SaleHistoryOptionPressed(filter);
            }));
    }

    private int DrawList(SaleHistoryListFilter filter)
    {
        SaleStatus status = filter == SaleHistoryListFilter.Past ? SaleStatus.Sold : SaleStatus.Listed;
        // Both statuses come from the same store, so the status is checked before the limit is
        // applied. The other way round, listed sales could use up the places of sold ones.
        OvSale[] sales = [.. MarketManager.Instance.GetSalesForItemDesign(itemDesignId)
            .Where(sale => sale.SaleStatus == status).Take(MarketRules.LatestSales)];
        cellTemplate.Fill(listContainer, sales, static (SaleHistoryCell cell, OvSale sale) => cell.UpdateUI(sale));
        return sales.Length;
    }
}
