using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What players pay with and receive, in the entries of the tables: "gas:100", "item:57x3". Each gives back the record that it
/// changed, for the reply:
/// <code>return new Reply(player.Pay(price), player.Receive(goods, Rest.Comes));</code>
/// </summary>
public sealed partial class Player
{
    private bool? isStarbase;

    /// <summary>The account of a fleet's starbase. It pays with supplies, and its fleet with ridudiv.</summary>
    public bool IsStarbase => isStarbase ??= World.Find<OvUser>(Id) is { UserType: UserType.UserTypeAlliance };

    /// <summary>The level of membership that they have reached, with its discounts; none below the first.</summary>
    public OvPromotionDesign? Membership => World.Tables.All<OvPromotionDesign>().Where(level => level.PromotionType == PromotionType.VIP)
        .OrderByDescending(level => level.OrderIndex).FirstOrDefault(level => Meets(level.RequirementString));

    /// <summary>Takes the price, or refuses when the player can't pay it.</summary>
    public OvObject Pay(OvResourceGroup price)
    {
        if (price.quantity < 0) throw new ArgumentException($"{price.quantity} is no price.");
        if (League > 0) return Get<OvUser>();
        using Scope rules = Rules();
        switch (price.resourceType)
        {
            case CurrencyType.Ridudiv when IsStarbase: return FleetStores.PayRidudiv(this, price.quantity);
            case CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Supply when IsStarbase:
                return FleetStores.PaySupplies(this, price.quantity);
            case CurrencyType.Ridudiv:
                OvUser user = Today;
                if (user.Credits < price.quantity) throw new Refusal("Not enough ridudiv.");
                user.Credits -= price.quantity;
                Diary.NoteDeed(this, ObjectiveType.SpendRidudiv, price.quantity);
                return Save(user);
            case CurrencyType.Points:
                OvUser collector = Today;
                if (collector.Points < price.quantity) throw new Refusal("Not enough reward points.");
                collector.UsedRewardPoints += price.quantity;
                return Save(collector);
            case CurrencyType.Gas: return TakeItems(OvResourceGroup.GasItemDesignId, price.quantity, "gas");
            case CurrencyType.Mineral: return TakeItems(OvResourceGroup.MineralItemDesignId, price.quantity, "minerals");
            case CurrencyType.Item: return TakeItems(price.resourceId, price.quantity,
                World.Get<ItemDesign>(price.resourceId).ItemDesignName);
            default: throw new InvalidOperationException($"Nobody takes {price.resourceType} in payment.");
        }
    }

    /// <summary>Takes the price. What the player lacks of it they can pay in ridudiv.</summary>
    public List<OvObject> Pay(OvResourceGroup price, bool inRidudiv)
    {
        int itemDesignId = price.resourceType switch
        {
            CurrencyType.Gas => OvResourceGroup.GasItemDesignId,
            CurrencyType.Mineral => OvResourceGroup.MineralItemDesignId,
            CurrencyType.Item => price.resourceId,
            _ => 0,
        };
        if (!inRidudiv || itemDesignId == 0) return [Pay(price)];
        int held = Math.Min(price.quantity, StackOf(itemDesignId).QuantityAvailable);
        // The question named at least one for each kind, also where nothing of it is missing.
        List<OvObject> changed = [Pay(InRidudiv(World.Get<ItemDesign>(itemDesignId), price.quantity - held))];
        if (held > 0) changed.Add(Pay(new(price) { quantity = held }));
        return changed;
    }

    /// <summary>What so many things cost the player when they have no time to look for them.</summary>
    public OvResourceGroup InRidudiv(ItemDesign design, int quantity) =>
        new(CurrencyType.Ridudiv, design.ItemType is ItemType.Gas or ItemType.Mineral
            ? RidudivPrices.OfResources(quantity, isAtStarbase: false, Membership?.ResourceConversionDiscountPercentage ?? 0)
            : RidudivPrices.OfItem(design.MarketPrice, design.OurPrice, quantity));

    /// <summary>
    /// The one way in which players, fleets and starbases are given something. What finds no place comes back to the caller, who says
    /// what becomes of it: see <see cref="Rest"/>. Gives back the records that it changed.
    /// </summary>
    public List<OvObject> ReceiveAll(IEnumerable<OvResourceGroup> goods, Rest rest)
    {
        ILookup<bool, OvResourceGroup> entries = goods.ToLookup(entry => rest.Overfills ? CanStore(entry) : HasPlaceFor(entry));
        List<OvObject> changed = [.. entries[true].Select(entry => Store(rest.IsCut ? StoreRooms.Fitting(Ship, entry) : entry))];
        rest.Keep(this, [.. entries[false]]);
        return changed;
    }

    /// <summary>One entry. Where it has to wait, only the account comes back.</summary>
    public OvObject Receive(OvResourceGroup goods, Rest rest) => ReceiveAll([goods], rest) is [var changed] ? changed : Get<OvUser>();

    public void Grant(string rewards, Rest rest) => ReceiveAll(OvResourceGroup.ParseRewardStrings(rewards), rest);

    /// <summary>There is a place for it now. What fills a store may then lie on top of the rest.</summary>
    public bool HasPlaceFor(OvResourceGroup goods) => CanStore(goods) && StoreRooms.HasPlaceFor(Ship, goods);

    /// <summary>There is a place for it, however full that is.</summary>
    internal bool CanStore(OvResourceGroup goods) => goods.resourceType switch
    {
        CurrencyType.Supply => IsStarbase || GivingAnswers.MaySupply(this),
        CurrencyType.PassPoints => SeasonBook.Running(World) != null,
        _ => true,
    };

    /// <summary>Of some things nobody may buy more than so many, and a ship takes only so many people.</summary>
    public void ExpectLimit(OvResourceGroup goods)
    {
        if (goods.resourceType == CurrencyType.Character && CrewPlaces.IsFull(Ship))
            throw new Refusal("Your ship is full. Please let somebody go first.");
        if (!PurchaseLimits.Allow(Ship, goods)) throw new Refusal("You have reached the maximum limit of this item.");
    }

    /// <summary>For the tournament of the fleets, whose members see each other's.</summary>
    public OvUser WinStars(int stars)
    {
        OvUser user = Change(user => user.AllianceScore += stars);
        if (user.AllianceId != 0) FleetNews.Refresh(World, user.AllianceId);
        return user;
    }

    /// <summary>Changes one of the player's records and keeps it.</summary>
    public T Change<T>(long id, Action<T> change) where T : OvObject, new()
    {
        T record = Get<T>(id);
        change(record);
        return Save(record);
    }

    /// <summary>Changes the account and keeps it.</summary>
    public OvUser Change(Action<OvUser> change)
    {
        OvUser user = Today;
        change(user);
        return Save(user);
    }

    private OvMainItem TakeItems(int itemDesignId, int quantity, string name)
    {
        OvMainItem stack = StackOf(itemDesignId);
        if (stack.QuantityAvailable < quantity) throw new Refusal("Not enough {0}.", name);
        stack.Quantity -= quantity;
        return Save(stack);
    }

    /// <summary>The league's ships get things, but no wealth.</summary>
    private OvObject Store(OvResourceGroup goods)
    {
        if (League > 0 && goods.resourceType != CurrencyType.Item) return Get<OvUser>();
        using Scope rules = Rules();
        switch (goods.resourceType)
        {
            case CurrencyType.Ridudiv or CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Supply when IsStarbase:
                return FleetStores.Refund(this, goods);
            case CurrencyType.Ridudiv: return Change(user => user.Credits += goods.quantity);
            case CurrencyType.Points: return Change(user => user.TournamentRewardPoints += goods.quantity);
            case CurrencyType.PurchasePoints: return Change(user => user.PurchaseRewardPoints += goods.quantity);
            case CurrencyType.Gas: return Stow(OvResourceGroup.GasItemDesignId, goods.quantity);
            case CurrencyType.Mineral: return Stow(OvResourceGroup.MineralItemDesignId, goods.quantity);
            // Each piece of fine gear has a bonus of its own, wherever it comes from.
            case CurrencyType.Item when goods.quantity > 0 && Recipes.IsOneOfAKind(World.Get<ItemDesign>(goods.resourceId)):
                return Stock.Make(this, World.Get<ItemDesign>(goods.resourceId), goods.quantity).Last();
            case CurrencyType.Item: return Stow(goods.resourceId, goods.quantity);
            case CurrencyType.Supply:
                GivingAnswers.Supply(this, goods.quantity);
                return Get<OvUser>();
            case CurrencyType.PassPoints: return SeasonBook.GivePoints(this, goods.quantity);
            case CurrencyType.Character: return Shipyard.TakeAboard(this, goods.resourceId);
            case CurrencyType.Room:
                return Save(new OvMainRoom
                {
                    RoomDesignId = goods.resourceId,
                    ShipId = Get<OvShip>().ShipId,
                    ServerRoomStatus = RoomStatus.Inventory,
                });
            case CurrencyType.Skin:
                return All<UserSkin>().Find(skin => skin.SkinSetId == goods.resourceId)
                    ?? Save(new UserSkin { UserId = Id, SkinSetId = goods.resourceId, DateUpdated = Now });
            default: throw new InvalidOperationException($"Nobody hands out {goods.resourceType}.");
        }
    }

    private OvMainItem Stow(int itemDesignId, int quantity)
    {
        OvMainItem stack = StackOf(itemDesignId);
        stack.Quantity += quantity;
        // Among their things the player sees what has come.
        if (quantity > 0 && stack.ItemDesign is { IsInLocker: true }) stack.IsNew = true;
        return Save(stack);
    }

    /// <summary>The stack aboard; an empty one when there is none. Items with an enhancement of their own lie apart.</summary>
    internal OvMainItem StackOf(int itemDesignId)
    {
        int shipId = Get<OvShip>().ShipId;
        return All<OvMainItem>()
            .Find(item => item.ItemDesignId == itemDesignId && item.ShipId == shipId && item.BonusEnhancementType == EnhancementType.None)
            ?? new OvMainItem { ItemDesignId = itemDesignId, ShipId = shipId };
    }
}
