using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.Data;

/// <summary>
/// A captain of the real server who looks at every offer of each day, buys what is of use to them, and uses it. Whatever goes wrong with
/// it is told at the offer's row.
/// </summary>
internal sealed class Customer
{
    private const int Wealth = 100_000;
    private const string Shop = "/UserService/PurchaseCatalog2";

    private static readonly DailyRewardStatus[] boxes =
        [DailyRewardStatus.Cargo1, DailyRewardStatus.Cargo2, DailyRewardStatus.Cargo3, DailyRewardStatus.Cargo4];

    private readonly HashSet<(string Path, int Id, Objection? Objection)> tried = [];
    private readonly Player player;

    /// <param name="level">That of the ship.</param>
    /// <param name="isLearned">Their laboratory has done all that it can at that level.</param>
    public Customer(int level, bool isLearned)
    {
        Level = level;
        player = Player.AtHome(level);
        // Others empty the shelves of their own hour.
        player.Clock.Move(TimeSpan.FromHours(level + (isLearned ? 0.01 : 12)) - player.Now.TimeOfDay);
        if (!isLearned) return;
        if (level == 10) player.Found($"Customers {player.Id}");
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
        }
        foreach (RewardDesign prize in player.See(Prizes))
        {
            // A parcel that was a prize, too, may have held the last one that somebody can have.
            if (!player.See(own => IsAllowed(own, prize))) continue;
            Buy(new("RewardDesigns", prize.RewardDesignId, OvResourceGroup.ParseRewardStrings(prize.ArgumentString).First(),
                "/RewardService/BuyReward2", ("rewardDesignId", prize.RewardDesignId)));
        }
        return this;
    }

    /// <summary>What they have tried already is tried again only when they think otherwise of it.</summary>
    private Offer[] NewsOfToday(LocalServer.Player own)
    {
        DailyOffers today = new(own.World);
        LimitedOffer special = today.Limited;
        IEnumerable<Offer> offers = boxes.Zip(today.Cargo, static (box, offer) => new Offer("LimitedOffers", offer.LimitedOfferId,
            offer.GoodsEntry, "/UserService/CollectDailyReward2",
            ("dailyRewardStatus", (int)box), ("argument", offer.GoodsEntry.resourceId)));
        if (special.Quantity == 0 || PurchaseLimits.AllowGoods(own.Ship, special.GoodsEntry, special.Quantity))
            offers = offers.Prepend(new("LimitedOffers", special.LimitedOfferId, special.GoodsEntry, Shop,
                ("argument", special.GoodsEntry.resourceId)) { Pieces = special.Quantity });
        return [.. offers.Where(offer => tried.Add((offer.Path, offer.Id, Usefulness.WhyNot(own.Ship, offer.Goods))))];
    }

    private void Buy(Offer offer)
    {
        string? objection = player.See(own =>
        {
            FillPurse(own);
            return Usefulness.WhyNot(own.Ship, offer.Goods)?.Message;
        });
        string? refusal = Refusal(offer.Path, offer.Values);
        if (objection == null && refusal != null) Blame(offer, $"can't be bought: {refusal}");
        if (objection != null && refusal == null) Blame(offer, $"is sold, though it is of no use: {objection}");
        if (refusal != null) return;
        Had.Add((offer.Table, offer.Id));
        if (offer.Goods.resourceType != CurrencyType.Item) return;
        if (Use(offer.Goods.resourceId) is { } failure) Blame(offer, $"can't be used: {failure}");
        if (offer.Path == Shop) PutTogether(offer);
    }

    /// <summary>All pieces that the shop sells to one captain must be enough for what they are pieces of.</summary>
    private void PutTogether(Offer offer)
    {
        ItemDesign? whole = player.See(own => own.World.Tables.All<ItemDesign>()
            .FirstOrDefault(made => made.Ingredients is [var only] && only.resourceId == offer.Goods.resourceId));
        if (whole == null) return;
        for (int i = 1; i < offer.Pieces; i++) Refusal(offer.Path, offer.Values);
        if (Refusal("/ItemService/CombineItem4", ("itemDesignId", whole.ItemDesignId), ("quantity", 1)) is { } refusal)
            Blame(offer, $"Quantity: {offer.Pieces} aren't enough for a {whole.ItemDesignName}: {refusal}");
    }

    /// <summary>Why that didn't work. Gear is worn, modules are fitted, and of materials something is made.</summary>
    private string? Use(int itemDesignId)
    {
        (int member, int site) = player.See(MakeOccasion);
        OvMainItem stack = player.See(own => own.All<OvMainItem>().First(item => item.ItemDesignId == itemDesignId && item.Quantity > 0));
        (bool isTool, bool isForCrew) = player.See(_ => stack.ItemDesign is { IsGear: false, ItemType: ItemType.Equipment } design
            && design.ItemSubType is not (ItemSubType.Artifact or ItemSubType.Module or ItemSubType.Sticker or ItemSubType.ShipSkin)
            ? (true, design.HasFlag(ItemDesignFlagType.UseOnCrew)) : default);
        return !isTool ? null
            : isForCrew ? Refusal("/ItemService/ConsumeItem2", ("itemId", stack.ItemId), ("quantity", 1), ("characterId", member))
            : Refusal("/ItemService/ActivateItem3", ("itemId", stack.ItemId), ("targetId", site));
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

    private static void FillPurse(LocalServer.Player own)
    {
        own.Change(static user =>
        {
            user.Credits = Wealth;
            user.TournamentRewardPoints = Wealth;
        });
        own.Receive(new(CurrencyType.Gas, own.Ship.GasCapacity), Rest.Lost);
        own.Receive(new(CurrencyType.Mineral, own.Ship.MineralCapacity), Rest.Lost);
    }

    /// <summary>
    /// Something to do for whatever is bought: a beaten hull, a tired member of the crew, a research and a room under way. Gives the ids of
    /// member and room.
    /// </summary>
    private static (int Member, int Site) MakeOccasion(LocalServer.Player own)
    {
        OvShip ship = own.Get<OvShip>();
        ship.Hp = 1;
        ship.UpdateDate = own.Now;
        own.Save(ship);
        OvMainCharacter member = own.All<OvMainCharacter>().First(static member => !member.IsCaptain);
        member.Fatigue = int.MaxValue;
        member.Xp = 0;
        own.Save(member);
        OvResearch research = own.All<OvResearch>()[0];
        research.ResearchState = ResearchState.Researching;
        research.ResearchStartDate = own.Now;
        own.Save(research);
        OvMainRoom room = own.All<OvMainRoom>().First(static room => room.RoomDesign!.ConstructionTime > 0);
        RoomWorks.Begin(room, room.RoomDesign!, own.Now);
        own.Save(room);
        return (member.CharacterId, room.RoomId);
    }

    private string? Refusal(string path, params (string, object)[] values)
    {
        XElement reply = player.Ask(path, values);
        return (string?)reply.Attribute("errorMessage");
    }

    private void Blame(Offer offer, string text) => Faults.Add((offer.Table, offer.Id, text));

    private sealed record Offer(string Table, int Id, OvResourceGroup Goods, string Path, params (string, object)[] Values)
    {
        /// <summary>How many the shop sells to one captain.</summary>
        public int Pieces { get; init; }
    }
}
