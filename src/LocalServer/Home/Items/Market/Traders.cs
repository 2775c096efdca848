using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// The neighbors on the market: what they pay, offer and buy. All of it follows from the clock alone, so that the same moment is
/// the same for everybody, however often the server starts. Only what players have bought of them is kept.
/// </summary>
internal sealed class Traders(World world)
{
    /// <summary>Each minute has so many numbers for sales. The last one is the neighbors'.</summary>
    public const int SalesInMinute = 64;

    private const double OffersInMinute = 0.12, SmallOffers = 0.3;
    private const int MostPieces = 12;

    /// <summary>In ridudiv: what newcomers can pay for in gas. With more, large tanks would print money.</summary>
    private const int Trifle = 5;

    private readonly ItemDesign[] goods = world.Tables.Once(nameof(Traders), () => world.Tables.All<ItemDesign>()
        .Where(static design => design is { IsTradable: true, MarketPrice: > 0, DropChance: > 0 }).ToArray());
    private readonly IReadOnlyList<Captain> captains = world.Tables.All<Captain>();

    public static int MinuteOf(DateTime time) => (int)(time - Turn.Origin).TotalMinutes;

    public static bool IsTraders(int saleId) => saleId % SalesInMinute == SalesInMinute - 1;

    /// <summary>What one costs at that moment, in ridudiv. Weeks go up and down, and so do days.</summary>
    public static double PriceOf(ItemDesign design, DateTime time)
    {
        double days = (time - Turn.Origin).TotalDays;
        return design.MarketPrice * (1 + 0.4 * Wave(design.ItemDesignId, days / 5) + 0.2 * Wave(-design.ItemDesignId, days * 1.3));
    }

    /// <summary>What they have offered since then, or one thing alone, oldest first, as it stands now.</summary>
    public IEnumerable<OvSale> Since(DateTime time, int itemDesignId = 0)
    {
        for (int minute = MinuteOf(time); minute <= MinuteOf(world.CurrentTime); minute++)
            if (In(minute, itemDesignId) is { } sale) yield return sale;
    }

    public OvSale? Find(int saleId)
    {
        int minute = saleId / SalesInMinute;
        return minute <= MinuteOf(world.CurrentTime) ? In(minute) : null;
    }

    /// <summary>How an offer has ended by now: one of them has bought it, or nobody wanted it. Null while it stands.</summary>
    public (DateTime Date, Captain? Buyer)? EndOf(OvSale sale)
    {
        if (BuyerOf(sale) is { } sold && sold.Date <= world.CurrentTime) return sold;
        DateTime last = sale.StatusDate + MarketRules.Duration;
        return last <= world.CurrentTime ? (last, null) : null;
    }

    /// <summary>Lets the record tell of that end.</summary>
    public void Settle(OvSale sale)
    {
        if (EndOf(sale) is not var (date, buyer)) return;
        if (buyer == null) Close(sale, SaleStatus.Expired, date);
        else Close(sale, SaleStatus.Sold, date, buyer.CaptainId, buyer.CaptainName);
    }

    /// <summary>The moment when one of them buys what a player offers, and who. Nobody pays much more than they must.</summary>
    public (DateTime Date, Captain Buyer)? BuyerOf(OvSale sale)
    {
        if (world.Tables.Find<ItemDesign>(sale.ItemDesignId) is not { MarketPrice: > 0 } design) return null;
        if (!IsTraders(sale.SaleId) && sale.RidudivValue > MarketRules.Worth(design, sale.Quantity)) return null;
        double greed = sale.RidudivValue / (PriceOf(design, sale.StatusDate) * sale.Quantity);
        double minutes = (5 + 40 * Roll(sale.SaleId, 1)) * Math.Pow(12, (greed - 0.8) / 0.35);
        if (minutes >= MarketRules.Duration.TotalMinutes) return null;
        int buyer = (int)(Roll(sale.SaleId, 2) * captains.Count);
        // Nobody buys from themselves.
        if (captains[buyer].CaptainId == sale.SellerShipId) buyer = (buyer + 1) % captains.Count;
        return (sale.StatusDate.AddMinutes(minutes), captains[buyer]);
    }

    private OvSale? In(int minute, int itemDesignId = 0)
    {
        if (minute < 0 || Roll(minute, 0) >= OffersInMinute) return null;
        ItemDesign design = Choose(Roll(minute, 1));
        if (itemDesignId != 0 && itemDesignId != design.ItemDesignId) return null;
        DateTime listed = Turn.Origin.AddMinutes(minute);
        // Of what can be used again and again, one is enough.
        bool isSingle = design.DropChance < 40 || design.IsGear || design.ItemSubType == ItemSubType.AIBook;
        int most = Roll(minute, 6) < SmallOffers ? Math.Max(1, Trifle / design.MarketPrice) : MostPieces;
        int quantity = isSingle ? 1 : 1 + (int)(Roll(minute, 2) * most);
        double greed = 0.85 + 0.45 * Roll(minute, 3);
        int price = (int)Math.Max(MarketRules.Worth(design, quantity), Math.Round(PriceOf(design, listed) * quantity * greed));
        Captain seller = captains[(int)(Roll(minute, 5) * captains.Count)];
        int resources = CrewPrices.Rounded(RidudivPrices.ResourcesFor(price));
        bool isTrifle = price <= Trifle
            && resources <= MarketRules.HighestPrice(CurrencyType.Gas, NeighborShips.FirstLevelOf(world, seller), world.Setting);
        CurrencyType currency = !isTrifle ? CurrencyType.Ridudiv : Roll(minute, 4) switch
        {
            < 0.35 => CurrencyType.Gas,
            < 0.7 => CurrencyType.Mineral,
            _ => CurrencyType.Ridudiv,
        };
        OvSale sale = new()
        {
            SaleId = (minute * SalesInMinute) + SalesInMinute - 1,
            SaleStatus = SaleStatus.Listed,
            StatusDate = listed,
            ItemDesignId = design.ItemDesignId,
            Quantity = quantity,
            CurrencyType = currency,
            CurrencyValue = currency == CurrencyType.Ridudiv ? price : resources,
            RidudivValue = price,
            SellerShipId = seller.CaptainId,
            SellerShipName = seller.CaptainName,
        };
        Settle(sale);
        return sale;
    }

    public static void Close(OvSale sale, SaleStatus status, DateTime date, int buyerId = 0, string buyer = "")
    {
        sale.SaleStatus = status;
        sale.StatusDate = date;
        sale.BuyerShipId = buyerId;
        sale.BuyerShipName = buyer;
    }

    /// <summary>What is found often is offered often.</summary>
    private ItemDesign Choose(double roll) => goods.Draw(static design => design.DropChance, roll);

    /// <summary>A smooth line between -1 and 1 that never comes back.</summary>
    private static double Wave(int seed, double at)
    {
        int step = (int)Math.Floor(at);
        double part = at - step;
        double smooth = part * part * (3 - 2 * part);
        return 2 * (Roll(seed, step) * (1 - smooth) + Roll(seed, step + 1) * smooth) - 1;
    }

    /// <summary>The same question always gives the same number, from 0 to below 1.</summary>
    private static double Roll(int seed, int index)
    {
        unchecked
        {
            ulong mixed = (((ulong)(uint)seed << 32) | (uint)index) + 0x9E3779B97F4A7C15;
            mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
            mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
            return ((mixed ^ (mixed >> 31)) >> 11) / (double)(1UL << 53);
        }
    }
}
