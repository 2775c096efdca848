using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What players pay with and receive, in the entries of the tables: "gas:100", "item:57x3". Each gives back the record that it
/// changed, for the reply:
/// <code>return new Reply(player.Pay(price), player.Receive(goods));</code>
/// </summary>
public sealed partial class Player
{
    private const int GasDesignId = 2, MineralDesignId = 3;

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
            case CurrencyType.Gas: return TakeItems(GasDesignId, price.quantity, "gas");
            case CurrencyType.Mineral: return TakeItems(MineralDesignId, price.quantity, "minerals");
            case CurrencyType.Item: return TakeItems(price.resourceId, price.quantity,
                World.Get<ItemDesign>(price.resourceId).ItemDesignName);
            default: throw new ServerException($"Nobody takes {price.resourceType} in payment.");
        }
    }

    /// <summary>Takes the price. What the player lacks of it they can pay in ridudiv.</summary>
    public List<OvObject> Pay(OvResourceGroup price, bool inRidudiv)
    {
        int held = price.resourceType switch
        {
            CurrencyType.Gas => Ship.TotalGas,
            CurrencyType.Mineral => Ship.TotalMinerals,
            CurrencyType.Item => StackOf(price.resourceId).QuantityAvailable,
            _ => int.MaxValue,
        };
        if (!inRidudiv || held >= price.quantity) return [Pay(price)];
        int missing = price.quantity - held;
        int ridudiv = price.resourceType == CurrencyType.Item && World.Get<ItemDesign>(price.resourceId) is var item
            ? RidudivPrices.OfItem(item.MarketPrice, item.OurPrice, missing)
            : RidudivPrices.OfResources(missing, isAtStarbase: false, Membership?.ResourceConversionDiscountPercentage ?? 0);
        List<OvObject> changed = [Pay(new(CurrencyType.Ridudiv, ridudiv))];
        if (held > 0) changed.Add(Pay(new(price) { quantity = held }));
        return changed;
    }

    /// <summary>What finds no room aboard is lost, unless it was paid for. The league's ships get things, but no wealth.</summary>
    public OvObject Receive(OvResourceGroup reward, bool isPaid = false)
    {
        if (League > 0 && reward.resourceType != CurrencyType.Item) return Get<OvUser>();
        using Scope rules = Rules();
        switch (reward.resourceType)
        {
            case CurrencyType.Ridudiv or CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Supply when IsStarbase:
                return FleetStores.Refund(this, reward);
            case CurrencyType.Ridudiv: return Change(user => user.Credits += reward.quantity);
            case CurrencyType.Points: return Change(user => user.TournamentRewardPoints += reward.quantity);
            case CurrencyType.PurchasePoints: return Change(user => user.PurchaseRewardPoints += reward.quantity);
            case CurrencyType.Gas: return Stow(GasDesignId, reward.quantity, isPaid);
            case CurrencyType.Mineral: return Stow(MineralDesignId, reward.quantity, isPaid);
            // Each piece of fine gear has a bonus of its own, wherever it comes from.
            case CurrencyType.Item when reward.quantity > 0 && Recipes.IsOneOfAKind(World.Get<ItemDesign>(reward.resourceId)):
                return Stock.Make(this, World.Get<ItemDesign>(reward.resourceId), reward.quantity).Last();
            case CurrencyType.Item: return Stow(reward.resourceId, reward.quantity, isPaid);
            case CurrencyType.Supply:
                GivingAnswers.Supply(this, reward.quantity);
                return Get<OvUser>();
            case CurrencyType.PassPoints: return SeasonBook.GivePoints(this, reward.quantity);
            case CurrencyType.Character: return Shipyard.TakeAboard(this, reward.resourceId);
            case CurrencyType.Room:
                return Save(new OvMainRoom
                {
                    RoomDesignId = reward.resourceId,
                    ShipId = Get<OvShip>().ShipId,
                    ServerRoomStatus = RoomStatus.Inventory,
                });
            case CurrencyType.Skin:
                return All<UserSkin>().Find(skin => skin.SkinSetId == reward.resourceId)
                    ?? Save(new UserSkin { UserId = Id, SkinSetId = reward.resourceId, DateUpdated = Now });
            default: throw new ServerException($"Nobody hands out {reward.resourceType}.");
        }
    }

    /// <summary>What has been paid for or won is never lost for want of room.</summary>
    public void Grant(string rewards)
    {
        foreach (OvResourceGroup reward in OvResourceGroup.ParseRewardStrings(rewards)) Receive(reward, isPaid: true);
    }

    /// <summary>Gives what can wait until there is a place for it.</summary>
    public void GrantWithPlace(string rewards)
    {
        ExpectPlaceFor(OvResourceGroup.ParseRewardStrings(rewards));
        Grant(rewards);
    }

    /// <summary>Gives what can be had today only: what finds no place waits in a letter.</summary>
    public void GrantOrSend(string rewards, FormattableString letter) =>
        Grant(OvResourceGroup.Write(KeepFitting(OvResourceGroup.ParseRewardStrings(rewards), letter)));

    /// <summary>Those that find a place. The others wait in a letter.</summary>
    public OvResourceGroup[] KeepFitting(IEnumerable<OvResourceGroup> rewards, FormattableString letter)
    {
        ILookup<bool, OvResourceGroup> entries = rewards.ToLookup(HasPlaceFor);
        if (entries[false].Any()) Inbox.Deliver(this, letter, OvResourceGroup.Write(entries[false]));
        return [.. entries[true]];
    }

    public void ExpectPlaceFor(IEnumerable<OvResourceGroup> rewards)
    {
        if (!rewards.All(HasPlaceFor))
            throw new Refusal("Your ship has no place for this. Please make some first: the reward waits for you.");
    }

    /// <summary>Nobody is sold what they can't use.</summary>
    public void ExpectUseOf(params ReadOnlySpan<OvResourceGroup> goods)
    {
        if (Usefulness.WhyNot(Ship, goods) is { } objection) throw new Refusal(objection.Message);
    }

    public bool HasPlaceFor(OvResourceGroup goods) => StoreRooms.HasPlaceFor(Ship, goods);

    /// <summary>For the tournament of the fleets, whose members see each other's.</summary>
    public OvUser WinStars(int stars)
    {
        OvUser user = Change(user => user.AllianceScore += stars);
        if (user.AllianceId != 0) FleetNews.Refresh(World, user.AllianceId);
        return user;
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

    private OvMainItem Stow(int itemDesignId, int quantity, bool isPaid)
    {
        OvMainItem stack = StackOf(itemDesignId);
        stack.Quantity += quantity - (isPaid ? 0 : LostOf(World.Get<ItemDesign>(itemDesignId), quantity));
        return Save(stack);
    }

    private int LostOf(ItemDesign design, int quantity) => design.ItemType switch
    {
        ItemType.Gas => StoreRooms.Lost(Ship.TotalGas, Ship.GasCapacity, quantity),
        ItemType.Mineral => StoreRooms.Lost(Ship.TotalMinerals, Ship.MineralCapacity, quantity),
        ItemType.Equipment when design.ItemSpace > 0 =>
            StoreRooms.Lost(Ship.TotalItemSpaceUsed, Ship.ItemCapacity, quantity, design.ItemSpace),
        _ => 0,
    };

    /// <summary>The stack aboard; an empty one when there is none. Items with an enhancement of their own lie apart.</summary>
    private OvMainItem StackOf(int itemDesignId)
    {
        int shipId = Get<OvShip>().ShipId;
        return All<OvMainItem>()
            .Find(item => item.ItemDesignId == itemDesignId && item.ShipId == shipId && item.BonusEnhancementType == EnhancementType.None)
            ?? new OvMainItem { ItemDesignId = itemDesignId, ShipId = shipId };
    }
}
