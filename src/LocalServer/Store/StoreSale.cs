using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.LocalServer;

/// <summary>What the bank adds to some of its packs for a few days.</summary>
public sealed class StoreSale : OvObject
{
    [Wire] public int StoreSaleId { get; set; }
    [Wire] public string Title { get; set; } = "";
    [Wire] public SaleType SaleType { get; set; }

    /// <summary>The percentage of a bonus; else the id of what comes along.</summary>
    [Wire] public int Argument { get; set; }

    [Wire] public int Quantity { get; set; }

    /// <summary>What the buyer's fleet gets, with the price in dollars as a word.</summary>
    [Wire] public string FleetGift { get; set; } = "";

    /// <summary>The ids of the products, with commas between them.</summary>
    [Wire] public string Products { get; set; } = "";

    [Wire] public DateTime FromDate { get; set; }
    [Wire] public int AvailableEveryXDays { get; set; }
    [Wire] public int AvailableForDays { get; set; }

    /// <summary>Tells of the sale that runs, if there is one.</summary>
    public static void Announce(World world, LiveOps today)
    {
        DateTime now = world.CurrentTime;
        StoreSale? sale = world.Tables.All<StoreSale>()
            .FirstOrDefault(sale =>
                sale.FromDate <= now && OfferDays.Open(sale.FromDate, now, sale.AvailableEveryXDays, sale.AvailableForDays));
        if (sale == null) return;
        today.SaleType = sale.SaleType;
        today.SaleTitle = sale.Title;
        today.SaleArgument = sale.Argument;
        today.SaleQuantity = sale.Quantity;
        today.SaleRewardString = sale.FleetGift;
        today.SaleItemMask = sale.Products.Split(',').Sum(PurchaseMaskHelper.ConvertProductIdToInt);
        today.SaleEndDate = now.Date.AddDays(sale.AvailableForDays - (now.Date - sale.FromDate.Date).Days % sale.AvailableEveryXDays);
        today.SaleStartDate = today.SaleEndDate.AddDays(-sale.AvailableForDays);
    }
}
