/*
 * Grants purchases and the shop's limited offer, and answers whether something can be bought. Buy
 * has Expect check the product, the offer and the till, then works out the contents, saves a
 * Receipt, hands over the goods and last updates the user. CanBuy and NumberPurchase go through
 * the same Expect without granting anything. BuyLimited takes its own way through DailyOffers,
 * which keeps the hourly stock and each player's daily share. Repair rebuilds the list of
 * activated offers with the help of the saved receipts.
 */
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What players buy for money, and the limited offer. There is no
/// store here: whoever asks gets the goods, and nobody takes money.
/// </summary>
internal static class PurchaseAnswers
{
    /// <summary>What every bank sells. All other offers belong to the region's activities.</summary>
    private static readonly PromotionType[] everywhere = [PromotionType.Offer, PromotionType.DailyDealOffer, PromotionType.ValueOffer];

    [Serves("/UserService/PurchaseCatalog2")]
    private static Reply BuyLimited(Player player, int argument)
    {
        DailyOffers offers = new(player.World);
        OvResourceGroup goods = offers.Limited.GoodsEntry;
        if (goods.resourceId != argument) throw new Refusal("The shop has something else today.");
        // MostHeld is 0 for items, so the pattern fails and this check is skipped. For other goods
        // it is the offer's Quantity: with 2, AllowGoods is asked with a limit of 2.
        if (offers.Limited.MostHeld is > 0 and var most && !PurchaseLimits.AllowGoods(player.Ship, goods, most))
            throw new Refusal("You have as many as you can have. Others want some, too.");
        player.ExpectLimit(goods);
        // Refuses when the stock or the player's share is used up, so it has to come before Pay
        // and Receive. With a Quantity of 2, the first purchase sets the purchase date to now, the
        // second to tomorrow, and a third today is refused. A Quantity of 0 sets no daily share.
        offers.SellLimited(player);
        TaskBook.CountHired(player, goods);
        OvObject[] changed = [player.Pay(offers.Limited.PriceEntry), player.Receive(goods, Rest.Comes)];
        return Reply.Of(player, changed);
    }

    /// <summary>What a product brings stands in the tables; what the request says about it counts for nothing.</summary>
    [Serves("/UserService/PurchaseRidudiv4")]
    private static Reply Buy(Player player, string productId, string transactionKey, int promotionDesignId = 0)
    {
        long id = World.IdOf(transactionKey);
        // The id made from the key is also the receipt's id, so a request sent again finds the
        // receipt saved below and grants nothing more.
        if (transactionKey.Length == 0 || player.World.Find<Receipt>(id) != null)
            throw new Refusal("This purchase has been granted already.", ErrorCode.AlreadyVerifiedReceipt);
        // Throws unless the purchase is allowed, so it stands before everything that writes.
        OvPromotionDesign? promotion = Expect(player, productId, promotionDesignId);
        if (productId == Purchases.SeasonPass) SeasonBook.SellPass(player);
        LiveOps today = new();
        StoreSale.Announce(player.World, today);
        // Contents, and FleetGift further down, are given the user as they were before this
        // purchase. The change of membership, user type and purchase date must stay behind both.
        List<OvResourceGroup> contents = Purchases.Contents(productId, promotion, player.Get<OvUser>(), player.Membership, today,
            player.World.Setting.RewardPointPercentage, player.Now);
        player.Save(new Receipt
        {
            ReceiptId = id,
            ProductId = productId,
            PromotionDesignId = promotionDesignId,
            PurchaseDate = player.Now,
        });
        TaskBook.CountHired(player, contents);
        List<OvObject> changed = player.ReceiveAll(contents, Rest.Comes);
        if (Purchases.FleetGift(productId, player.Get<OvUser>(), today, player.Now) is { } gift) FleetGifts.Give(player, gift);
        player.Change(user =>
        {
            // Offers that stack are kept out of the activated ones, in line with Repair, which
            // strikes them from the list.
            if (promotion != null && !promotion.HasFlag(PromotionDesignFlag.Stacks))
                SpendingAnswers.Activate(user, promotion.PromotionDesignId);
            if (productId == Purchases.Membership) Enrol(user, player.Now);
            // IsFirst has to be asked before the next line sets LastPurchaseDate, so that it
            // judges the user without this purchase.
            if (RidudivPacks.AmountOf(productId) > 0 && Purchases.IsFirst(user)) user.UserType = UserType.UserTypePaying;
            user.LastPurchaseDate = player.Now;
            // Books the same amount for which Expect has checked the till.
            user.RidudivFromTill += TillHours.Take(productId, promotion);
        });
        return Reply.Of(player, changed);
    }

    /// <summary>What can be had once stays had, what comes back has never been had.</summary>
    [Serves("/PromotionService/FixUserPromotions")]
    private static Reply Repair(Player player)
    {
        // An offer that the tables no longer know isn't added from a receipt, since null doesn't
        // equal true.
        IEnumerable<int> once = player.All<Receipt>().Select(static receipt => receipt.PromotionDesignId)
            .Where(id => player.World.Find<OvPromotionDesign>(id)?.HasFlag(PromotionDesignFlag.SinglePurchase) == true);
        OvUser user = player.Get<OvUser>();
        // With 3, 7 and 9 activated, 7 an offer that stacks, and a receipt for the single purchase
        // 12, the result is 3, 9, 12. Union drops duplicates, and an activated id that the tables
        // don't know stays.
        string right = IdList.Format([.. user.ActivatedPromotions.Where(id =>
            player.World.Find<OvPromotionDesign>(id)?.HasFlag(PromotionDesignFlag.Stacks) != true).Union(once)]);
        return new(right == user.ActivatedPromotionsString ? user : player.Change(user => user.ActivatedPromotionsString = right));
    }

    [Serves("/UserService/CanMakePurchase", Checksum = "clientDateTime promotionDesignId accessToken key")]
    private static Reply CanBuy(Player player, int promotionDesignId, int productDesignId)
    {
        // An offer id of 0 means a plain product, whose key the tables give. If they have none,
        // product is null and Expect isn't asked.
        string? product = promotionDesignId == 0
            ? player.World.Tables.Find<ProductDesign>(productDesignId)?.ProductKey
            : player.World.Get<OvPromotionDesign>(promotionDesignId).ProductKey;
        // Some platforms have no name of their own for it.
        if (product != null) Expect(player, product, promotionDesignId);
        return new();
    }

    /// <summary>Tells by which account elsewhere the player would pay. Nobody asks there, so no payment ever arrives.</summary>
    [Serves("/UserService/UserOpenLoginAuthorize",
        Checksum = "pf channel_aid pay_token openid pfkey openkey accessToken externalAccountType key")]
    private static Reply KnowPayer(Player player) => new();

    [Serves("/UserService/UserOpenPaymentAuthorize", Checksum = "clientDateTime openid key")]
    private static Reply CollectPayment(Player player) => throw new Refusal("No payment has arrived here.");

    /// <summary>The number under which a payment channel knows the purchase.</summary>
    [Serves("/UserService/GenerateQuickSDKGameOrder", Checksum = "clientDateTime promotionDesignId accessToken key")]
    private static Reply NumberPurchase(Player player, int promotionDesignId, int productDesignId)
    {
        // Called only for its refusals; the reply itself is dropped.
        CanBuy(player, promotionDesignId, productDesignId);
        return Reply.Ready($"<GameOrder>{Player.NewToken()}</GameOrder>");
    }

    /// <summary>The player can have it now, and the till holds enough. Gives the offer, where it is one.</summary>
    public static OvPromotionDesign? Expect(Player player, string productId, int promotionDesignId)
    {
        OvPromotionDesign? promotion = promotionDesignId == 0 ? null : Check(player, promotionDesignId);
        // The product named must be the one the offer is sold as, or a cheap product could be used
        // to get a dearer offer.
        if (promotion != null && promotion.ProductKey != productId)
            throw new Refusal("This offer has another price.", ErrorCode.PurchaseBundleInfoNotFound);
        if (promotion == null && RidudivPacks.AmountOf(productId) == 0 && productId is not (Purchases.Membership or Purchases.SeasonPass))
            throw new Refusal("This isn't sold here.", ErrorCode.PurchaseBundleInfoNotFound);
        // Enrol counts the new month from now and not from the old expiry, so joining again during
        // a membership would cut off the days that are left.
        if (productId == Purchases.Membership && player.Get<OvUser>().IsVIP)
            throw new Refusal("You are a member already.", ErrorCode.PurchaseOnceOnlyError);
        // The time from which the till holds enough. If that is 14:30 and it is 14:00 now, the
        // purchase is refused and the message gets the 30 minutes between.
        DateTime ready = TillHours.HasEnough(player.Get<OvUser>(), TillHours.Take(productId, promotion));
        if (ready > player.Now) throw new Refusal("The till has to fill up first. It will hold that much in {0}.", ready - player.Now);
        return promotion;
    }

    [Serves("/UserService/RestoreMonthlyMembership")]
    private static Reply RestoreMembership(Player player)
    {
        OvUser user = player.Get<OvUser>();
        return user.IsVIP ? new(user) : throw new Refusal("There is no membership to bring back.");
    }

    /// <summary>Whoever joins for a month finds today's scratch card, and none for the days since they were a member.</summary>
    private static void Enrol(OvUser user, DateTime now)
    {
        // The later of last claim and expiry is where the days without membership begin. Last
        // claimed on day 1, expired on day 10, joined on day 20: the gap up to yesterday is 9
        // days, so the claim date moves to day 10. That leaves the 9 unclaimed days of the old
        // membership, and today.
        DateTime counted = user.LastVipClaimDate > user.VipExpiryDate ? user.LastVipClaimDate : user.VipExpiryDate;
        // By the calendar, as the cards are counted.
        TimeSpan without = now.Date.AddDays(-1) - counted.Date;
        // Whoever joins again on the day of expiry or the day after has no gap, and the claim date
        // must not move backwards.
        if (without > TimeSpan.Zero) user.LastVipClaimDate += without;
        user.VipExpiryDate = now.AddMonths(1);
    }

    private static OvPromotionDesign Check(Player player, int promotionDesignId)
    {
        OvPromotionDesign promotion = player.World.Get<OvPromotionDesign>(promotionDesignId);
        OvUser buyer = player.Get<OvUser>();
        // An offer without a product key can't be sold. Outside a regional world, its type must
        // also be one of those in everywhere.
        bool isSold = promotion.ProductKey.Length > 0 && (player.World.IsRegional || everywhere.Contains(promotion.PromotionType));
        // The order of the three checks decides which error the client gets: first whether the
        // offer runs, then whether it is for this buyer, then whether they have had it.
        if (!isSold || !promotion.IsOpen(player.Now) || !LiveVisit.IsSoldNow(player, promotion))
            throw new Refusal("This offer is over.", ErrorCode.PurchaseBundleInfoNotFound);
        if (!promotion.IsFor(buyer, player.Meets))
            throw new Refusal("This offer isn't for you yet.", ErrorCode.PurchaseNotMetRequirement);
        if (promotion.WasHadBy(buyer) || LiveVisit.IsOpen(player, promotion.PromotionType))
            throw new Refusal("You have had this offer.", ErrorCode.PurchaseOnceOnlyError);
        return promotion;
    }
}
