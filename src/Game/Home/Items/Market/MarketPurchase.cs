using Orvane.Game.Home.Items.Use;
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Account;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Items.Market;

/// <summary>Buys what somebody offers, when the player is sure and can pay.</summary>
/// <param name="begun">The market has been asked.</param>
/// <param name="ended">Hears whether the player has got it, while the screen is there.</param>
internal sealed class MarketPurchase(Component screen, OvMessage offer, Action begun, Action<bool> ended)
{
    public void AskToBuy(ItemDesign design)
    {
        if (offer.ActivityArgumentResourceGroup is not [var cost, ..]) return;
        if (!MayPay(cost) || !HasRoom(design) || !SupportDesk.KnowsPlayer()) return;
        string goods = MarketChatCell.DescribeGoods(offer, design);
        AlertController.ShowPurchaseOptionPanel("Are you sure?".Translate(), cost,
            $"{"Buy {0} for {1} {2}?".Translate(goods, cost.quantity, cost.GetRewardName())}\n{ItemUses.DescribeWhole(design)}{MerchantDeal.Hint(offer.ArgumentResourceGroup[0])}", isSure =>
            {
                if (isSure) PayAndPurchase(cost);
            }, "No".Translate(), design.ImageSprite);
    }

    /// <summary>New players can't trade for ridudiv, unless they have bought some.</summary>
    private static bool MayPay(OvResourceGroup cost)
    {
        Setting settings = SettingsManager.Instance.settings;
        if (MarketRules.MayPayWith(cost.resourceType, My.User, settings)) return true;
        AlertController.ShowAlert("Ridudiv Trading Disabled".Translate(),
            "Ridudiv Transactions unavailable until you have a minimum of {0} Trophies or have made a purchase in the Bank(excluding Subscriptions)."
                .Translate(settings.MinTrophiesForRidudivTrading), isError: true);
        return false;
    }

    private bool HasRoom(ItemDesign design)
    {
        if (MarketRules.HasRoomFor(My.Ship, design, offer.ArgumentResourceGroup[0].quantity)) return true;
        AlertController.ShowError("Your locker has no room for this.".Translate());
        return false;
    }

    /// <summary>The server converts what the player lacks in the same request.</summary>
    private void PayAndPurchase(OvResourceGroup cost)
    {
        OvResourceGroup lacking = new(cost) { quantity = PaymentHelper.Instance.CurrencyLackAmount(cost) };
        PaymentHelper.Instance.Raise(screen, cost, () => PurchaseItem(lacking), ignoreServerCall: true);
    }

    private void PurchaseItem(OvResourceGroup converted)
    {
        if (screen.Exists()) begun();
        MarketManager.Instance.PurchaseItem(offer.SaleId, answer =>
        {
            if (!answer.Succeeded && converted.quantity > 0) TakeBack(converted);
            if (answer.Error is { ErrorCode: ErrorCode.EmailVerification }) SupportDesk.RequestVerificationEmail();
            else if (answer.Error is { } error) AlertController.ShowAlert($"{"Oops".Translate()}:", error.Message, isError: true);
            else
            {
                SoundManager.Instance.PlaySound("ridudiv.ogg");
                offer.ActivityType = ActivityType.MarketSold;
            }
            if (screen.Exists()) ended(answer.Succeeded);
        }, allowConversion: converted.quantity > 0);
    }

    /// <summary>The game has converted it beforehand. Whoever is refused has their ridudiv.</summary>
    private static void TakeBack(OvResourceGroup converted)
    {
        PaymentHelper.Instance.MakeAPayment(converted);
        My.Purse.Ridudiv += Prices.GetRidudivRequiredToPurchaseResources(converted);
    }
}
