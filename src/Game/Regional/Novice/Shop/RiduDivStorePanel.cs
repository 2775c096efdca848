/*
 * Sells the day's goods for ridudiv, one by one or all at once. Start watches the purse, the
 * seconds left and the shelf, and redraws what depends on each. Both ways of buying go through
 * PayAndBuy, which hands the price to PaymentHelper together with the purchase to run; the
 * server's answer then goes to UpdateRiduDivStoreItemInfoData. The window and the open question
 * are both bound to the day on which they began.
 */
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Regional.Novice.Shop;

/// <summary>The shop of the day. It closes when the day is over.</summary>
public sealed class RiduDivStorePanel : MenuPanel
{
    private ScrollList bankMenuPurchasesList = null!;
    private Text bankMenuBalanceText = null!, remainingTimeText = null!;
    private Button buyAllButton = null!;

    private static ActivityManager Activities => ActivityManager.Instance;

    /// <summary>The server's shelves are filled at midnight, when the activities' tables change.</summary>
    private static int SecondsLeft(DateTime day) => Math.Max(0, (int)(day.AddDays(1) - Activities.UTCDateTime).TotalSeconds);

    public override void ShowMenu()
    {
        if (Activities.riduDivStoreData?.Title is { } title) titleText!.Value = title;
        base.ShowMenu();
    }

    public void OneClickPurchaseBtnClick()
    {
        // Repeats each item by what remains of it: 3 of A and 1 of B become A, A, A, B. The
        // lengths below thus count packs, not kinds.
        RiduDivStoreItem[] all = [.. Activities.availableRiduDivStoreItems
            .SelectMany(static item => Enumerable.Repeat(item, item.Remain.ToNumber()))];
        // Only packs that fit the ship are priced and counted in the question; the difference from
        // all is told separately.
        RiduDivStoreItem[] pieces = [.. StoreRooms.Fitting(My.Ship, all, static item => item.Rewards)];
        if (pieces.Length == 0)
        {
            AlertController.ShowAlert("小提示".Translate(), "Your ship has no place for this. Please make some first.".Translate());
            return;
        }
        // Repeated items add up here: three at 20 and one at 50 cost 110.
        int price = pieces.Sum(static item => item.Price.ToNumber());
        string question = "是否使用一键购买，本次购买共有 {0} 件商品共花费 {1} {2}?".Translate(pieces.Length, price, "Ridudiv".Translate());
        if (all.Length > pieces.Length)
            question = "Your ship has no place for {0} of the packs.".Translate(all.Length - pieces.Length) + "\n" + question;
        // The same item stands in pieces once per pack, so Distinct keeps its hint from being
        // repeated.
        question += string.Concat(pieces.Distinct()
            .Select(static item => MerchantDeal.PackHint(item.Rewards) is { Length: > 0 } hint ? $"\n{item.Title}:{hint}" : ""));
        // Captured once, so that SecondsLeft counts to the end of the day of the question. From
        // midnight on it gives 0, and the function below returns null instead of the question.
        DateTime today = Activities.nowDay;
        AlertController.ShowOptionPanel("星币购买".Translate(), question,
            () => PayAndBuy(price, static done => ActivityService.Instance.PurchaseAllCatalogForChina(0, done)));
        // A later yes would buy the next day's shelf.
        AlertController.KeepOptionPanel(() => SecondsLeft(today) > 0 ? (question, "") : null);
    }

    public void ShowBank() => BankMenuPanel.Open();

    public void ShowRewardStore() => TournamentRewardShopMenuPanel.Open();

    protected internal override void TakeSample() => Activities.RequestRiduDivStoreData(null);

    protected override void Start()
    {
        // The lambda below must keep using this day. Reading nowDay again would move the end along
        // with the clock, and the window would not close at midnight.
        DateTime today = Activities.nowDay;
        Follow(static () => My.Purse.Ridudiv, ridudiv => bankMenuBalanceText.Value = ridudiv.ToWholeString());
        Follow(() => SecondsLeft(today), left =>
        {
            remainingTimeText.Value = "{0} Left".Translate(SharedManager.Instance.ConvertTimeToString(left));
            if (left == 0) HandleClose();
        });
        // Watches the values that matter to the shelf, namely id, remaining number and lock,
        // rather than the item objects.
        Follow(static () => Activities.riduDivStoreItems
            .Select(static item => (item.DailyShopDesignID, item.Remain, IsLocked: Activities.CheckLock(item))).ToArray(), _ =>
            {
                // A row's purchase sends its own DailyShopDesignID and pays for a single piece.
                bankMenuPurchasesList.Show(Activities.riduDivStoreItems, item => PayAndBuy(item.Price.ToNumber(),
                    done => ActivityService.Instance.PurchaseCatalogForChina(item.DailyShopDesignID.ToNumber(), done)));
                // With nothing available the button is off, so OneClickPurchaseBtnClick is not
                // reached with an empty list and its alert about missing room.
                buyAllButton.Interactable = Activities.availableRiduDivStoreItems.Count > 0;
            }, 0.2f);
    }

    /// <summary>Pays with ridudiv. Whoever has too few finds the way to more.</summary>
    private void PayAndBuy(int price, Action<Action<Outcome<string>>> buy) => PaymentHelper.Instance.Raise(this, price.ToRidudivObject(),
        () => ActivityManager.Take<RiduDivStoreInfo>(buy, Activities.UpdateRiduDivStoreItemInfoData));
}
