using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Store;

/// <summary>Buying what is missing with ridudiv. When the price is too high, the player hears of it and the handler doesn't.</summary>
public static class RidudivExchange
{
    public static void ConvertRidudivToSupplies(int amount, OvResourceGroup reward, Action<Outcome>? endAction)
    {
        if (CanPay(reward)) PurchaseManager.Instance.BuySuppliesWithRidudiv(amount, Wait(endAction), () =>
        {
            My.Purse.Ridudiv -= reward.quantity;
            My.Purse.Supplies += amount;
        });
    }

    /// <summary>Buys an item or a resource for ridudiv. Without the server, only the game's own numbers change.</summary>
    public static void ConvertRidudivToResource(OvResourceGroup item, OvResourceGroup reward, Action<Outcome>? endAction,
        bool ignoreServerCall = false)
    {
        if (!CanPay(reward)) return;
        if (ignoreServerCall)
        {
            Count();
            endAction?.Invoke(default);
            return;
        }
        int design = item.OvItem?.ItemDesignId ?? item.resourceId;
        PurchaseManager.Instance.BuyItemWithRidudiv(design, item.quantity, Wait(endAction), Count);

        void Count()
        {
            My.Purse.Ridudiv -= reward.quantity;
            item.OvItem?.Quantity += item.quantity;
        }
    }

    public static void ConvertRidudivToResources(OvItem item1, int amount1, OvItem item2, int amount2,
        OvResourceGroup reward, Action<Outcome>? endAction)
    {
        if (CanPay(reward))
            PurchaseManager.Instance.BuyItemsWithRidudiv(item1.ItemDesignId, amount1, item2.ItemDesignId, amount2, Wait(endAction), () =>
            {
                My.Purse.Ridudiv -= reward.quantity;
                item1.Quantity += amount1;
                item2.Quantity += amount2;
            });
    }

    /// <summary>False after the player has been shown the way to the bank.</summary>
    public static bool CanPay(OvResourceGroup cost)
    {
        if (My.Purse.Ridudiv >= cost.quantity) return true;
        ShowInsufficientRidudivDialogue(cost);
        return false;
    }

    public static bool CanPay(int ridudiv) => CanPay(ridudiv.ToRidudivObject());

    /// <summary>Offers the way to the bank, where there is one.</summary>
    public static void ShowInsufficientRidudivDialogue(OvResourceGroup cost)
    {
        if (!My.Place.Offers.Advertises)
        {
            ShowLack(cost);
            return;
        }
        string name = cost.GetRawRewardName();
        int lacking = cost.quantity - My.Purse.Ridudiv;
        AlertController.ShowOptionPanel("Not enough {0}".Translate(name),
            "You require {0} more {1} for this purchase. Would you like to visit the Bank to buy more {1}?".Translate(lacking, name)
                + Till.TellOfWait(lacking),
            static () => BankMenuPanel.Open());
    }

    /// <summary>Tells that the player lacks something that can't be had here.</summary>
    public static void ShowLack(OvResourceGroup cost)
    {
        string name = cost.GetRewardName();
        (string title, string message) = cost.resourceType switch
        {
            CurrencyType.Item => ("Insufficient Items Available".Translate(),
                $"{"You do not have enough of the required item.".Translate()}\n<color=yellow>{cost.GetCountedName()}</color>"),
            CurrencyType.Points or CurrencyType.PurchasePoints => ("Oops".Translate(), "Not enough points".Translate()),
            _ => ("Not enough {0}".Translate(name), "You don't have enough {0} to make this purchase.".Translate(name)),
        };
        AlertController.ShowAlert(title, message, isError: true);
    }

    /// <summary>The same where hulls and skins are sold.</summary>
    public static void ShowRequired(OvResourceGroup cost) => AlertController.ShowAlert(
        (cost.resourceType == CurrencyType.Item ? "Items Required" : "Insufficient Resources").Translate(),
        "You don't have enough {0} to make this purchase!".Translate($"<color=lime>{cost.GetRewardName()}</color>"), isError: true);

    private static Action<Outcome> Wait(Action<Outcome>? endAction) => AlertController.WaitForAnswer(ended => endAction?.Invoke(ended));
}
