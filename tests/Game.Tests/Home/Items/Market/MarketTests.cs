using System.Globalization;
using Orvane.Game.Home.Items.Market;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Items.Market;

public sealed class MarketTests
{
    private const int IronOre = 5, Goggles = 1111, TradePermit = 80;

    private readonly Player seller = Player.AtHome(3), buyer = Player.AtHome(3);
    private readonly OvMainItem ore;

    public MarketTests()
    {
        seller.Save(new OvResearch { ResearchDesignId = TradePermit, ResearchState = ResearchState.Completed });
        ore = seller.Save(new OvMainItem { ItemDesignId = IronOre, Quantity = 10, ShipId = seller.See(static own => own.Ship.ShipId) });
        buyer.Change<OvUser>(static known => known.Trophy = 1000);
    }

    private HomeShip Ship => field ??= new(seller);
    private static MarketManager Market => MarketManager.Instance;

    [Fact]
    public void One_player_sells_and_another_buys_with_the_fee_and_a_letter_for_the_seller()
    {
        int money = seller.Get<OvUser>().Credits;
        int budget = buyer.Get<OvUser>().Credits;
        Sell(4, 100);
        Assert.Equal((null, 6), (Ship.Heard.Single(), Kept(seller)));
        OvSale sale = seller.All<OvSale>().Single();
        Assert.Contains(buyer.Ask("/MessageService/ListActiveMarketplaceMessages6", ("itemDesignId", IronOre)).Descendants("Message"),
            offer => offer.Attribute("SaleId")?.Value == $"{sale.SaleId}" && offer.Attribute("UserId")?.Value == $"{seller.Id}");
        string Buy() =>
            buyer.Ask("/MarketService/Purchase4", ("saleId", sale.SaleId), ("allowConversion", "False")).Refusal() ?? "";
        Assert.Equal("", Buy());
        Assert.Equal((money + 80, budget - 100, 4), (seller.Get<OvUser>().Credits, buyer.Get<OvUser>().Credits, Kept(buyer)));
        Assert.Contains(seller.All<OvMessage>(),
            letter => letter is { Argument: "ridudiv:80" }
                && letter.MessageString.StartsWith(buyer.Get<OvUser>().Name, StringComparison.Ordinal));
        // The buyer was there, and only sees a note.
        Assert.DoesNotContain(buyer.All<OvMessage>(), static letter => letter.MessageString.Contains("Iron Ore"));
        Assert.Equal(("This offer is gone. Somebody was faster.", budget - 100, 4), (Buy(), buyer.Get<OvUser>().Credits, Kept(buyer)));
    }

    [Fact]
    public void A_member_gets_what_they_have_read_also_when_their_month_ends_before_somebody_buys()
    {
        seller.Change<OvUser>(member => member.VipExpiryDate = seller.Now.AddMinutes(5));
        int money = seller.Get<OvUser>().Credits;
        Sell(4, 100);
        foreach (Player player in new[] { seller, buyer }) player.Clock.Move(TimeSpan.FromMinutes(10));
        Assert.Null(buyer.Ask("/MarketService/Purchase4", ("saleId", seller.All<OvSale>().Single().SaleId)).Refusal());
        Assert.Equal(money + 85, seller.Get<OvUser>().Credits);
    }

    [Fact]
    public void What_makes_no_sense_is_refused_and_changes_nothing() =>
        Assert.All([(0, 100), (-3, 100), (11, 100), (1, 0), (1, -5), (1, 5001)], ((int Quantity, int Price) offer) =>
        {
            Ship.Heard.Clear();
            Sell(offer.Quantity, offer.Price);
            Assert.NotNull(Ship.Heard.Single());
            Assert.Equal((10, 0), (Kept(seller), seller.All<OvSale>().Count));
        });

    [Fact]
    public void A_full_stall_says_so_before_anybody_chooses_a_price()
    {
        Sell(1, 5000);
        Sell(1, 5000);
        HomeVisit visit = new(seller);
        visit.Do(() => SellItemMenuPanel.Open(My.Ship.OvMainItems.First(static item => item.ItemDesignId == IronOre)));
        visit.Game.Run(1);
        Assert.Contains("All places on your stall are taken", visit.Game.TextOf("disclaimerText"));
        visit.Game.Click("confirmButton");
        visit.Game.Run(1);
        Assert.Equal(2, seller.All<OvSale>().Count);
    }

    [Fact]
    public void Whoever_names_no_price_is_asked_like_anybody_and_told_why_it_cannot_be()
    {
        HomeVisit visit = new(seller);
        visit.Do(static () => SellItemMenuPanel.Open(My.Ship.OvMainItems.First(static item => item.ItemDesignId == IronOre)));
        visit.Game.Run(1);
        while (visit.Game.TextOf("priceText") != "0") visit.Game.Click("deleteDigitButton");
        visit.Game.Click("confirmButton");
        visit.Game.Run(1);
        Assert.StartsWith("Sell 1 Iron Ore for 0 Ridudiv?\nThe offer stands", visit.Game.TextOf("OptionPanel(Clone)/content"));
        visit.Game.Press(Key.Digit1);
        Assert.Equal("0", visit.Game.TextOf("priceText"));
        visit.Game.ClickThrough("OptionPanel(Clone)/okButton");
        visit.Game.Run(1);
        Assert.Equal(("Please name a price.", 0), (visit.Game.TextOf("message"), seller.All<OvSale>().Count));
    }

    [Fact]
    public void A_price_is_what_was_typed_as_far_as_the_market_allows()
    {
        Player captain = Player.AtHome(4);
        captain.Save(new OvMainItem { ItemDesignId = IronOre, Quantity = 1, ShipId = captain.See(static own => own.Ship.ShipId) });
        HomeVisit visit = new(captain);
        visit.Do(static () => SellItemMenuPanel.Open(My.Ship.OvMainItems.First(static item => item.ItemDesignId == IronOre)));
        visit.Game.Run(1);
        visit.Game.Click("gasPriceButton");
        // Digits follow what is there.
        while (visit.Game.TextOf("priceText") != "0") visit.Game.Press(Key.Backspace);
        foreach (char digit in "123") visit.Game.Click($"digit{digit}");
        visit.Game.Press(Key.Digit4);
        visit.Game.Press(Key.Pad5);
        Assert.Equal("12,345", visit.Game.TextOf("priceText"));
        visit.Game.Click("digit6");
        Assert.Equal("41,250", visit.Game.TextOf("priceText"));
        // That it is the most that may be asked takes nothing from it.
        foreach ((string button, string price) in new[]
        {
            ("ridudivPriceButton", "82"), ("mineralPriceButton", "41,250"), ("ridudivPriceButton", "82"),
        })
        {
            visit.Game.Click(button);
            Assert.Equal(price, visit.Game.TextOf("priceText"));
        }
    }

    [Fact]
    public void A_typed_price_follows_the_quantity_and_is_the_same_in_gas_and_minerals()
    {
        HomeVisit visit = new(seller);
        visit.Do(static () => SellItemMenuPanel.Open(My.Ship.OvMainItems.First(static item => item.ItemDesignId == IronOre)));
        visit.Game.Run(1);
        visit.Game.Click("gasPriceButton");
        while (visit.Game.TextOf("priceText") != "0") visit.Game.Click("deleteDigitButton");
        foreach (char digit in "500") visit.Game.Click($"digit{digit}");
        foreach ((string button, string price) in new[]
        {
            ("mineralPriceButton", "500"), ("moreButton", "1,000"), ("moreButton", "1,500"), ("lessButton", "1,000"),
            ("gasPriceButton", "1,000"),
        })
        {
            visit.Game.Click(button);
            Assert.Equal(price, visit.Game.TextOf("priceText"));
        }
    }

    /// <summary>At level 3, gas buys little of it: its worth isn't forgotten over that.</summary>
    [Fact]
    public void A_suggested_price_is_worth_the_same_whatever_is_chosen_first()
    {
        const int ParcelThatHums = 3713;
        seller.Save(new OvMainItem { ItemDesignId = ParcelThatHums, Quantity = 2, ShipId = seller.See(static own => own.Ship.ShipId) });
        HomeVisit visit = new(seller);
        visit.Do(() => SellItemMenuPanel.Open(My.Ship.OvMainItems.First(static item => item.ItemDesignId == ParcelThatHums)));
        visit.Game.Run(1);
        int one = int.Parse(visit.Game.TextOf("priceText"), CultureInfo.InvariantCulture);
        visit.Game.Click("gasPriceButton");
        Assert.Equal(("6,250", true), (visit.Game.TextOf("priceText"), visit.Game.TextOf("priceTitleText").Contains("6,250 at most")));
        Assert.Contains($"worth {one} Ridudiv", Question());
        visit.Game.Click("moreButton");
        visit.Game.Click("ridudivPriceButton");
        Assert.Equal($"{2 * one}", visit.Game.TextOf("priceText"));
        Assert.DoesNotContain("neighbors", visit.Game.TextOf("disclaimerText"));
        Assert.DoesNotContain("worth", Question());
        visit.Game.Click("deleteDigitButton");
        Assert.Contains($"worth {2 * one} Ridudiv", Question());
        foreach (char digit in "999") visit.Game.Click($"digit{digit}");
        Assert.Contains($">{2 * one}<", visit.Game.TextOf("disclaimerText"));

        string Question()
        {
            visit.Game.Click("confirmButton");
            visit.Game.Run(1);
            string question = visit.Game.TextOf("OptionPanel(Clone)/content");
            visit.Game.ClickThrough("OptionPanel(Clone)/noButton");
            return question;
        }
    }

    [Fact]
    public void Neighbors_buy_what_is_cheap_and_leave_what_is_not()
    {
        Sell(5, 5);
        Sell(5, 500);
        int money = seller.Get<OvUser>().Credits;
        seller.Clock.Move(TimeSpan.FromHours(2));
        seller.Ask("/UserService/HeartBeat4");
        Assert.Equal([SaleStatus.Sold, SaleStatus.Listed], seller.All<OvSale>().Select(static sale => sale.SaleStatus));
        Assert.Equal(money + 4, seller.Get<OvUser>().Credits);
        // Others read who has sold it, not what their ship is called.
        Assert.Contains(seller.Ask("/MarketService/ListSalesByItemDesignId", ("itemDesignId", IronOre), ("saleStatus", "Sold"))
            .Descendants("Sale"), sale => (string?)sale.Attribute("SellerShipName") == seller.Get<OvUser>().Name);
        seller.Clock.Move(TimeSpan.FromDays(1));
        seller.Ask("/UserService/HeartBeat4");
        Assert.Equal((SaleStatus.Expired, 5), (seller.All<OvSale>()[1].SaleStatus, Kept(seller)));
        Assert.True(seller.Get<OvMainItem>(ore.ItemId).IsNew);
    }

    [Fact]
    public void Prices_and_offers_of_a_moment_are_the_same_whoever_asks_and_move_with_the_days()
    {
        Ship.Do(() => HistoryManager.Instance.DownloadPriceHistory(Goggles, null));
        OvHistory[] days = Ship.Do(() => HistoryManager.Instance.GetPriceHistoryForItemDesign(Goggles).ToArray());
        Assert.True(days.Length >= HistoryManager.FewestDays);
        Assert.True(days.Select(static day => day.Value).Distinct().Count() > 1);
        Ship.Do(() => Market.ListSaleItemsFromServer(IronOre, SaleStatus.Sold, 0, 3, null));
        OvSale[] sold = Ship.Do(() => Market.GetSalesForItemDesign(IronOre).ToArray());
        Assert.Equal(3, sold.Length);
        Assert.All(buyerSees(1000),
            static sale => Assert.NotEqual(sale.Attribute("SellerShipId")!.Value, sale.Attribute("BuyerShipId")!.Value));
        Assert.Equal(sold.Select(static sale => $"{sale.SaleId}"), buyerSees(3).Select(static sale => sale.Attribute("SaleId")!.Value));

        IEnumerable<System.Xml.Linq.XElement> buyerSees(int most)
        {
            buyer.Clock.Move(seller.Now - buyer.Now);
            return buyer.Ask("/MarketService/ListSalesByItemDesignId", ("itemDesignId", IronOre), ("saleStatus", "Sold"), ("from", 0),
                ("to", most)).Descendants("Sale");
        }
    }

    [Fact]
    public void The_latest_sales_of_a_thing_are_told_however_long_ago_they_were()
    {
        Sell(5, 5);
        seller.Clock.Move(TimeSpan.FromDays(20));
        Sell(1, 500);
        Assert.Equal(SaleStatus.Sold, seller.All<OvSale>()[0].SaleStatus);
        int[] rare = seller.See(static own => own.World.Tables.All<ItemDesign>()
            .Where(static design => design is { IsTradable: true, MarketPrice: > 0, DropChance: 1 })
            .Select(static design => design.ItemDesignId).ToArray());
        // Each new item changes what neighbors sell. Of most there are three in the months that are looked through, of none in a week.
        Assert.True(rare.Count(design => seller.Ask("/MarketService/ListSalesByItemDesignId", ("itemDesignId", design),
            ("saleStatus", "Sold"), ("from", 0), ("to", 3)).Descendants("Sale").Count() == 3) > rare.Length / 2);
    }

    [Fact]
    public void A_sale_happens_once_and_on_both_sides_whatever_becomes_of_server_and_answer()
    {
        using RestartingServer server = new();
        Player trader = Player.AtHome(3, server);
        trader.Save(new OvResearch { ResearchDesignId = TradePermit, ResearchState = ResearchState.Completed });
        OvMainItem stock =
            trader.Save(new OvMainItem { ItemDesignId = IronOre, Quantity = 10, ShipId = trader.See(static own => own.Ship.ShipId) });
        HomeShip home = new(trader);
        // The server does it, and ends before anybody hears of it.
        server.Loses = static path => path.Contains("SellItem", StringComparison.Ordinal);
        Offer(4);
        Assert.Empty(home.Heard);
        server.Loses = static _ => false;
        server.Restart();
        home.Wait(TimeSpan.Zero);
        Assert.Null(Assert.Single(home.Heard));
        Assert.Equal((6, 6, 1), Told());

        // It is gone, and nobody has told the game.
        trader.Do(own => own.Delete(own.Get<OvMainItem>(stock.ItemId)));
        Offer(6);
        Assert.NotNull(home.Heard[1]);
        Assert.Single(trader.All<OvSale>());

        void Offer(int quantity) => home.Do(() => Market.SellItem(stock.ItemId, quantity, CurrencyType.Ridudiv, 100, home.Hear));
        (int, int, int) Told() =>
            (Kept(trader),
                home.Do(() => home.Record.OvMainItems.Single(item => item.ItemId == stock.ItemId).Quantity), trader.All<OvSale>().Count);
    }

    private void Sell(int quantity, int price) =>
        Ship.Do(() => Market.SellItem(ore.ItemId, quantity, CurrencyType.Ridudiv, price, Ship.Hear));

    private static int Kept(Player player) => player.All<OvMainItem>().Find(static item => item.ItemDesignId == IronOre)?.Quantity ?? 0;
}
