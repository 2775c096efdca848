/*
 * Describes the month card on offer, with its rewards as unparsed strings. PurchaseMonthCardPanel
 * takes RewardStringDaily from the first row and parses it for the daily cells.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>The monthly card, which brings something every day.</summary>
public sealed class MonthlySupplyData : ActivityTable<SupplyItemDesign>;

public sealed class SupplyItemDesign
{
    public string? MonthlySupplyDesignID { get; set; }
    public string? PromotionDesignId { get; set; }
    public string? PurchaseFrom { get; set; }
    public string? PurchaseTo { get; set; }
    public string? Title { get; set; }
    public string? RewardStringNow { get; set; }
    public string? RewardStringDaily { get; set; }
}
