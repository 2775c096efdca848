using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>All that is for sale: what players offer each other, and what the neighbors do.</summary>
internal sealed class Market(World world)
{
    private static readonly TimeSpan kept = TimeSpan.FromDays(7);

    private readonly Traders traders = new(world);

    /// <summary>Everything of the last days as it stands now, or one thing alone, oldest first. The sales are for a look only.</summary>
    public IEnumerable<OvSale> All(int days = 1, int itemDesignId = 0)
    {
        DateTime since = world.CurrentTime.AddDays(-days);
        Dictionary<int, OvSale> players = world.Shown<OvSale>(static sale => sale.Copy())
            .Where(sale => sale.StatusDate > since && (itemDesignId == 0 || sale.ItemDesignId == itemDesignId))
            .ToDictionary(static sale => sale.SaleId);
        return traders.Since(since, itemDesignId).Where(sale => !players.ContainsKey(sale.SaleId)).Concat(players.Values.Select(Current))
            .OrderBy(static sale => sale.SaleId);
    }

    /// <summary>The sale as it is now, ready to be changed.</summary>
    public OvSale? Find(int saleId)
    {
        if (world.Find<OvSale>(saleId) is not { } record) return Traders.IsTraders(saleId) ? traders.Find(saleId) : null;
        if (!Traders.IsTraders(saleId)) Settle(world.OwnerOf(record));
        return record;
    }

    /// <summary>A new offer, which everybody hears of.</summary>
    public OvSale Open(Player seller, OvSale sale)
    {
        int first = Traders.MinuteOf(world.CurrentTime) * Traders.SalesInMinute;
        sale.SaleId = Enumerable.Range(first, Traders.SalesInMinute - 1).Where(id => world.Find<OvSale>(id) == null)
            .Cast<int?>().FirstOrDefault()
            ?? throw new Refusal("There is a crowd at the market. Please try again in a minute.");
        ForgetOld(seller);
        seller.Save(sale);
        world.Push(ChannelNames.Market, MessageOf(sale));
        return sale;
    }

    /// <summary>Ends what has ended for a player since somebody last looked: a neighbor has bought it, or nobody wanted it.</summary>
    public void Settle(Player seller)
    {
        foreach (OvSale sale in seller.All<OvSale>().Where(static sale => sale.SaleStatus == SaleStatus.Listed))
        {
            if (traders.EndOf(sale) is not var (date, buyer)) continue;
            if (buyer == null) Return(seller, sale);
            else Sell(sale, date, buyer.CaptainId, buyer.CaptainName);
        }
    }

    /// <summary>The offer is taken. The seller gets what the market leaves of the price, with a letter.</summary>
    public void Sell(OvSale sale, DateTime date, int buyerId, string buyer)
    {
        DateTime offered = sale.StatusDate;
        Traders.Close(sale, SaleStatus.Sold, date, buyerId, buyer);
        world.Save(sale);
        world.Push(ChannelNames.Market, MessageOf(sale));
        Player seller = world.OwnerOf(sale);
        if (Traders.IsTraders(sale.SaleId))
        {
            ForgetOld(seller);
            return;
        }
        int tax = MarketRules.Tax(seller.Get<OvUser>(), offered);
        OvResourceGroup income = new(sale.CurrencyType, MarketRules.AfterTax(sale.CurrencyValue, tax));
        seller.Receive(income, Rest.Comes);
        TaskBook.Count(seller, ObjectiveType.SuccessfulSales);
        Inbox.TellOfIncome(seller,
            $"{NameOf(buyerId, buyer)} has bought {sale.Quantity} {DesignOf(sale).ItemDesignName} from you. The market keeps {tax}% of the price.",
            income, since: date);
    }

    /// <summary>What the player has sold in the last days. The list of offers, from which it is gone, doesn't tell.</summary>
    public IEnumerable<OvMessage> SoldBy(Player seller) =>
        seller.All<OvSale>().Where(sale => sale.SaleStatus == SaleStatus.Sold && world.Find<ItemDesign>(sale.ItemDesignId) != null)
            .Select(MessageOf);

    /// <summary>How the chat tells of it. The words are those that games look for.</summary>
    public OvMessage MessageOf(OvSale sale)
    {
        ItemDesign design = DesignOf(sale);
        int seller = Traders.IsTraders(sale.SaleId) ? sale.SellerShipId : CaptainOf(sale.SellerShipId);
        // The buyer tells the seller, or the seller everybody.
        bool isSold = sale.SaleStatus == SaleStatus.Sold;
        (int speakerId, int listenerId) = isSold ? (CaptainOf(sale.BuyerShipId), seller) : (seller, 0);
        OvUser? speaker = People.Find(world, speakerId);
        OvItem? fine = sale.ItemId != 0
            && world.Find<OvMainItem>(sale.ItemId) is { BonusEnhancementType: not EnhancementType.None } piece ? piece : null;
        return new()
        {
            MessageId = sale.SaleId,
            SaleId = sale.SaleId,
            MessageType = MessageType.Market,
            ActivityType = sale.SaleStatus switch
            {
                SaleStatus.Sold => ActivityType.MarketSold,
                SaleStatus.Expired => ActivityType.MarketExpired,
                _ => ActivityType.MarketListed,
            },
            Argument = new OvResourceGroup(CurrencyType.Item, sale.Quantity)
            {
                resourceId = sale.ItemDesignId,
                enhancementString = $"{fine?.BonusEnhancementType}",
                enhancementValue = fine?.BonusEnhancementValue ?? 0,
            }.ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: true),
            ActivityArgument = new OvResourceGroup(sale.CurrencyType, sale.CurrencyValue)
                .ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: true),
            MessageString = $"{(isSold ? "Bought" : "Selling")} {sale.Quantity} {design.ItemDesignName}"
                + (fine == null ? "" : $" +{fine.BonusEnhancementValue:0.##} {fine.BonusEnhancementType}"),
            MessageDate = sale.StatusDate,
            UserId = speakerId,
            ToUserId = listenerId,
            UserName = speaker?.Name ?? sale.SellerShipName,
            UserSpriteId = speaker?.IconSpriteId ?? 0,
            ShipDesignId = speaker?.ShipDesignId ?? 0,
            Trophy = speaker?.Trophy ?? 0,
            AllianceId = speaker?.AllianceId ?? 0,
            AllianceName = speaker?.AllianceName ?? "",
            AllianceSpriteId = speaker?.AllianceSpriteId ?? 0,
        };
    }

    /// <summary>The sale as others read of it.</summary>
    public OvSale NameCaptains(OvSale sale)
    {
        OvSale seen = sale.Copy();
        seen.SellerShipName = NameOf(sale.SellerShipId, sale.SellerShipName);
        seen.BuyerShipName = NameOf(sale.BuyerShipId, sale.BuyerShipName);
        return seen;
    }

    /// <summary>Sales know ships by their names. What is read is about the captains.</summary>
    public string NameOf(int ship, string otherwise) => People.Find(world, CaptainOf(ship))?.Name ?? otherwise;

    /// <summary>Neighbors trade under their own number.</summary>
    private int CaptainOf(int ship) => world.Find<OvShip>(ship)?.UserId ?? ship;

    public ItemDesign DesignOf(OvSale sale) => world.Get<ItemDesign>(sale.ItemDesignId);

    /// <summary>Of each thing the last few stay for whoever wants to know what it has brought.</summary>
    private void ForgetOld(Player seller)
    {
        IEnumerable<OvSale> outdated = seller.All<OvSale>().Where(static old => old.SaleStatus != SaleStatus.Listed)
            .GroupBy(static old => (old.ItemDesignId, old.SaleStatus))
            .SelectMany(static alike => alike.OrderByDescending(static old => old.StatusDate).Skip(MarketRules.LatestSales))
            .Where(old => old.StatusDate < world.CurrentTime - kept);
        foreach (OvSale old in outdated) seller.Delete(old);
    }

    /// <summary>What nobody sees yet: a neighbor has bought it, and its seller has not looked since.</summary>
    private OvSale Current(OvSale sale)
    {
        if (sale.SaleStatus != SaleStatus.Listed || Traders.IsTraders(sale.SaleId)) return sale;
        OvSale seen = sale.Copy();
        traders.Settle(seen);
        return seen;
    }

    private void Return(Player seller, OvSale sale)
    {
        traders.Settle(sale);
        seller.Save(sale);
        OvMainItem stack = seller.Find<OvMainItem>(sale.ItemId) ?? new() { ItemDesignId = sale.ItemDesignId, ShipId = sale.SellerShipId };
        stack.Quantity += sale.Quantity;
        if (DesignOf(sale).IsInLocker) stack.IsNew = true;
        seller.Save(stack);
        Inbox.TellOfIncome(seller,
            $"Nobody wanted to buy {sale.Quantity} {DesignOf(sale).ItemDesignName} at your price. All of it is back with your items, beside the shop.",
            new(CurrencyType.Item, sale.Quantity, sale.ItemDesignId), since: sale.StatusDate);
    }
}
