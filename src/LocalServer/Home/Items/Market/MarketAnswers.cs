/*
 * Answers requests to offer, buy and list things on the market, and to show what they have cost.
 * Selling and buying run their checks before they move goods or money, and leave the record of the
 * sale to Market. Two kinds of offers pass through the same code: those of players, with a stack
 * and an owner behind them, and those of the neighbors, which Traders works out from the clock and
 * knows by their id. Both lists of offers turn their filters into one test of the design and share
 * one query.
 */
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Buying, selling, and what things have been worth.</summary>
internal static class MarketAnswers
{
    /// <summary>
    /// MostListed caps the list of sales as well as the list of offers, whatever the request asks
    /// for.
    /// </summary>
    private const int HistoryDays = 14, MostListed = 100;

    /// <summary>In days: of the rarest things one is sold in a month.</summary>
    private const int LongestLook = 200;

    /// <summary>The things leave the ship at once. The money comes when somebody buys them.</summary>
    [Serves("/MarketService/SellItem3", Checksum = "accessToken itemId quantity currencyType currencyValue clientDateTime key")]
    private static Reply Sell(Player player, int itemId, int quantity, CurrencyType currencyType, int currencyValue)
    {
        // Refuses a quantity below 1, a stack that is gone and more pieces than are available. A
        // stack that comes back has a design, so the next lines can read it without a null test.
        OvMainItem stack = Stock.Free(player, itemId, quantity);
        if (!stack.ItemDesign!.IsTradable) throw new Refusal("This item cannot be traded in the market.");
        if (quantity > MarketRules.Saleable(player.Ship, stack)) throw new Refusal("This is in use: {0}.", stack.ItemDesign.ItemDesignName);
        if (currencyType is not (CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Ridudiv))
            throw new Refusal("Nobody pays with that.");
        // A ship without a design counts as level 1. A highest price of 0 closes the currency to
        // this ship, and is tested first: otherwise the player would read that nobody may ask for
        // more than 0.
        int highest = MarketRules.HighestPrice(currencyType, player.Ship.ShipDesign?.ShipLevel ?? 1, player.World.Setting);
        if (highest == 0) throw new Refusal("With a ship of this size you can only ask for ridudiv.");
        if (currencyValue < 1) throw new Refusal("Please name a price.");
        if (currencyValue > highest) throw new Refusal("Nobody may ask for more than {0}.", highest);
        Market market = new(player.World);
        // Settling comes before the count below, so that the number of standing offers rests on
        // the statuses it leaves behind.
        market.Settle(player);
        OvUser seller = player.Get<OvUser>();
        int standing = player.All<OvSale>().Count(static sale => sale.SaleStatus == SaleStatus.Listed);
        if (MarketRules.RefuseOffer(seller, standing) is { } reason) throw new Refusal(reason, MarketRules.Places(seller));
        // Every check of this method lies above, so a refused offer leaves the stack as it was.
        Stock.Take(player, stack, quantity);
        // RidudivValue makes offers in different currencies comparable, and Traders.BuyerOf
        // reckons with it. At 0.8 of the current price a neighbor buys after 5 to 45 minutes; at
        // 1.15 the wait is twelve times as long, 60 to 540 minutes, if the offer stands that long
        // and doesn't exceed the thing's worth.
        market.Open(player, new()
        {
            SaleStatus = SaleStatus.Listed,
            StatusDate = player.Now,
            ItemId = itemId,
            ItemDesignId = stack.ItemDesignId,
            Quantity = quantity,
            CurrencyType = currencyType,
            CurrencyValue = currencyValue,
            RidudivValue = MarketRules.InRidudiv(currencyType, currencyValue),
            SellerShipId = player.Ship.ShipId,
            SellerShipName = player.Ship.ShipName,
        });
        return new();
    }

    /// <summary>With conversion, ridudiv pay for the gas or the minerals that the buyer lacks.</summary>
    [Serves("/MarketService/Purchase4", Checksum = "accessToken saleId clientDateTime key")]
    private static Reply Buy(Player player, int saleId, bool allowConversion = false)
    {
        Market market = new(player.World);
        // An unknown id and a sale that is no longer listed get the same answer.
        if (market.Find(saleId) is not { SaleStatus: SaleStatus.Listed } sale)
            throw new Refusal("This offer is gone. Somebody was faster.");
        // The last of each minute's 64 numbers is the neighbors': 127 leaves 63 and is theirs, 128
        // leaves 0 and is a player's.
        bool isTraders = Traders.IsTraders(saleId);
        // The order of the test matters: a neighbor's offer carries a captain's id as its seller,
        // so OwnerOf is asked for players' sales alone.
        if (!isTraders && player.World.OwnerOf(sale).Id == player.Id) throw new Refusal("This is your own offer.");
        ItemDesign design = market.DesignOf(sale);
        if (!MarketRules.MayPayWith(sale.CurrencyType, player.Get<OvUser>(), player.World.Setting))
            throw new Refusal("You can't trade for ridudiv yet.");
        // This rule looks at the seller's account and the next at the buyer's. Both concern trade
        // between players, so neighbors' offers skip them.
        if (!isTraders && MarketRules.IsGivenAway(sale, design, player.World.OwnerOf(sale).Get<OvUser>(), player.World.Setting))
            throw new Refusal("Its seller is new here and asks less than it is worth, so you can't buy it. Please choose another offer.");
        if (!isTraders && MarketRules.IsOverpaid(sale, design, player.Get<OvUser>(), player.World.Setting))
            throw new Refusal("This costs more than it is worth. You can pay other captains that much once you have {0} trophies.",
                player.World.Setting.MinTrophiesForRidudivTrading);
        // Room is checked before the payment, so a full locker costs nothing.
        if (!MarketRules.HasRoomFor(player.Ship, design, sale.Quantity)) throw new Refusal("Your locker has no room for this.");
        player.Pay(new(sale.CurrencyType, sale.CurrencyValue), allowConversion);
        // What is bought here can be sold here again: that spends nothing.
        if (sale.CurrencyType == CurrencyType.Ridudiv) Diary.NoteDeed(player, ObjectiveType.SpendRidudiv, -sale.CurrencyValue);
        string seller = market.NameOf(sale.SellerShipId, sale.SellerShipName);
        // A neighbor's offer has no stack behind it, so its things are made new. Gear that is one
        // of a kind comes as a stack for each piece, and the answer shows the last. A player's
        // offer hands over pieces of the stack that the sale names.
        OvMainItem received = isTraders
            ? Stock.Make(player, design, sale.Quantity).Last()
            : LockerAnswers.HandOver(player, player.World.Get<OvMainItem>(sale.ItemId), sale.Quantity, Letter(sale, design, seller),
                isKept: false);
        // HandOver is given the letter along with the things; Stock.Make takes none, so it is sent
        // here.
        if (isTraders)
            Inbox.TellOfIncome(player, Letter(sale, design, seller),
                new(CurrencyType.Item, sale.Quantity, design.ItemDesignId), isKept: false);
        market.Sell(sale, player.Now, player.Ship.ShipId, player.Ship.ShipName);
        return new(received);
    }

    /// <summary>Sales of one thing, the newest first.</summary>
    [Serves("/MarketService/ListSalesByItemDesignId", Anonymous = true)]
    private static Reply List(World world, int itemDesignId, SaleStatus saleStatus, int from = 0, int to = MostListed)
    {
        Market market = new(world);
        // The parameter "to" works as a number of sales, not as an end position: from 20 and to 50
        // skips 20 and returns up to 50.
        int count = Math.Clamp(to, 0, MostListed), days = 1;
        OvSale[] sales;
        // Looks back 6 days, then 36, then 216, until enough sales are found; 216 is past
        // LongestLook and ends the search. Only sold things are worth the longer look, other
        // statuses get the first 6 days. Each round reads the whole span anew, so nothing is
        // listed twice.
        do
        {
            days *= 6;
            sales = [.. market.All(days, itemDesignId).Where(sale => sale.SaleStatus == saleStatus)
                .OrderByDescending(static sale => sale.StatusDate).Skip(Math.Max(0, from)).Take(count)];
        }
        while (sales.Length < count && saleStatus == SaleStatus.Sold && days < LongestLook);
        return new Reply().With("Sales", sales.Select(market.NameCaptains).ToArray());
    }

    /// <summary>The price at each of the last days' ends, and now.</summary>
    [Serves("/HistoryService/PriceHistory", Anonymous = true)]
    private static Reply ListPrices(World world, int itemDesignId)
    {
        ItemDesign design = world.Get<ItemDesign>(itemDesignId);
        // Without a market price there is no curve to draw, so the list is empty.
        if (!design.IsTradable || design.MarketPrice < 1) return new Reply().With("Histories", []);
        DateTime today = world.CurrentTime.Date;
        // The days run from -13 to 0. Day -1 is yesterday and takes the price at today's midnight,
        // where it ended; day 0 takes the price of this moment. The id counts days since the Unix
        // epoch, so a date keeps its id from one request to the next.
        return new Reply().With("Histories", Enumerable.Range(1 - HistoryDays, HistoryDays).Select(day => new OvHistory
        {
            HistoryId = (int)(today - DateTime.UnixEpoch).TotalDays + day,
            HistoryType = HistoryType.ItemPrices,
            Argument = itemDesignId,
            Value = Math.Max(1, (long)Math.Round(
                Traders.PriceOf(design, day == 0 ? world.CurrentTime : today.AddDays(day + 1)))),
            Date = today.AddDays(day),
        }).ToArray());
    }

    /// <summary>The latest offers, as the chat shows them. A user's id asks for theirs alone.</summary>
    [Serves("/MessageService/ListActiveMarketplaceMessages5")]
    private static Reply ListOffers(Player player, string itemSubType = "", string rarity = "", int userId = 0,
        CurrencyType currencyType = CurrencyType.Unknown, int itemDesignId = 0) =>
        Offers(player, userId, currencyType, itemDesignId,
            design => IsOf(design.ItemSubType, itemSubType, ItemSubType.None) && IsOf(design.Rarity, rarity, Rarity.None));

    /// <summary>Lists the offers by the shelves of the market.</summary>
    [Serves("/MessageService/ListActiveMarketplaceMessages6")]
    private static Reply ListShelf(Player player, MarketFilterItemCategory category = MarketFilterItemCategory.All,
        int type = 0, string rarity = "",
        int userId = 0, CurrencyType currencyType = CurrencyType.Unknown, int itemDesignId = 0) =>
        Offers(player, userId, currencyType, itemDesignId,
            design => MarketShelves.Holds(category, type, design) && IsOf(design.Rarity, rarity, Rarity.None));

    /// <summary>
    /// For userId, currency and itemDesignId, 0 or Unknown means no filter; isWanted holds what
    /// differs between the two requests.
    /// </summary>
    private static Reply Offers(Player player, int userId, CurrencyType currency, int itemDesignId, Func<ItemDesign, bool> isWanted)
    {
        if (userId != 0 && userId != player.Id) throw new Refusal("You can only do this for yourself.");
        Market market = new(player.World);
        market.Settle(player);
        // The player's own offers are found by ship id. A neighbor's offer has a captain's id in
        // that field, which could be the same number, so it is ruled out first. TakeLast keeps the
        // end of the list when there are more than 100.
        return new Reply().With("Messages", market.All().Where(sale => sale.SaleStatus == SaleStatus.Listed
                && (currency == CurrencyType.Unknown || sale.CurrencyType == currency)
                && (itemDesignId == 0 || sale.ItemDesignId == itemDesignId)
                && (userId == 0 || (!Traders.IsTraders(sale.SaleId) && sale.SellerShipId == player.Ship.ShipId))
                && isWanted(market.DesignOf(sale)))
            .TakeLast(MostListed).Select(market.MessageOf).ToArray());
    }

    /// <summary>A filter names what it wants; one that isn't set wants all.</summary>
    private static bool IsOf<T>(T value, string wanted, T any) where T : struct, Enum =>
        !Enum.TryParse(wanted, out T asked) || asked.Equals(any) || asked.Equals(value);

    /// <summary>
    /// A FormattableString keeps the text and its values apart, so the receiver can still format
    /// them its own way.
    /// </summary>
    private static FormattableString Letter(OvSale sale, ItemDesign design, string seller) =>
        $"You have bought {sale.Quantity} {design.ItemDesignName} from {seller}. It is beside the shop, with your other items.";
}
