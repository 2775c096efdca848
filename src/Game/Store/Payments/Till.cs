using System.Globalization;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Helper;

namespace Orvane.Game.Store.Payments;

/// <summary>
/// Buys what is sold for money. A purchase has a number of its own and is noted on the device until the server has answered, so that it
/// is neither lost nor made twice when the game or the connection ends in between.
/// </summary>
public static class Till
{
    private const string NoteKey = "OpenPurchase";

    /// <summary>For whoever isn't what the offer asks for, as long as they stay so.</summary>
    private const int Never = int.MaxValue;

    /// <summary>The server gives the goods for the asking, and nobody takes money.</summary>
    public static bool IsFree => SettingsManager.Instance.settings.IsFlagEnabled(SettingFlags.AllowTestPaymentInDevelopment);

    /// <summary>False without a channel that could take money, whatever the price says.</summary>
    public static bool TakesMoney => !IsFree && BaseChannelSDK.Instance.TakesMoney;

    private static Prefs Prefs => GameRun.Current.Stage.Platform.Prefs;

    /// <summary>Each account has its own notes.</summary>
    private static string Key => $"{NoteKey}{My.User.Id}";

    /// <summary>The purchases without an answer.</summary>
    private static OpenPurchase[] Open => [.. Prefs.GetText(Key).Split('\n').Select(OpenPurchase.Read).OfType<OpenPurchase>()];

    /// <summary>What is on the button: the price, or how long the till still needs for it.</summary>
    public static string LabelOf(string productId, OvPromotionDesign? offer)
    {
        int seconds = SecondsLeft(productId, offer);
        return seconds == Never ? "Unavailable".Translate()
            : seconds > 0 ? "In {0}".Translate(SharedManager.Instance.ConvertTimeToString(seconds)) : PriceOf(productId, offer);
    }

    /// <summary>Empty without an offer. It changes while the till fills, so it is to be followed.</summary>
    /// <param name="end">When it is over, where the player would wait in vain.</param>
    public static string LabelOf(OvPromotionDesign? offer, DateTime? end = null) => offer == null ? ""
        : My.Now.AddSeconds(SecondsLeft(offer.ProductKey, offer)) > end ? "Not this time".Translate()
        : LabelOf(offer.ProductKey, offer);

    /// <summary>There isn't enough in the till yet, or the offer isn't sold today.</summary>
    public static bool IsWaiting(string productId, OvPromotionDesign? offer) => SecondsLeft(productId, offer) > 0;

    /// <summary>It is valid and can be had at once. What isn't doesn't open by itself.</summary>
    public static bool IsReady(OvPromotionDesign? offer) => offer != null && !IsWaiting(offer.ProductKey, offer);

    public static bool IsReady(int promotionDesignId) =>
        IsReady(PromotionManager.Instance.GetValidPromotionByPromotionDesignId(promotionDesignId));

    /// <summary>Nobody is sent to the bank for ridudiv without knowing when it has enough for the smallest pack that will do.</summary>
    public static string TellOfWait(int lacking)
    {
        // The day's deal gives a little more than it takes.
        if (PromotionManager.Instance.GetValidDailySalePromotion() is { } deal && IsReady(deal)
            && Array.Exists(deal.Rewards, reward => reward.resourceType == CurrencyType.Ridudiv && reward.quantity >= lacking)) return "";
        int price = PurchaseMaskHelper.ProductIdArray.Select(static id => TillHours.Take(id, null)).Order()
            .FirstOrDefault(price => price >= lacking);
        return TillHours.HasEnough(My.User, price) - My.Now is { TotalSeconds: >= 1 } wait
            ? "\n" + "Its till is still filling up: it will hold {0} in {1}.".Translate(price, wait) : "";
    }

    private static int SecondsLeft(string productId, OvPromotionDesign? offer)
    {
        int seconds = (int)(TillHours.HasEnough(My.User, TillHours.Take(productId, offer)) - My.Now).TotalSeconds;
        if (offer == null || offer.IsSoldTo(My.User, My.Ship)) return seconds;
        return offer.IsOpen(My.Now) || offer.AvailableEveryXDays < 1 ? Never
            : Math.Max(seconds, (int)(OfferDays.NextCycle(offer.FromDate, My.Now, offer.AvailableEveryXDays) - My.Now).TotalSeconds);
    }

    /// <summary>Where nobody takes money, that is what leaves the till.</summary>
    public static string PriceOf(string productId, OvPromotionDesign? offer = null)
    {
        if (IsFree)
            return TillHours.Take(productId, offer) is > 0 and var taken
                ? "Till: {0}".Translate(taken.ToWholeString()) : "FREE".Translate();
        return Edition.Current.HasChannel
            ? InYuan(PriceInHundredths(productId)) : PurchaseMaskHelper.GetCostStringForProductId(productId);
    }

    /// <summary>A price as a channel shows it.</summary>
    public static string InYuan(int hundredths) =>
        "￥" + InFigures(hundredths);

    public static string InFigures(int hundredths) => (hundredths / 100m).Written(hundredths % 100 == 0 ? "0" : "0.00");

    /// <summary>Tells the player how it ended, and the action after that.</summary>
    public static void Buy(string productId, OvPromotionDesign? offer = null, Action<Outcome>? ended = null)
    {
        SoundManager.Click();
        if (!IsFree && offer == null && QQPayment.Sells(productId)) QQPayment.QQPay(productId, ended);
        else if (SecondsLeft(productId, offer) is > 0 and var seconds) SendAway(offer?.IsSoldTo(My.User, My.Ship) != false, seconds, ended);
        else if (IsFree) Claim(productId, offer, ended);
        else PayThroughChannel(productId, offer, ended);
    }

    /// <summary>Nobody is asked to pay for what they won't get.</summary>
    private static void SendAway(bool isSold, int seconds, Action<Outcome>? ended)
    {
        OvServerMessage refusal = new(isSold ? "The till has to fill up first. It will hold that much in {0}."
            .Translate(TimeSpan.FromSeconds(seconds)) : "This offer can't be had today.".Translate());
        AlertController.ShowAlert("Bank".Translate(), refusal.Message, closeAction: () => ended?.Invoke(refusal));
    }

    /// <summary>Asks the server for the goods, and thanks for the purchase.</summary>
    /// <param name="number">That of the payment; none where nobody was asked to pay.</param>
    public static void Claim(string productId, OvPromotionDesign? offer, Action<Outcome>? ended, string? number = null)
    {
        int offerId = offer?.PromotionDesignId ?? 0;
        // Each payment brings its own goods.
        OpenPurchase purchase = number != null ? new(number, productId, offerId)
            : Array.Find(Open, open => open.ProductId == productId && open.PromotionDesignId == offerId)
                ?? new($"{Guid.NewGuid()}", productId, offerId);
        bool isSale = IsOnSale(productId);
        Send(purchase, AlertController.WaitForAnswer<RidudivPurchase>(bought =>
        {
            if (bought.Succeeded) Thank(productId, offer, bought.Value, isSale);
            else if (bought.Error.ErrorCode == ErrorCode.AlreadyVerifiedReceipt)
                AlertController.ShowAlert("Purchase Successful".Translate(),
                    "It had arrived already. The game fetches it now.".Translate(),
                    closeAction: static () => GameHooks.Current.StartAfresh());
            else AlertController.ShowAlert("Error".Translate(), bought.Message, isError: true);
            ended?.Invoke(bought);
        }));
    }

    /// <summary>
    /// Sends those purchases again that had no answer when the game ended. What the server has given before is aboard already.
    /// </summary>
    public static void Resume()
    {
        foreach (OpenPurchase purchase in Open)
        {
            bool isSale = IsOnSale(purchase.ProductId);
            Send(purchase, bought =>
            {
                if (bought.Succeeded)
                    Thank(purchase.ProductId, PromotionManager.Instance.GetPromotionDesignByID(purchase.PromotionDesignId), bought.Value,
                        isSale);
            });
        }
    }

    /// <summary>Ask before the purchase: afterwards the till may be too empty for another one.</summary>
    private static bool IsOnSale(string productId) => SettingsManager.Instance.liveOps.Covers(productId, My.User, My.Now);

    private static void Send(OpenPurchase purchase, Action<Outcome<RidudivPurchase>> ended)
    {
        SavePurchases([.. Open.Where(other => other != purchase), purchase]);
        PurchaseManager.Instance.PurchaseRidudiv(purchase.ProductId, purchase.PromotionDesignId, purchase.Number, bought =>
        {
            if (bought.Error is null or { IsFinal: true }) SavePurchases(Open.Where(other => other != purchase));
            ended(bought);
        });
    }

    private static void PayThroughChannel(string productId, OvPromotionDesign? offer, Action<Outcome>? ended)
    {
        BaseChannelSDK channel = BaseChannelSDK.Instance;
        string promotion = Format(offer?.PromotionDesignId ?? 0);
        string product = Format(ProductManager.Instance.GetProductDesignByKEY(productId)?.ProductDesignId ?? 0);
        channel.Purchase(promotion, product, PriceInHundredths(productId), productId, $"{channel.GetUserID()}|{promotion}|{product}",
            offer?.Title ?? ProductNames.Of(productId),
            isPaid => ended?.Invoke(isPaid ? default(Outcome) : new OvServerMessage("The purchase was called off.".Translate())));
    }

    private static void Thank(string productId, OvPromotionDesign? offer, RidudivPurchase bought, bool isSale)
    {
        string message = productId == Purchases.Membership ? "You have successfully subscribed to Monthly Membership!".Translate()
            : productId == Purchases.SeasonPass ? "You have successfully purchased a Premium Pass!".Translate()
            : offer != null ? "You have successfully purchased {0} pack.".Translate($"<color=yellow>{offer.Title}</color>")
            : "{0} have been added to your account.".Translate($"<color=yellow>{bought.Ridudiv} {"Ridudiv".Translate()}</color>");
        AlertController.ShowAlert("Purchase Successful".Translate(), message,
            closeAction: bought.Ridudiv > 0 ? () => LetFly(productId, isSale) : null);
        SoundManager.Instance.PlaySound("ridudiv.ogg");
    }

    /// <summary>At home, ridudiv that were bought fly to where they are counted.</summary>
    private static void LetFly(string productId, bool isSale)
    {
        if (Flights.Instance is not { } flights || GameController.CurrentSceneController is not MainSceneController home
            || MessageCorner.Instance is not { } corner) return;
        flights.CreateUINotificationForPurchasingSuccessfully(PaymentHelper.Instance.GetPackIndexForStoreProduct(productId), isSale,
            home.uiCanvas.Object, home.uiManager.RidudivSign, corner.Gifts.messageIcon);
    }

    private static void SavePurchases(IEnumerable<OpenPurchase> purchases)
    {
        Prefs.Set(Key, string.Join('\n', purchases));
        PlayerPrefsHelper.Save();
    }

    private static int PriceInHundredths(string productId) => ProductKeyManager.Instance.GetProductKeyDesignByKEY(productId)?.Price ?? 0;

    private static string Format(int number) => number.ToString(CultureInfo.InvariantCulture);
}
