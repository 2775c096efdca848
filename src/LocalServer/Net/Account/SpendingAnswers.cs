using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What players get for ridudiv, find, and have a code for.</summary>
internal static class SpendingAnswers
{
    /// <summary>Ridudiv that float by are picked up one by one.</summary>
    [Serves("/UserService/AddRidudiv2")]
    private static Reply FindRidudiv(Player player, int quantity)
    {
        OvUser user = player.Today;
        if (quantity != 1 || user.ServerFreeRidudivReceivedToday >= player.World.Setting.ProBonoLimit)
            throw new Refusal("No more ridudiv float by today.");
        user.ServerFreeRidudivReceivedToday++;
        user.Credits++;
        player.Save(user);
        TaskBook.Count(player, ObjectiveType.CollectFloatingRidudiv);
        return new(user);
    }

    [Serves("/UserService/ConvertRidudivToItem")]
    private static Reply BuyItem(Player player, int itemDesignId, int itemQuantity)
    {
        if (itemQuantity < 1) throw new Refusal("Please choose how many.");
        return new(Buy(player, itemDesignId, itemQuantity));
    }

    /// <summary>Often only one of them is missing. The other one costs its least price all the same.</summary>
    [Serves("/UserService/ConvertRidudivToItems")]
    private static Reply BuyItems(Player player, int itemDesignId1, int itemQuantity1, int itemDesignId2, int itemQuantity2)
    {
        if (Math.Min(itemQuantity1, itemQuantity2) < 0 || Math.Max(itemQuantity1, itemQuantity2) == 0)
            throw new Refusal("Please choose how many.");
        return new([.. Buy(player, itemDesignId1, itemQuantity1), .. Buy(player, itemDesignId2, itemQuantity2)]);
    }

    /// <summary>Supplies are the starbase's, whose account asks, and its fleet pays.</summary>
    [Serves("/UserService/ConvertRidudivToSupply")]
    private static Reply BuySupplies(Player player, int itemQuantity)
    {
        if (itemQuantity < 1) throw new Refusal("Please choose how many.");
        OvAlliance fleet = FleetStores.OwnerOf(player);
        FleetStores.PayRidudiv(player, RidudivPrices.OfResources(itemQuantity, isAtStarbase: true, 0));
        return new(player.Change(starbase => starbase.Credits += itemQuantity), fleet);
    }

    [Serves("/UserService/RushBoostGauge")]
    private static Reply FillBoostGauge(Player player)
    {
        int cap = player.World.Setting.BoostGaugeMobile;
        OvUser user = player.Today;
        int missing = cap - BoostGauge.Seconds(user, player.Now, cap);
        if (missing <= 0) throw new Refusal("The gauge is full.");
        OvObject payer = player.PayForAllTime(missing);
        user.BoostAmount = cap;
        user.LastBoostDate = player.Now;
        player.Save(user);
        return Reply.Of(player, [payer]);
    }

    /// <summary>
    /// Members boost without a video, and at once for as long as it goes. What was made without a boost has been taken before.
    /// </summary>
    [Serves("/UserService/VIPBoost", ChecksItself = true)]
    private static Reply Boost(Player player, string clientDateTime, string checksum, string accessToken)
    {
        ChecksumKeys keys = player.World.Options.Checksums;
        // The player's number counts without being sent.
        if (!Checksums.IsOfText(checksum, $"{clientDateTime}{player.Id}{accessToken}{keys.Key}", keys))
            throw new Refusal(Answer.Damaged);
        OvUser member = player.Get<OvUser>();
        if (!member.IsVIP) throw new Refusal("This is for members.");
        if (member.BoostEndDate <= player.Now)
            foreach (OvMainRoom room in player.All<OvMainRoom>()) Collecting.Empty(player, room);
        return new(player.Change(user => user.BoostEndDate = player.Now.AddSeconds(player.World.Setting.MaxBoostDuration)));
    }

    [Serves("/UserService/SetAdvertisementIntent")]
    private static Reply SetAdvertisementIntent(Player player, RewardVideoIntention intent, int argument = 0)
    {
        player.Save(new VideoWish { VideoWishId = player.Id, Intention = intent, Argument = argument, WishDate = player.Now });
        return new();
    }

    /// <summary>Each player can use each code once.</summary>
    [Serves("/UserService/RedeemCode", Checksum = "clientDateTime code accessToken key")]
    private static Reply RedeemCode(Player player, string code)
    {
        OvPromotionDesign promotion = player.World.Tables.All<OvPromotionDesign>()
            .FirstOrDefault(promotion => promotion.PromotionType == PromotionType.Code
                    && promotion.PackId.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase)
                    && OfferDays.AreRunning(promotion.FromDate, promotion.ToDate, player.Now))
            ?? throw new Refusal("There is no such code. Please look at it once more.");
        OvUser user = player.Today;
        if (user.ActivatedPromotions.Contains(promotion.PromotionDesignId)) throw new Refusal("You have used this code already.");
        Activate(user, promotion.PromotionDesignId);
        player.Save(user);
        Inbox.Deliver(player, $"{promotion.Description}", promotion.RewardString ?? "");
        return new();
    }

    [Serves("/UserService/SetCreatorCode")]
    private static Reply SetCreatorCode(Player player, string creatorCode)
    {
        string code = creatorCode.Trim().ToUpperInvariant();
        if (!CreatorProgram.Knows(player.World, code)) throw new Refusal("Nobody makes anything under this code.");
        return new(player.Change(user =>
        {
            user.CreatorCode = code;
            user.CreatorSupportDate = player.Now;
        }));
    }

    public static void Activate(OvUser user, int promotionDesignId) =>
        user.ActivatedPromotionsString = IdList.Format([.. user.ActivatedPromotions, promotionDesignId]);

    private static OvObject[] Buy(Player player, int itemDesignId, int quantity)
    {
        ItemDesign design = player.World.Get<ItemDesign>(itemDesignId);
        bool isResource = design.ItemType is ItemType.Gas or ItemType.Mineral;
        if (!isResource && Math.Max(design.MarketPrice, design.OurPrice) < 1) throw new Refusal("Nobody sells {0}.", design.ItemDesignName);
        return [player.Pay(player.InRidudiv(design, quantity)),
            player.Receive(new(CurrencyType.Item, quantity, itemDesignId), Rest.Comes)];
    }
}
