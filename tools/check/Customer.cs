using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.Data;

/// <summary>
/// A captain of the real server who looks at every offer of each day, buys it, and uses what is of use to them. Whatever goes wrong with
/// it is told at the offer's row.
/// </summary>
internal sealed class Customer
{
    private const int Wealth = 100_000;
    private const string Shop = "/UserService/PurchaseCatalog2";

    /// <summary>Some packs come back only after a month.</summary>
    private const int DaysOfPacks = 31;

    private static readonly DailyRewardStatus[] boxes =
        [DailyRewardStatus.Cargo1, DailyRewardStatus.Cargo2, DailyRewardStatus.Cargo3, DailyRewardStatus.Cargo4];

    private readonly HashSet<(string Path, int Id, Objection? Objection)> tried = [];
    private readonly HashSet<int> used = [];
    private readonly Player player;
    private readonly ItemTrial trial;

    /// <param name="level">That of the ship.</param>
    /// <param name="isLearned">Their laboratory has done all that it can at that level.</param>
    public Customer(int level, bool isLearned, RestartingServer server)
    {
        Level = level;
        player = Player.AtHome(level, server);
        trial = new(player);
        if (!isLearned) return;
        // One of the bank's sales brings something for the buyer's fleet.
        if (level == Fights.HighestLevel) player.Found($"Customers {player.Id}");
        player.Do(own =>
        {
            int shipId = own.Get<OvShip>().ShipId;
            HashSet<int> known = [.. own.All<OvResearch>().Select(static research => research.ResearchDesignId)];
            foreach (ResearchDesign design in own.World.Tables.All<ResearchDesign>())
                if (design.RequiredLabLevel < level && known.Add(design.ResearchDesignId))
                    own.Save(new OvResearch
                        { ResearchDesignId = design.ResearchDesignId, ShipId = shipId, ResearchState = ResearchState.Completed });
        });
    }

    public int Level { get; }

    public HashSet<(string Table, int Id, string Text)> Faults { get; } = [];

    /// <summary>What they could have on some day.</summary>
    public HashSet<(string Table, int Id)> Had { get; } = [];

    public Customer GoShopping(int days)
    {
        for (int day = 0; day < days; day++)
        {
            player.Clock.Move(TimeSpan.FromDays(1));
            LookAtBank();
            foreach (Offer offer in player.See(NewsOfToday)) Buy(offer);
            // Ships of three levels meet the same merchants.
            if (Level % 3 != 0) continue;
            VisitMerchants();
            foreach (Offer offer in player.See(NewsOfMarket)) Buy(offer);
        }
        foreach (RewardDesign prize in player.See(Prizes))
        {
            // A parcel that was a prize, too, may have held the last one that somebody can have.
            if (!player.See(own => IsAllowed(own, prize))) continue;
            Buy(new("RewardDesigns", prize.RewardDesignId, [.. OvResourceGroup.ParseRewardStrings(prize.ArgumentString)],
                "/RewardService/BuyReward2", ("rewardDesignId", prize.RewardDesignId)));
        }
        for (int day = 0; day < DaysOfPacks; day++)
        {
            foreach (Offer pack in player.Do(NewsOfBank)) Buy(pack);
            player.Clock.Move(TimeSpan.FromDays(1));
        }
        return this;
    }

    /// <summary>What they have tried already is tried again only when they think otherwise of it.</summary>
    private Offer[] NewsOfToday(LocalServer.Player own)
    {
        DailyOffers today = new(own.World);
        LimitedOffer special = today.Limited;
        IEnumerable<Offer> offers = boxes.Zip(today.Cargo, static (box, offer) => new Offer("LimitedOffers", offer.LimitedOfferId,
            [offer.GoodsEntry], "/UserService/CollectDailyReward2",
            ("dailyRewardStatus", (int)box), ("argument", offer.GoodsEntry.resourceId)));
        if (special.MostHeld == 0 || PurchaseLimits.AllowGoods(own.Ship, special.GoodsEntry, special.MostHeld))
            offers = offers.Prepend(new("LimitedOffers", special.LimitedOfferId, [special.GoodsEntry], Shop,
                ("argument", special.GoodsEntry.resourceId)) { Pieces = special.Quantity });
        return Untried(own, offers);
    }

    /// <summary>One offer of each thing that the neighbors sell.</summary>
    private Offer[] NewsOfMarket(LocalServer.Player own) =>
        Untried(own, new Market(own.World).All().Where(static sale => sale.SaleStatus == SaleStatus.Listed).Select(static sale =>
            new Offer("ItemDesigns", sale.ItemDesignId, [new(CurrencyType.Item, sale.Quantity) { resourceId = sale.ItemDesignId }],
                "/MarketService/Purchase4", ("saleId", sale.SaleId))));

    /// <summary>The packs that the bank has today. Each has its own key, as nothing is paid for twice.</summary>
    private Offer[] NewsOfBank(LocalServer.Player own)
    {
        using LocalServer.Player.Scope rules = own.Rules();
        OvUser buyer = own.Change(user => user.RidudivFromTill = -Wealth);
        return Untried(own, own.World.Tables.All<OvPromotionDesign>().Where(pack =>
                pack.PromotionType is PromotionType.Offer or PromotionType.DailyDealOffer or PromotionType.ValueOffer
                && pack.IsOpen(own.Now) && pack.IsFor(buyer, own.Meets) && !pack.WasHadBy(buyer)).Select(pack =>
            new Offer("PromotionDesigns", pack.PromotionDesignId, pack.Rewards, "/UserService/PurchaseRidudiv4",
                ("productId", pack.ProductKey), ("transactionKey", $"{player.Id} {pack.PromotionDesignId}"),
                ("promotionDesignId", pack.PromotionDesignId))));
    }

    /// <summary>Flies to each merchant who is on the map, and brings what they ask for.</summary>
    private void VisitMerchants()
    {
        OvSystemMarker[] merchants = [.. player.See(static own =>
            own.All<OvSystemMarker>().FindAll(static marker => marker is { MarkerType: MarkerType.MerchantShip, IsExpired: false }))];
        foreach (OvSystemMarker merchant in merchants)
            for (int i = 0; i < merchant.Rewards.Length; i++)
            {
                Offer offer = new("StarSystemMarkerGenerators", merchant.MarkerDesignId, [merchant.Rewards[i]],
                    "/GalaxyService/PurchaseFromMarker3",
                    ("starSystemMarkerId", merchant.StarSystemMarkerId), ("argument", i), ("ridudivConversion", false))
                    { Price = merchant.Costs[i] };
                bool isNew = player.See(own => Untried(own, [offer with { Path = $"{offer.Path} {i}" }])).Length > 0;
                if (!isNew || merchant.IsForMembers(i)) continue;
                player.Do(own =>
                {
                    OvShip ship = own.Get<OvShip>();
                    merchant.RecalculateFromStarSystemId();
                    ship.FromStarSystemId = ship.NextStarSystemId = ship.DestinationStarSystemId = merchant.NextStarSystemId;
                    own.Save(ship);
                });
                Buy(offer);
            }
    }

    private Offer[] Untried(LocalServer.Player own, IEnumerable<Offer> offers) =>
        [.. offers.Where(offer => tried.Add((offer.Path, offer.Id, Usefulness.WhyNot(own.Ship, offer.Goods))))];

    private void Buy(Offer offer)
    {
        (bool isAllowed, bool isOfUse) = player.Do(own =>
        {
            EmptyLocker(own);
            FillPurse(own);
            if (offer.Price is { resourceType: CurrencyType.Item }) own.Receive(offer.Price, Rest.Comes);
            return (Array.TrueForAll(offer.Goods, thing => PurchaseLimits.Allow(own.Ship, thing)),
                Usefulness.WhyNot(own.Ship, offer.Goods) == null);
        });
        string? refusal = player.Ask(offer.Path, offer.Values).Refusal();
        if (isAllowed && refusal != null) Blame(offer, $"can't be bought: {refusal}");
        if (refusal != null || !isOfUse) return;
        Had.Add((offer.Table, offer.Id));
        foreach (OvResourceGroup thing in offer.Goods.Where(thing => thing.resourceType == CurrencyType.Item && used.Add(thing.resourceId)))
            if (trial.Use(thing.resourceId) is { } failure) Blame(offer, $"{thing.rewardString} can't be used: {failure}");
        if (offer.Path == Shop) PutTogether(offer);
    }

    /// <summary>All pieces that the shop sells to one captain must be enough for what they are pieces of.</summary>
    private void PutTogether(Offer offer)
    {
        ItemDesign? whole = player.See(own => own.World.Tables.All<ItemDesign>()
            .FirstOrDefault(made => made.Ingredients is [var only] && only.resourceId == offer.Goods[0].resourceId));
        if (whole == null) return;
        for (int i = 1; i < offer.Pieces; i++)
        {
            player.Do(FillPurse);
            player.Ask(offer.Path, offer.Values);
        }
        if (player.Ask("/ItemService/CombineItem4", ("itemDesignId", whole.ItemDesignId), ("quantity", 1)).Refusal() is { } refusal)
            Blame(offer, $"Quantity: {offer.Pieces} aren't enough for a {whole.ItemDesignName}: {refusal}");
    }

    /// <summary>There is enough in the till for a pack with which the sale brings something.</summary>
    private void LookAtBank()
    {
        int sale = player.See(static own =>
        {
            LiveOps today = new();
            StoreSale.Announce(own.World, today);
            return today.IsFor(own.Get<OvUser>(), own.Now)
                ? own.World.Tables.All<StoreSale>().First(sale => sale.Title == today.SaleTitle).StoreSaleId : 0;
        });
        Had.Add(("StoreSales", sale));
    }

    private static RewardDesign[] Prizes(LocalServer.Player own)
    {
        using LocalServer.Player.Scope rules = own.Rules();
        return [.. own.World.Tables.All<RewardDesign>().Where(static prize => prize is { IsAvailable: true, IsAbleToPurchase: true }
            && prize.RewardType == RewardType.Tournament && prize.EvaluateRequirementStringExpression())];
    }

    private static bool IsAllowed(LocalServer.Player own, RewardDesign prize)
    {
        using LocalServer.Player.Scope rules = own.Rules();
        return prize.IsAbleToPurchase;
    }

    /// <summary>Whoever buys so much has no place for it.</summary>
    private static void EmptyLocker(LocalServer.Player own)
    {
        foreach (OvMainItem stack in own.All<OvMainItem>())
            if (stack is { QuantityAvailable: > 0, ItemDesign: { ItemSpace: > 0, ItemType: ItemType.Equipment } })
            {
                stack.Quantity -= stack.QuantityAvailable;
                own.Save(stack);
            }
    }

    private static void FillPurse(LocalServer.Player own)
    {
        own.Change(user =>
        {
            user.Credits = Wealth;
            user.TournamentRewardPoints = Wealth;
            // Newcomers don't trade for ridudiv.
            user.Trophy = Math.Max(user.Trophy, own.World.Setting.MinTrophiesForRidudivTrading);
        });
        own.Receive(new(CurrencyType.Gas, own.Ship.GasCapacity), Rest.Lost);
        own.Receive(new(CurrencyType.Mineral, own.Ship.MineralCapacity), Rest.Lost);
    }

    private void Blame(Offer offer, string text) => Faults.Add((offer.Table, offer.Id, text));

    private sealed record Offer(string Table, int Id, OvResourceGroup[] Goods, string Path, params (string, object)[] Values)
    {
        /// <summary>How many the shop sells to one captain.</summary>
        public int Pieces { get; init; }

        /// <summary>What nobody has in their purse.</summary>
        public OvResourceGroup? Price { get; init; }
    }
}
