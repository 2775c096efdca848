using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Home.Items;

/// <summary>
/// A captain who does nothing but trade for a month. Four times a day the stores are full of gas and minerals again; they buy whatever
/// somebody pays more for, make of it what is worth more, and sell as dearly as the neighbors allow. A class for each level, since months
/// take long and only classes run side by side.
/// </summary>
[TakesLong]
public abstract class TradingMonthTests(int shipLevel, bool isRegional = false)
{
    private const int Days = 30, VisitsADay = 4, MostADay = 40, MostTries = 12;

    /// <summary>The trade permits, and the level of the ship whose laboratory gets them.</summary>
    private static readonly (int Research, int Level)[] permits = [(80, 2), (8002, 3), (8003, 5), (8004, 7), (8005, 9)];

    [Fact]
    public void Nobody_lives_on_trade_alone()
    {
        using RestartingServer? region = isRegional ? new(isRegional) : null;
        Player trader = Player.AtHome(shipLevel, region);
        // Nobody else buys in their months.
        trader.Clock.Move(TimeSpan.FromDays(2 * Days * shipLevel));
        trader.Change<OvUser>(user =>
        {
            user.Credits = 1000;
            user.Trophy = 1000;
            user.VipExpiryDate = trader.Now.AddDays(Days + 1);
        });
        foreach ((int research, _) in permits.Where(permit => permit.Level <= shipLevel))
            trader.Save(new OvResearch { ResearchDesignId = research, ResearchState = ResearchState.Completed });
        int before = Ridudiv(trader);
        for (int visit = 0; visit < Days * VisitsADay; visit++)
        {
            trader.Clock.Move(TimeSpan.FromHours(24.0 / VisitsADay));
            FillStores(trader);
            trader.Ask("/UserService/HeartBeat4");
            BuyFromNeighbors(trader);
            BuyInShop(trader);
            if (isRegional) BuyInActivities(trader);
            Combine(trader);
            Sell(trader);
        }
        int income = (Ridudiv(trader) - before) / Days;
        Assert.True(income <= MostADay, $"{income} ridudiv a day at level {shipLevel}");
    }

    private static int Ridudiv(Player trader) => trader.Get<OvUser>().Credits;

    private static void FillStores(Player trader) => trader.Do(static own =>
    {
        own.Receive(new(CurrencyType.Gas, Math.Max(0, own.Ship.GasCapacity - own.Ship.TotalGas)), Rest.Comes);
        own.Receive(new(CurrencyType.Mineral, Math.Max(0, own.Ship.MineralCapacity - own.Ship.TotalMinerals)), Rest.Comes);
    });

    /// <summary>What a neighbor pays for it, when the market has kept its part.</summary>
    private static int Income(ItemDesign design, int quantity) => !design.IsTradable || design.MarketPrice < 1 ? 0
        : MarketRules.AfterTax((int)MarketRules.Worth(design, quantity), MarketRules.LeastTax);

    private static bool Pays(OvResourceGroup price, int income) =>
        income > (price.resourceType == CurrencyType.Ridudiv ? price.quantity : 0);

    private static void BuyFromNeighbors(Player trader)
    {
        int[] bargains = trader.See(static own => new Market(own.World).All()
            .Where(sale => sale.SaleStatus == SaleStatus.Listed && Traders.IsTraders(sale.SaleId)
                && Pays(new(sale.CurrencyType, sale.CurrencyValue), Income(own.World.Get<ItemDesign>(sale.ItemDesignId), sale.Quantity)))
            .Select(static sale => sale.SaleId).ToArray());
        foreach (int sale in bargains) trader.Ask("/MarketService/Purchase4", ("saleId", sale));
    }

    /// <summary>The offer of the day, the merchant's boxes, and stickers.</summary>
    private static void BuyInShop(Player trader)
    {
        (LimitedOffer today, LimitedOffer[] boxes) =
            trader.See(static own => (new DailyOffers(own.World).Limited, new DailyOffers(own.World).Cargo));
        for (int count = 0; count < MostTries && IsBargain(today); count++)
            if (trader.Ask("/UserService/PurchaseCatalog2", ("argument", today.GoodsEntry.resourceId)).Refusal() != null) break;
        foreach ((int box, LimitedOffer offer) in boxes.Index())
            if (IsBargain(offer))
                trader.Ask("/UserService/CollectDailyReward2", ("dailyRewardStatus", Enum.Parse<DailyRewardStatus>($"Cargo{box + 1}")),
                    ("argument", offer.GoodsEntry.resourceId));
        foreach (int set in trader.See(static own => own.World.Tables.All<SkinSet>().Where(set => set.Cost is [var price]
            && Pays(price, own.World.Tables.All<Skin>().Where(skin => skin.SkinSetId == set.SkinSetId && skin.SkinType == SkinType.Sticker)
                .Sum(skin => own.World.Tables.All<ItemDesign>().Where(design =>
                    design.ItemSubType == ItemSubType.Sticker && design.ModuleArgument == skin.SkinId).Sum(design => Income(design, 1)))))
            .Select(static set => set.SkinSetId).ToArray()))
            for (int count = 0; count < MostTries; count++) trader.Ask("/UserService/PurchaseSkin", ("skinSetId", set));

        bool IsBargain(LimitedOffer offer) => offer.GoodsEntry is { resourceType: CurrencyType.Item } goods
            && Pays(offer.PriceEntry, trader.See(own => Income(own.World.Get<ItemDesign>(goods.resourceId), goods.quantity)));
    }

    /// <summary>What the region sells pays by what comes for having spent so much, and may be sold again.</summary>
    private static void BuyInActivities(Player trader)
    {
        trader.AskRegion("/php/activity/dailyshop-buyall.php", 0);
        foreach (int gift in new[] { 200401, 200402, 200403 }) trader.AskRegion("/php/activity/ThemeLimitedGift-Buy.php", gift);
        trader.AskRegion("/php/activity/ConsumeTask-Reward.php", 0);
    }

    private static void Combine(Player trader)
    {
        int[] products = trader.See(static own => own.World.Tables.All<ItemDesign>().Where(product => product.Ingredients.Count > 0
                && Income(product, 1) > product.Ingredients.Sum(part => Income(own.World.Get<ItemDesign>(part.resourceId), part.quantity)))
            .Select(static product => product.ItemDesignId).ToArray());
        HashSet<int> refused = [];
        while (trader.See(own => products.Where(product => !refused.Contains(product)
            && Recipes.IsEnough(own.Ship, own.World.Get<ItemDesign>(product), 1)).FirstOrDefault()) is > 0 and var next)
            if (trader.Ask("/ItemService/CombineItem4", ("itemDesignId", next), ("quantity", 1)).Refusal() != null) refused.Add(next);
    }

    /// <summary>The dearest first, at what it is worth, or less while prices are low.</summary>
    private static void Sell(Player trader)
    {
        (int Item, int Quantity, int Price)[] wares = trader.See(static own => own.Ship.OvMainItems
            .Where(static item => item is { QuantityAvailable: > 0, ItemDesign: { IsTradable: true, MarketPrice: > 0 } })
            .Select(item => (item.ItemId, item.QuantityAvailable, Price(item.ItemDesign!, item.QuantityAvailable, own.Now)))
            .OrderByDescending(static ware => ware.Item3).ToArray());
        foreach ((int item, int quantity, int price) in wares)
            if (trader.Ask("/MarketService/SellItem3", ("itemId", item), ("quantity", quantity), ("currencyType", CurrencyType.Ridudiv),
                ("currencyValue", price)).Refusal()?.Contains("stall", StringComparison.Ordinal) == true) return;

        static int Price(ItemDesign design, int quantity, DateTime now) =>
            (int)Math.Max(1, Math.Min(MarketRules.Worth(design, quantity), Traders.PriceOf(design, now) * quantity));
    }
}

public sealed class SmallTraderTests() : TradingMonthTests(shipLevel: 4);

public sealed class TraderTests() : TradingMonthTests(shipLevel: 7);

public sealed class LargeTraderTests() : TradingMonthTests(shipLevel: 10);

public sealed class RegionalTraderTests() : TradingMonthTests(shipLevel: 10, isRegional: true);
